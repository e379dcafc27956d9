import { SettingsSection, switchValue } from '@/debug/SettingsSection';
import { FeatureFlagsSupportedSplits, type FeatureFlagName } from '@/services/flags/featureFlags';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';

const names = (Object.keys(FeatureFlagsSupportedSplits) as FeatureFlagName[]).sort((a, b) => a.localeCompare(b));

/** A flag switched here stays so until the flags are next evaluated. */
export function FeatureFlags() {
  const { setFeatureFlag, ...flags } = useFeatureFlags();
  return (
    <SettingsSection
      title="Feature Flags"
      rows={names.map((name) => ({
        title: name,
        value: switchValue(Boolean(flags[name].enabled)),
        details: flags[name].config ? JSON.stringify(flags[name].config) : undefined,
        isStacked: true,
        toggle: true,
        onOptionSelect: (isOn) => setFeatureFlag(name, isOn),
      }))}
    />
  );
}
