import type { ElementsTheme } from '@/design/elements/VeskElementsProvider';

/** Members of the top tier see every part of the header on black. */
export function getHeaderColors({ Color, Palette }: ElementsTheme, isKestrinMember: boolean) {
  const { Text, Container, Border } = Color;
  const shared = { quietText: Text.Neutral.Support };

  return isKestrinMember
    ? {
        ...shared,
        background: Color['Section bg'].Neutral.Static.Black,
        text: Text.Neutral.Inverted,
        tabUnderline: Container.Brand.Static.Brand,
        pointsLabel: Text.Brand.Default,
        pointsBorder: undefined,
        searchBackground: Palette.Neutral['05'],
        searchBorder: Container.Brand['Bold 1'],
        filterBorder: Text.Neutral.Interactive['Hover support'],
      }
    : {
        ...shared,
        background: Color['Section bg'].Brand['Mute 2'],
        text: Text.Neutral.Default,
        tabUnderline: Text.Neutral.Default,
        pointsLabel: Text.Neutral.Default,
        pointsBorder: Border.Neutral['Subtle 2'],
        searchBackground: Container.Neutral.Base,
        searchBorder: Border.Neutral['Subtle 2'],
        filterBorder: Border.Neutral['Subtle 2'],
      };
}
