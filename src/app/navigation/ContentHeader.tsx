import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { getHeaderColors } from '@/components/headers/headerColors';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useConsumerTier } from '@/services/consumerTier/ConsumerTierProvider';

/** The header of articles, brands and treatment guides, in the colours of the member's tier. */
export function ContentHeader(props: HeaderProps) {
  const { theme } = useElements();
  const { isKestrin } = useConsumerTier();
  const { top } = useSafeAreaInsets();

  return (
    <View style={{ paddingTop: top, backgroundColor: getHeaderColors(theme, isKestrin).background }}>
      <Header {...props} isKestrinMember={isKestrin} />
    </View>
  );
}
