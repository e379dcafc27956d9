import type { Brand } from '@vesk/content/types';
import { StyleSheet, View } from 'react-native';

import { HeadlineMediumMedium } from '@/design/typography/elements';
import { replayClasses } from '@/services/replay/replayClasses';

import { AnchorTarget } from './anchors';
import { RichText } from './RichText';
import type { OnLinkNavigation } from './useEntryHyperlinkPressHandler';

type IsiCardProps = {
  productIsi: Brand;
  onLinkNavigation?: OnLinkNavigation;
};

/** One brand's safety text under its name. */
export function IsiCard({ productIsi, onLinkNavigation }: IsiCardProps) {
  const { codeId, fullBrandName, consumerImportantSafetyInformation: text } = productIsi;
  return (
    <View style={styles.card} fsClass={replayClasses.unmask}>
      <AnchorTarget name={`#${codeId ?? ''}`}>
        <HeadlineMediumMedium style={styles.name}>{fullBrandName}</HeadlineMediumMedium>
        <RichText
          richText={text?.json}
          links={text?.links?.entries.hyperlink}
          onEntryHyperlinkPress={onLinkNavigation && (({ url, linkText }) => onLinkNavigation(url, linkText))}
          containerStyle={styles.text}
          styleSheet={{ paragraph: styles.paragraph }}
          testID="isi-card-content"
        />
      </AnchorTarget>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 4, marginVertical: 32 },
  name: { paddingHorizontal: 16, marginBottom: 16 },
  text: { paddingHorizontal: 16 },
  paragraph: { marginBottom: 16, lineHeight: 24 },
});
