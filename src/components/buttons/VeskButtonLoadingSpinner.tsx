import { ProgressStatusIcon } from '@/assets/icons/featureIcons';
import { Turning } from '@/platform/motion';

type VeskButtonLoadingSpinnerProps = {
  color?: string;
  backgroundColor?: string;
  width?: number;
  height?: number;
  testID?: string;
};

export function VeskButtonLoadingSpinner({ testID, ...ring }: VeskButtonLoadingSpinnerProps) {
  return (
    <Turning testID={testID}>
      <ProgressStatusIcon {...ring} />
    </Turning>
  );
}
