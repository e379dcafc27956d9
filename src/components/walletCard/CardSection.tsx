import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { LoadFailure } from '@/components/states/LoadFailure';
import { designTokens } from '@/design/tokens/designTokens';
import { BodySmallRegular } from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

import { Card } from './Card';
import { CardSectionTitle } from './CardSectionTitle';
import type { CardRecord } from './cardTypes';
import { topCorners } from './geometry';
import { ShowMoreCardsButton, type GradientColors } from './ShowMoreCardsButton';

export type CardSectionProps = {
  /** In lower case, as it stands in "No offers". */
  title?: string;
  titleAccessory?: ReactNode;
  cards?: CardRecord[];
  loading?: boolean;
  hasFailed?: boolean;
  showViewMoreButton?: boolean;
  moreCount?: number;
  showMoreButtonBackgroundColor?: string;
  showMoreButtonBorderColor?: string;
  showMoreButtonTextColor?: string;
  showMoreGradientBackgroundColors?: GradientColors;
  showBorderOnCard?: boolean;
  /** A press anywhere but on a card or a button. */
  onPress?: () => void;
  onCardPress?: (index: number, card: CardRecord) => void;
  onShowMorePress?: () => void;
};

const ids = testIDs.wallet;
const prefixOf = (title: string) => title.replace(' ', '-').toLowerCase();

/** One section of the wallet: its cards stacked so that each shows its top strip. */
export function CardSection(section: CardSectionProps) {
  const { title = '', titleAccessory, cards = [], loading, hasFailed, onPress } = section;
  const testID = `${ids.walletCardSection}-${title}`;

  // Keyboards and screen readers reach the section by its title.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} testID={testID}>
      <View style={styles.content} testID={`${testID}-inner-content`}>
        <View style={styles.title}>
          <CardSectionTitle title={title} accessory={titleAccessory} onPress={onPress} />
        </View>
        {loading ? (
          <PlaceHolderLoader shape={cards.length > 0 || title === 'points' ? 'WalletCard' : 'EmptyWalletCard'} />
        ) : cards.length > 0 ? (
          <Stack {...section} />
        ) : hasFailed ? (
          <LoadFailure subject={`your ${title}`} style={styles.failure} />
        ) : (
          <EmptyCardPlaceholder title={title} />
        )}
      </View>
      <View style={styles.divider} />
    </Pressable>
  );
}

function Stack({ title, cards = [], showViewMoreButton, showBorderOnCard, onCardPress, ...more }: CardSectionProps) {
  return (
    <View>
      {cards.map((card, index) => {
        const testID = `${title ? `${prefixOf(title)}-` : ''}${ids.walletCard}-${index}`;
        return (
          <View key={card.id ?? index} testID={`${testID}-container`}>
            <Card
              {...card}
              halfHeight
              showBorderOnCard={showBorderOnCard}
              isLast={!showViewMoreButton && index === cards.length - 1}
              onCardPress={() => onCardPress?.(index, card)}
              testID={testID}
            />
          </View>
        );
      })}
      {showViewMoreButton && (
        <ShowMoreCardsButton
          moreCount={more.moreCount}
          backgroundColor={more.showMoreButtonBackgroundColor}
          borderColor={more.showMoreButtonBorderColor}
          buttonTextColor={more.showMoreButtonTextColor}
          gradientBackgroundColors={more.showMoreGradientBackgroundColors}
          onPress={more.onShowMorePress}
        />
      )}
    </View>
  );
}

export function EmptyCardPlaceholder({ title }: { title?: string }) {
  return (
    <View style={styles.empty} testID={title ? `${prefixOf(title)}-card-section-empty` : ids.walletCardSectionEmpty}>
      {title ? (
        <BodySmallRegular style={styles.emptyText} testID={ids.walletCardPlaceholderText}>
          {`No ${title}`}
        </BodySmallRegular>
      ) : null}
    </View>
  );
}

const { color } = designTokens;

const styles = StyleSheet.create({
  content: { paddingTop: 8, paddingHorizontal: 16 },
  title: { paddingVertical: 16 },
  failure: { paddingBottom: 16 },
  divider: { height: 1, backgroundColor: color.colorBorderNeutralLight },
  empty: {
    ...topCorners,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.colorContainerNeutralLight,
  },
  emptyText: { color: color.colorTextNeutralPlaceHolder },
});
