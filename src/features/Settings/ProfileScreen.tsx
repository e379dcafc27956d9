import { ContainedButton } from '@/components/buttons/ContainedButton';
import { DeveloperMenuButton } from '@/components/placeholder/DeveloperMenuButton';
import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import { useAuth } from '@/services/auth/AuthContext';
import { testIDs } from '@/shared/testIDs';

export function ProfileScreen() {
  const { signOut } = useAuth();
  return (
    <PlaceholderScreen>
      <DeveloperMenuButton />
      <ContainedButton
        title="Sign out"
        skipTitleCasing
        type="outline"
        testID={testIDs.buttons.logout}
        onPress={signOut}
      />
    </PlaceholderScreen>
  );
}
