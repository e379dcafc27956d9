import { CONTENTFUL_ISI_TEMPLATE_CODEIDS } from '@vesk/content/isiMachine';
import type { ComponentProps } from 'react';
import { View, type ViewStyle } from 'react-native';

import { OfferIsi } from '@/components/content/OfferIsi';
import { veskColors } from '@/design/theme/veskColors';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';

type IsiLinkProps = {
  legacyIsis: ComponentProps<typeof OfferIsi>['isis'];
  styles?: ViewStyle;
};

export function IsiLink({ legacyIsis, styles }: IsiLinkProps) {
  const { isiData, loading, error } = useSafetyInformation();
  if (loading || error) return null;
  return (
    <View style={[{ paddingTop: 20, paddingBottom: 16 }, styles]}>
      <OfferIsi
        data={isiData}
        isis={legacyIsis}
        templateConfig={{ serevoOnlyId: CONTENTFUL_ISI_TEMPLATE_CODEIDS.serevoOnlyShorten }}
        textStyle={{ color: veskColors.neutral }}
      />
    </View>
  );
}
