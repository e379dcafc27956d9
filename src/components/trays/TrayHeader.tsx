import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { CloseButton } from '@/components/navigation/CloseButton';
import { HeaderTitle } from '@/components/navigation/HeaderTitle';
import { VerticalSeparator } from '@/design/layout/layout';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium } from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

type TrayCloseHeaderProps = {
  onClose: () => void;
};

export function StyledCloseButton({ onPress }: { onPress: () => void }) {
  const { backgroundColor, iconColor } = useTheme().header.primary.rightIcon;
  // The press event must not reach a tray's `dismiss`, which takes a function to run afterwards.
  return <CloseButton backgroundColor={backgroundColor} iconProps={{ color: iconColor }} onPress={() => onPress()} />;
}

export function TrayCloseHeader({ onClose }: TrayCloseHeaderProps) {
  return (
    <View style={styles.end}>
      <StyledCloseButton onPress={onClose} />
    </View>
  );
}

type TrayHeaderProps = TrayCloseHeaderProps & { title?: string | ReactElement; titleStyle?: StyleProp<TextStyle> };

export function TrayHeader({ onClose, title = '', titleStyle }: TrayHeaderProps) {
  return (
    <View style={styles.row} testID={testIDs.tray.trayContainer}>
      <View style={styles.side} />
      <View style={styles.middle}>
        {isValidElement(title) ? (
          title
        ) : (
          <HeaderTitle variant="primary" isTray style={titleStyle}>
            {title as ReactNode}
          </HeaderTitle>
        )}
      </View>
      <View style={[styles.side, styles.end]}>
        <StyledCloseButton onPress={onClose} />
      </View>
    </View>
  );
}

type TrayLargeHeaderProps = TrayCloseHeaderProps & { title?: string; titleStyle?: StyleProp<TextStyle> };

export function TrayLargeHeader({ onClose, title = '', titleStyle }: TrayLargeHeaderProps) {
  return (
    <View>
      <View style={styles.end}>
        <StyledCloseButton onPress={onClose} />
      </View>
      <BodyLargeMedium style={[styles.largeTitle, titleStyle]} testID={`tray-header-title-${title}`}>
        {title}
      </BodyLargeMedium>
      <VerticalSeparator style={styles.separator} />
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { flex: 1 },
  middle: { flex: 4 },
  largeTitle: { paddingBottom: 8 },
  separator: { marginBottom: 16 },
});
