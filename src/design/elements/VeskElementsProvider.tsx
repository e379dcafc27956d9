import { createContext, use, useState, type ReactNode } from 'react';

import { autoValueProxy, type ValueView } from './tokens/autoValueProxy';
import { DarkTheme, LightTheme, type TokenTree } from './tokens/themes';

export enum ThemeMode {
  Light = 'Light',
  Dark = 'Dark',
}

export type ElementsTheme = ValueView<TokenTree>;

export type ElementsContextValue = {
  theme: ElementsTheme;
  themeMode: ThemeMode;
  toggleTheme: () => void;
  setThemeMode: (mode: ThemeMode) => void;
};

const views: Record<ThemeMode, ElementsTheme> = {
  [ThemeMode.Light]: autoValueProxy(LightTheme.default),
  [ThemeMode.Dark]: autoValueProxy(DarkTheme.default),
};

const ElementsContext = createContext<ElementsContextValue>({
  theme: views[ThemeMode.Light],
  themeMode: ThemeMode.Light,
  toggleTheme: () => {},
  setThemeMode: () => {},
});

export function VeskElementsProvider({ children }: { children?: ReactNode }) {
  const [themeMode, setThemeMode] = useState(ThemeMode.Light);
  const toggleTheme = () => setThemeMode((mode) => (mode === ThemeMode.Light ? ThemeMode.Dark : ThemeMode.Light));

  return (
    <ElementsContext value={{ theme: views[themeMode], themeMode, toggleTheme, setThemeMode }}>
      {children}
    </ElementsContext>
  );
}

export function useElements() {
  return use(ElementsContext);
}
