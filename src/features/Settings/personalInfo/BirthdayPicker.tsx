import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { Picker } from '@/components/inputs/Picker';
import { API_MONTHS, longestMonthLength, type Birthday } from '@/shared/format/dates';

const MONTH_OPTIONS = API_MONTHS.map((month) => ({ label: month, value: month, testID: `month-${month}` }));
const DAY_OPTIONS = Array.from({ length: 31 }, (_, index) => ({ label: String(index + 1), value: index + 1 }));

type BirthdayPickerProps = {
  birthday?: Birthday | null;
  onSubmit: (birthday: Birthday) => void;
  testID?: string;
};

export function BirthdayPicker({ birthday, onSubmit, testID = 'birthday-picker' }: BirthdayPickerProps) {
  const [{ month, day }, setChosen] = useState<Birthday>(birthday ?? { month: 'FEB', day: 29 });

  return (
    <View>
      <View style={styles.pickers}>
        <Picker
          prompt="Pick a Month"
          options={MONTH_OPTIONS}
          value={month}
          onChange={(next) => setChosen({ month: next, day: Math.min(day, longestMonthLength(next)) })}
          style={styles.picker}
          testID={testID}
        />
        <Picker
          prompt="Pick a Day"
          options={DAY_OPTIONS.slice(0, longestMonthLength(month))}
          value={day}
          onChange={(next) => setChosen({ month, day: next })}
          style={styles.picker}
        />
      </View>
      <ContainedButton title="Submit" onPress={() => onSubmit({ month, day })} testID={`${testID}-submit`} />
    </View>
  );
}

const styles = StyleSheet.create({
  pickers: { flexDirection: 'row', gap: 12, marginBottom: 20 },
  picker: { flex: 1 },
});
