import { SettingsSection } from '@/debug/SettingsSection';
import { device } from '@/platform/device';
import { useConfig } from '@/services/config/ConfigProvider';

export function AppInformation() {
  const { env } = useConfig();
  return (
    <SettingsSection
      title="App Information"
      rows={[
        { title: 'Version', value: device.appVersion },
        { title: 'Native Environment', value: env },
        { title: 'android build version', value: device.buildNumber },
      ]}
    />
  );
}
