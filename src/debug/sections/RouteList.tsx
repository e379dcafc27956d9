import { routes } from '@/app/navigation/routes';
import { SettingsSection } from '@/debug/SettingsSection';

/** Opens any route of the app by its name, without parameters. */
export function RouteList() {
  return <SettingsSection title="Routes" rows={routes.map(({ name }) => ({ title: name, route: name }))} />;
}
