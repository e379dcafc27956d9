import {
  getAnalytics,
  logEvent,
  logScreenView,
  resetAnalyticsData,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import {
  DestinationPlugin,
  generateMapTransform,
  type IdentifyEventType,
  type ScreenEventType,
  type TrackEventType,
} from '@segment/analytics-react-native';
import {
  mapEventProps,
  transformMap,
} from '@segment/analytics-react-native-plugin-firebase/src/methods/parameterMapping';

const LONGEST_NAME = 40;

const withFirebaseNames = generateMapTransform(mapEventProps, transformMap);

/** The pipeline's own plugin calls the service in a way that the service's library no longer has. */
export class FirebaseDestination extends DestinationPlugin {
  key = 'Firebase';

  async identify(event: IdentifyEventType) {
    const { userId, traits = {} } = event;
    if (userId !== undefined) await setUserId(getAnalytics(), userId);
    // The service takes no nested values.
    const plain = Object.entries(traits).filter(([, value]) => typeof value !== 'object' || Array.isArray(value));
    await setUserProperties(
      getAnalytics(),
      Object.fromEntries(plain.map(([name, value]) => [name, String(value ?? '')])),
    );
    return event;
  }

  track(event: TrackEventType) {
    const { event: name, properties } = withFirebaseNames({ ...event }) as Pick<TrackEventType, 'event' | 'properties'>;
    logEvent(getAnalytics(), name.replace(/[^a-zA-Z0-9]/g, '_').slice(0, LONGEST_NAME), properties);
    return event;
  }

  async screen(event: ScreenEventType) {
    await logScreenView(getAnalytics(), { screen_name: event.name, screen_class: event.name, ...event.properties });
    return event;
  }

  reset() {
    return resetAnalyticsData(getAnalytics());
  }
}
