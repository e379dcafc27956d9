import { SettingsSection } from '@/debug/SettingsSection';

export function DebugScreens() {
  return (
    <SettingsSection
      title="Debug Screens"
      rows={[
        { title: 'Storybook', route: 'StorybookScreen' },
        { title: 'Financing Application', route: 'CherryFinancingApplicationScreen' },
        { title: 'Contentful Preview', route: 'ContentfulSearchScreen' },
      ]}
    />
  );
}
