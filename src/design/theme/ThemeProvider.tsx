import { createContext, use, type ReactNode } from 'react';

import { DefaultTheme } from './DefaultTheme';

const ThemeContext = createContext(DefaultTheme);

export function ThemeProvider({ children }: { children?: ReactNode }) {
  return <ThemeContext value={DefaultTheme}>{children}</ThemeContext>;
}

export function useTheme() {
  return use(ThemeContext);
}
