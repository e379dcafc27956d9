import { SettingsSection, switchValue } from '@/debug/SettingsSection';
import { useConfig } from '@/services/config/ConfigProvider';
import { useAsyncStorage } from '@/services/storedValues/AsyncStorageProvider';
import { ENABLE_NETWORK_CHECK } from '@/services/storedValues/keys';

/** Outside production the member is told of a bad connection only when this is switched on. */
export function NetworkConnection() {
  const { env } = useConfig();
  const [showsWarnings, setShowsWarnings] = useAsyncStorage(ENABLE_NETWORK_CHECK, env === 'production');
  return (
    <SettingsSection
      title="Network Connection"
      rows={[
        {
          title: 'Show Network Warnings',
          value: switchValue(showsWarnings),
          toggle: true,
          onOptionSelect: setShowsWarnings,
        },
      ]}
    />
  );
}
