import type { ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';

import { AnimatedExpandingView } from './AnimatedExpandingView';

type AnimatedTextInputErrorProps = {
  /** A text is drawn as an error; any other content as it is. */
  children?: ReactNode;
  show: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

export function AnimatedTextInputError({ children, show, contentContainerStyle }: AnimatedTextInputErrorProps) {
  const { errorColor } = useTheme().inputs.textInput.primary;

  return (
    <AnimatedExpandingView show={show} contentContainerStyle={[styles.container, contentContainerStyle]}>
      {({ animatedValue }) => (
        <Animated.View style={{ opacity: animatedValue }}>
          {typeof children === 'string' ? (
            <Typography preset="body-S-regular" role="alert" style={[styles.text, { color: errorColor }]}>
              {children}
            </Typography>
          ) : (
            children
          )}
        </Animated.View>
      )}
    </AnimatedExpandingView>
  );
}

const styles = StyleSheet.create({
  container: { paddingBottom: 4 },
  text: { width: '100%' },
});
