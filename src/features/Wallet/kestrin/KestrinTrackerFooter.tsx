import { Pressable, StyleSheet, View } from 'react-native';

import { ChevronRight } from '@/assets/icons/featureIcons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyLargeMedium, BodyMediumRegular } from '@/design/typography/elements';
import { VESK_URL_PATHS } from '@/services/config/links';
import { navigate } from '@/services/navigation/navigation';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import type { ProgressType } from './progress';
import { getPerkColors } from './trackerColors';

const slug = VESK_URL_PATHS.helpfulLinks.replace('/article/', '');

export function KestrinTrackerFooter({ type }: { type: ProgressType }) {
  const { text: color } = getPerkColors(useElements().theme, type);

  return (
    <View style={styles.footer} testID={testIDs.profile.profileKestrinTrackerFooter}>
      <BodyLargeMedium accessibilityRole="header" fsClass={replayClasses.mask} style={[styles.heading, { color }]}>
        Helpful links
      </BodyLargeMedium>
      <Pressable
        accessibilityRole="link"
        onPress={() => navigate('ArticleScreen', { slug })}
        style={[styles.link, { borderColor: `${color}14` }]}
      >
        <BodyMediumRegular
          fsClass={replayClasses.mask}
          style={[styles.label, { color }]}
          testID={testIDs.profile.profileAccountName}
        >
          How does Kestrin work?
        </BodyMediumRegular>
        <View style={styles.chevron}>
          <ChevronRight width={7} height={7} primaryColor={color} secondaryColor={color} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 24, marginBottom: 16 },
  heading: { marginBottom: 16, lineHeight: 24 },
  link: { flexDirection: 'row', alignItems: 'center', paddingVertical: 24, borderTopWidth: 1, borderBottomWidth: 1 },
  label: { flex: 1 },
  chevron: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
});
