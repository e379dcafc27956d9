import { darkColors, lightColors } from './colors';
import { Elevation } from './elevation';
import { fontFamilies, fontSizes } from './fonts';
import { leaves } from './leaf';
import { Palette } from './palette';
import { Typography } from './typography';

const shared = {
  Elevation,
  'Font families': fontFamilies,
  'Font size': fontSizes,
  Palette,
  Typography,
  Corner: leaves('borderRadius', { Small: 8, Circle: 999 }),
  Radius: leaves('borderRadius', { 4: 4 }),
};

const lightTree = { ...shared, Color: lightColors };
const darkTree: TokenTree = { ...shared, Color: darkColors };

export type TokenTree = typeof lightTree;

export const LightTheme = { ...lightTree, default: lightTree };
export const DarkTheme = { ...darkTree, default: darkTree };
