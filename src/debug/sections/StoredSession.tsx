import { useEffect, useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';

import { BodyMediumMedium, BodyMediumRegular } from '@/design/typography/elements';
import { hasStoredSession, switchStoredSession } from '@/services/auth/storedSession';

/** Whether the app starts with the demo member logged in. */
export function StoredSession() {
  const [isOn, setIsOn] = useState(false);

  useEffect(() => {
    void hasStoredSession().then(setIsOn);
  }, []);

  const change = (value: boolean) => {
    setIsOn(value);
    void switchStoredSession(value);
  };

  return (
    <View style={styles.section}>
      <BodyMediumMedium>Stored Session</BodyMediumMedium>
      <View style={styles.row}>
        <BodyMediumRegular style={styles.label}>Start as the demo member (from the next start on)</BodyMediumRegular>
        <Switch testID="switch-Stored Session" accessibilityLabel="Stored Session" value={isOn} onValueChange={change} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { flex: 1 },
});
