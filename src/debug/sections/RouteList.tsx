import { Pressable, StyleSheet, View } from 'react-native';

import { routes } from '@/app/navigation/routes';
import { BodyMediumMedium, BodyMediumRegular } from '@/design/typography/elements';
import { navigate } from '@/services/navigation/navigation';

/** Opens any route of the app by its name, without parameters. */
export function RouteList() {
  return (
    <View style={styles.section}>
      <BodyMediumMedium>Routes</BodyMediumMedium>
      {routes.map(({ name }) => (
        <Pressable key={name} accessibilityRole="button" style={styles.row} onPress={() => navigate(name)}>
          <BodyMediumRegular>{name}</BodyMediumRegular>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ section: { padding: 16 }, row: { paddingVertical: 12 } });
