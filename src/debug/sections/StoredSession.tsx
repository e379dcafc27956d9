import { useEffect, useState } from 'react';

import { SettingsSection, switchValue } from '@/debug/SettingsSection';
import { hasStoredSession, switchStoredSession } from '@/services/auth/storedSession';

/** Whether the app starts with the demo member logged in. */
export function StoredSession() {
  const [isStored, setIsStored] = useState(false);

  useEffect(() => {
    void hasStoredSession().then(setIsStored);
  }, []);

  return (
    <SettingsSection
      title="Session"
      rows={[
        {
          title: 'Stored Session',
          details: 'From the next start on, the demo member is logged in.',
          value: switchValue(isStored),
          toggle: true,
          onOptionSelect: (isOn) => {
            setIsStored(isOn);
            void switchStoredSession(isOn);
          },
        },
      ]}
    />
  );
}
