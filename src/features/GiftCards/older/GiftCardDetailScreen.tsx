import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { HorizontalMargins, VerticalSeparator } from '@/design/layout/layout';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import { withNameableProducts } from '@/features/GiftCards/giftCardOverview';
import { useOpenTray } from '@/features/GiftCards/trays/useOpenTray';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { useLogError } from '@/services/logging/useLogError';
import { navigate } from '@/services/navigation/navigation';
import { useFromHere } from '@/services/navigation/useFromHere';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { testIDs } from '@/shared/testIDs';

import { GiftCardItem } from './GiftCardItem';
import { GiftCardButton, PrescribingStatement, valueTextOf } from './parts';
import { RemoveTrayContent } from './RemoveTrayContent';

export function GiftCardDetailScreen() {
  const params = useRouteParams('GiftCardDetailScreen');
  const navigation = useNavigation();
  const fromHere = useFromHere();
  const { screen, wallet } = useTheme();
  const { isiData, loading, error } = useSafetyInformation();
  const giftCard = withNameableProducts(params.giftCard, isiData);
  const openTray = useOpenTray();
  const [isRemoved, setRemoved] = useState(false);
  const page = [styles.page, { backgroundColor: screen.contentBackgroundColor }];

  useLogError(error, { tags: { component: 'GiftCardDetailScreen', action: 'useNativeContentfulBuilder' } });
  useTimeout(() => fromHere(navigation.goBack), isRemoved ? 1000 : null);

  if (error) {
    return (
      <EmptyContainer testID={testIDs.screens.giftCardDetailError}>
        <Typography preset="body-M-regular" style={{ color: wallet.giftCard.warning }}>
          We&apos;re unable to load the contentful ISI for you right now. Please try again later.
        </Typography>
      </EmptyContainer>
    );
  }
  if (loading) return <PlaceHolderLoader testID={testIDs.screens.giftCardDetailLoading} />;

  const showRemoveTray = () =>
    openTray('olderRemove', ({ close }) => (
      <RemoveTrayContent giftCard={giftCard} dismiss={close} onRemove={() => setRemoved(true)} />
    ));

  return (
    <ScrollView style={page} contentContainerStyle={styles.content} testID={testIDs.screens.giftCardDetail}>
      <View>
        <GiftCardItem item={giftCard} contentfulIsi={isiData} style={styles.spaced} />
        <HorizontalMargins>
          <GiftCardRow
            title="GIFT CARD CODE"
            content={giftCard.code}
            isMasked
            testID={testIDs.giftCards.giftCardCode}
          />
          <GiftCardRow
            title="GIFT CARD VALUE"
            content={valueTextOf(giftCard.valueInCents)}
            testID={testIDs.giftCards.giftCardValue}
          />
        </HorizontalMargins>
      </View>
      <HorizontalMargins>
        {giftCard.terms ? (
          <GiftCardButton
            title="TERMS AND CONDITIONS"
            onPress={() => navigate('GiftCardTermsAndConditionsScreen', { giftCard })}
          />
        ) : null}
        <GiftCardButton title="REMOVE GIFT CARD" onPress={showRemoveTray} />
        <GiftCardButton
          title="SHARE GIFT CARD"
          onPress={() => navigate('ShareGiftCardScreen', { giftCard })}
          contentContainerStyle={styles.lastButton}
        />
        <PrescribingStatement html={giftCard.isisConnection?.isis[0]?.prescribingInformation?.statementHTML} />
      </HorizontalMargins>
    </ScrollView>
  );
}

function EmptyContainer({ testID, children }: { testID: string; children: ReactNode }) {
  const backgroundColor = useTheme().screen.contentBackgroundColor;
  return (
    <View style={[styles.page, styles.empty, { backgroundColor }]} testID={testID}>
      {children}
    </View>
  );
}

type GiftCardRowProps = {
  title: string;
  content: string | null;
  isMasked?: boolean;
  testID: string;
};

function GiftCardRow({ title, content, isMasked, testID }: GiftCardRowProps) {
  const theme = useTheme();
  return (
    <View style={styles.spaced} testID={testID} fsClass={isMasked ? replayClasses.mask : replayClasses.unmask}>
      <Typography preset="body-M-regular" style={{ color: theme.wallet.giftCardRow.rowTitleColor }}>
        {title}
      </Typography>
      <Typography preset="body-M-regular" style={styles.spaced}>
        {content}
      </Typography>
      <VerticalSeparator theme={theme} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { paddingVertical: 24, paddingHorizontal: 32 },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingBottom: 32 },
  spaced: { marginBottom: 16 },
  lastButton: { marginBottom: 32 },
});
