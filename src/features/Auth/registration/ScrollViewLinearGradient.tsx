import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';

/** A long text whose lower end fades, until the member scrolls, to show that it goes on. */
export function ScrollViewLinearGradient({ children, onScroll, ...scrollView }: ScrollViewProps) {
  const [hasScrolled, setHasScrolled] = useState(false);

  return (
    <View style={styles.panel}>
      <ScrollView
        showsVerticalScrollIndicator
        scrollEventThrottle={16}
        {...scrollView}
        onScroll={(event) => {
          setHasScrolled(true);
          onScroll?.(event);
        }}
      >
        <View style={styles.content}>{children}</View>
      </ScrollView>
      {!hasScrolled && <LinearGradient colors={['rgba(255, 255, 255, 0)', 'rgb(255, 255, 255)']} style={styles.fade} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, marginHorizontal: 14 },
  content: { marginLeft: 18, marginRight: 26 },
  fade: { position: 'absolute', left: 0, right: 20, bottom: 0, height: 96, pointerEvents: 'none' },
});
