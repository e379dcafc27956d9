import { DeveloperMenuButton } from '@/components/placeholder/DeveloperMenuButton';
import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';

export function GetStartedScreen() {
  return (
    <PlaceholderScreen>
      <DeveloperMenuButton />
    </PlaceholderScreen>
  );
}
