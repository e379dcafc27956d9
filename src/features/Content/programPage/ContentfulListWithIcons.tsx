import type { RichTextNode } from '@vesk/content/types';
import { StyleSheet, View } from 'react-native';

import { CheckIcon } from '@/assets/icons/featureIcons';
import { iconMap } from '@/assets/icons/iconMap';
import { IconCircleButton } from '@/components/buttons/IconCircleButton';
import { RichText } from '@/components/content/RichText';
import { parseAndInjectVariables, type Variables } from '@/components/content/variables';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { allHeadings } from '@/features/Content/blocks/allHeadings';
import type { ContentEntry } from '@/services/content/contentEntry';

type ListWithIconsProps = {
  listItems: ContentEntry<{ Icon?: string; richCopy?: string | RichTextNode }>[];
  headline: string;
  injectableVariables?: Variables;
};

export function ContentfulListWithIcons({ listItems, headline, injectableVariables }: ListWithIconsProps) {
  const colors = useTheme().referFriend;

  return (
    <View>
      <HeadlineExtraSmallMedium style={[styles.headline, { color: colors.subtitle }]} testID="list-title">
        {parseAndInjectVariables(headline, injectableVariables)}
      </HeadlineExtraSmallMedium>
      {listItems.map(({ fields: { Icon = '', richCopy } }, index) => (
        <View key={index} style={styles.row}>
          <IconCircleButton
            aria-hidden
            tabIndex={-1}
            icon={iconMap[Icon] ?? CheckIcon}
            iconProps={{ color: colors.iconColor }}
            backgroundColor={`${colors.iconBackgroundColor}6B`}
            style={styles.icon}
          />
          {typeof richCopy === 'string' ? (
            <BodyLargeRegular style={[styles.text, { color: colors.title }]}>
              {parseAndInjectVariables(richCopy, injectableVariables)}
            </BodyLargeRegular>
          ) : (
            <RichText
              richText={richCopy}
              injectableVariables={injectableVariables}
              paragraphPreset="body-L-regular"
              styleSheet={richCopyStyles}
              containerStyle={styles.richText}
            />
          )}
        </View>
      ))}
    </View>
  );
}

const richCopyStyles = {
  ...allHeadings({ marginBottom: 16 }),
  paragraph: { fontSize: 18, lineHeight: 24 },
  listLineStyle: { marginBottom: 12 },
};

const styles = StyleSheet.create({
  headline: { fontWeight: '500', marginTop: 8, marginBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 12 },
  icon: { width: 38, height: 38, borderRadius: 19, padding: 10 },
  text: { flex: 1, lineHeight: 24, paddingHorizontal: 16, marginRight: 16 },
  richText: { flex: 1, marginLeft: 16, paddingRight: 32 },
});
