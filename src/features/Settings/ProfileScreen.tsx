import { DeveloperMenuButton } from '@/components/placeholder/DeveloperMenuButton';
import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';

export function ProfileScreen() {
  return (
    <PlaceholderScreen>
      <DeveloperMenuButton />
    </PlaceholderScreen>
  );
}
