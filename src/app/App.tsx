import { useNavigationContainerRef } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';

import { ConnectivitySheet } from '@/components/sheets/ConnectivitySheet';
import { Toast } from '@/components/toast/Toast';
import { BottomTray } from '@/components/trays/BottomTray';
import { GestureRoot } from '@/platform/gestures';
import { setNavigationRef } from '@/services/navigation/navigation';

import { ContextProvider } from './ContextProvider';
import { Navigator } from './navigation/Navigator';

export function App() {
  const navigationRef = useNavigationContainerRef();
  useEffect(() => setNavigationRef(navigationRef), [navigationRef]);

  return (
    <GestureRoot style={styles.app}>
      <ContextProvider>
        <StatusBar barStyle="dark-content" animated translucent backgroundColor="transparent" />
        <Navigator />
        <BottomTray />
        <Toast />
        <ConnectivitySheet />
      </ContextProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
