import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, type StatusBarStyle } from 'react-native';

/** Sets the status bar's style each time the screen gains the focus. */
export function useStatusBarOnFocus(style: StatusBarStyle) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) StatusBar.setBarStyle(style, true);
  }, [isFocused, style]);
}
