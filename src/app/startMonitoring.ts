import { device } from '@/platform/device';
import { monitoring } from '@/platform/monitoring';
import { ENV } from '@/services/config/environments';
import { settings } from '@/services/config/settings';
import { otaUpdateConfig } from '@/services/logging/otaUpdateConfig';

export function startMonitoring() {
  const { appVersion, buildNumber, deviceId, systemVersion, bundleId, applicationName } = device;
  const { clientToken, applicationId, trackInteractions, service } = settings.monitoring;

  monitoring.initialize({
    clientToken,
    environment: ENV ?? '',
    applicationId,
    trackInteractions,
    firstPartyHosts: [settings.webDomain],
    service,
  });
  monitoring.addAttributes({
    buildNumber,
    version: appVersion,
    deviceId,
    systemVersion,
    bundleId,
    applicationName,
    fullVersion: otaUpdateConfig.version ? `${appVersion}-${otaUpdateConfig.version}` : appVersion,
  });
}
