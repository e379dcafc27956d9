import { useEffect, useState } from 'react';

import { SettingsSection, type DebugSetting } from '@/debug/SettingsSection';
import { clearStoredValues, getAllStoredValues } from '@/services/storedValues/storedValues';

export function StoredValues() {
  const [storedValues, setStoredValues] = useState<DebugSetting[]>([]);

  useEffect(() => {
    getAllStoredValues().then(setStoredValues, () => {});
  }, []);

  const clearAll = () => {
    clearStoredValues().catch(() => {});
    setStoredValues([]);
  };

  return (
    <SettingsSection
      title="Async Storage Values"
      rows={[...storedValues, { title: 'Clear All Stored Values', action: { title: 'Clear All', onPress: clearAll } }]}
    />
  );
}
