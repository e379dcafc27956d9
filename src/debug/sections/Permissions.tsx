import { useEffect, useState } from 'react';

import { SettingsSection, type DebugSetting } from '@/debug/SettingsSection';
import { messaging } from '@/platform/messaging';
import { checkAllPermissions } from '@/platform/permissions';

export function Permissions() {
  const [permissions, setPermissions] = useState<DebugSetting[]>([]);

  useEffect(() => {
    checkAllPermissions().then(setPermissions, () => {});
  }, []);

  return <SettingsSection title="Permissions" rows={permissions} />;
}

export function PushNotifications() {
  const [state, setState] = useState<string>();

  useEffect(() => {
    messaging.readPermission().then(
      (permission) => setState(JSON.stringify(permission)),
      () => {},
    );
  }, []);

  return <SettingsSection title="Push Notifications" rows={[{ title: 'state', value: state }]} />;
}
