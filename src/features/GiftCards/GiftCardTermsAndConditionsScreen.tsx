import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { giftCardStyle } from '@/components/content/markdownStyles';
import { VeskMarkdown } from '@/components/content/VeskMarkdown';
import { HorizontalMarginsSmall } from '@/design/layout/layout';
import { useTheme } from '@/design/theme/ThemeProvider';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

export function GiftCardTerms({ terms }: { terms: string }) {
  return <VeskMarkdown content={terms} markdownStyle={giftCardStyle()} isiTrayContent={{ trayContent: terms }} />;
}

export function GiftCardTermsAndConditions({ terms }: { terms?: string | null }) {
  return (
    <HorizontalMarginsSmall fsClass={replayClasses.unmask}>
      <GiftCardTerms terms={terms ?? ''} />
    </HorizontalMarginsSmall>
  );
}

export function GiftCardTermsAndConditionsScreen() {
  const { giftCard } = useRouteParams('GiftCardTermsAndConditionsScreen');
  const { backgroundColor } = useTheme().tray;
  const { bottom } = useSafeAreaInsets();

  return (
    <ScrollView
      style={{ backgroundColor }}
      contentContainerStyle={{ paddingBottom: bottom + 16 }}
      testID={testIDs.screens.giftCardTermsAndConditions}
    >
      <GiftCardTermsAndConditions terms={giftCard.terms} />
    </ScrollView>
  );
}
