import { SettingsSection } from '@/debug/SettingsSection';
import { secureStorage } from '@/services/auth/credentials';

export function SecureStorageValues() {
  const clear = () => {
    secureStorage.clearUserCredentials().catch(() => {});
  };
  return (
    <SettingsSection
      title="Secure Storage Values"
      rows={[{ title: 'Clear Secure Storage', action: { title: 'Clear User Credentials', onPress: clear } }]}
    />
  );
}
