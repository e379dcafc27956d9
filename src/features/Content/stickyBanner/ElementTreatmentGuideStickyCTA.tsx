import { StyleSheet, View } from 'react-native';

import type { ButtonFields } from '@/features/Content/entries';
import type { ContentEntry } from '@/services/content/contentEntry';
import { testIDs } from '@/shared/testIDs';

import ButtonWithIcon from './ButtonWithIcon';

export function ElementTreatmentGuideStickyCTA({ blockContent }: { blockContent: ContentEntry<ButtonFields> }) {
  const { copy, buttonIcon, iconPosition, url } = blockContent.fields;
  return (
    <View style={styles.row} testID={testIDs.contentful.elementTreatmentGuideStickyCTA}>
      <ButtonWithIcon
        copy={copy}
        icon={buttonIcon}
        url={url}
        iconPosition={!iconPosition || iconPosition === 'Right' ? 'right' : 'left'}
        contentAlignment="space-between"
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  button: { marginTop: 16, paddingHorizontal: 16 },
});
