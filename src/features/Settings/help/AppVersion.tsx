import { useDimensions } from '@/design/layout/DimensionsProvider';
import { H6 } from '@/design/typography/headings';
import { device } from '@/platform/device';
import { otaUpdateConfig } from '@/services/logging/otaUpdateConfig';
import { testIDs } from '@/shared/testIDs';

export function AppVersion() {
  const { height } = useDimensions();
  const update = otaUpdateConfig.version ? `(${otaUpdateConfig.version})` : '';

  // A margin, not an offset: a small phone must be able to scroll down to the line.
  return (
    <H6
      accessibilityRole="text"
      style={{ marginTop: height / 2, textAlign: 'center' }}
      testID={testIDs.help.helpVersionNumber}
    >
      {`Version: ${device.appVersion} (${device.buildNumber}) ${update}`}
    </H6>
  );
}
