import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatIcon, CheckIcon } from '@/assets/icons/featureIcons';
import { DollarIcon, PlasticSurgery } from '@/assets/icons/icons';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';

type Item = { icon: ReactElement; text: string };

const { colorIconNeutralBlack: black, colorContainerPrimaryLight } = designTokens.color;

const STEPS: Item[] = [
  {
    icon: <CheckIcon width={16} height={16} color={black} />,
    text: "Complete the application to see how much you’re approved for. Cherry will run a soft credit check, meaning your credit score won't be impacted.",
  },
  { icon: <ChatIcon />, text: 'Schedule a consultation with a participating Vesk provider.' },
  {
    icon: <PlasticSurgery color={black} />,
    text: 'Get treated and let your provider know you’re interested in using a payment plan with Cherry.',
  },
  {
    icon: <DollarIcon width={16} height={16} color={black} />,
    text: 'At checkout, your provider will text you a link to complete your down payment and accept the terms and conditions of your plan.',
  },
];

type ListProps = { listHeaderText?: string; listItems?: Item[]; testID?: string };

export function IconBulletedList({
  listHeaderText = 'Here’s how it works',
  listItems = STEPS,
  testID = 'how-payment-plans-work',
}: ListProps) {
  if (listItems.length === 0) return null;
  return (
    <View style={styles.list} testID={testID}>
      <HeadlineExtraSmallMedium accessibilityRole="header">{listHeaderText}</HeadlineExtraSmallMedium>
      {listItems.map(({ icon, text }, index) => (
        <View key={text} style={styles.row}>
          <View style={styles.disc} testID={`${testID}-${index + 1}--icon`}>
            {icon}
          </View>
          <BodyMediumRegular style={styles.text} testID={`${testID}-${index + 1}--text`}>
            {text}
          </BodyMediumRegular>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 24, paddingHorizontal: 16, paddingTop: 40, paddingBottom: 16 },
  row: { flexDirection: 'row', gap: 16 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorContainerPrimaryLight,
  },
  text: { flex: 1 },
});
