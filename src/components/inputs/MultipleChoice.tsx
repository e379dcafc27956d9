import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';

import { CheckIcon } from '@/assets/icons/featureIcons';
import { P } from '@/design/typography/headings';

type MultipleChoiceOptionProps = {
  children: string;
  selected?: boolean;
  onSelect?: () => void;
};

export function MultipleChoiceOption({ children, selected = false, onSelect }: MultipleChoiceOptionProps) {
  return (
    <TouchableOpacity
      style={styles.option}
      onPress={onSelect}
      hitSlop={{ top: 8, bottom: 8, left: 16, right: 16 }}
      accessible
      accessibilityRole="button"
      accessibilityLabel={children}
      // Phones read the first, browsers the second: there a button can't be "selected".
      accessibilityState={{ selected }}
      aria-pressed={selected}
      testID={`multiple-choice-option-${children}`}
    >
      <P variant="bodyText2">{children}</P>
      <View style={styles.circle}>{selected ? <CheckIcon width={22} height={22} /> : null}</View>
    </TouchableOpacity>
  );
}

type MultipleChoiceProps = {
  /** `MultipleChoiceOption`s with one text each. */
  children: ReactNode;
  /** The text of the chosen option, also in upper case, as the API writes it. */
  selected?: string | null;
  onChange: (option: string) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

export function MultipleChoice({ children, selected, onChange, contentContainerStyle }: MultipleChoiceProps) {
  return (
    <View style={[styles.list, contentContainerStyle]}>
      {Children.map(children, (option) => {
        if (!isValidElement<MultipleChoiceOptionProps>(option) || typeof option.props.children !== 'string') {
          throw new Error('MultipleChoiceOption should only contain a string!');
        }
        const text = option.props.children;
        return cloneElement(option, {
          selected: selected === text || selected === text.toUpperCase(),
          onSelect: () => onChange(text),
        });
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    marginVertical: 8,
  },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F0F0F0',
  },
});
