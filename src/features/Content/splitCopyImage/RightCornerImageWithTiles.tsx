import { Image, Pressable, StyleSheet, View } from 'react-native';

import { getRendition } from '@/components/images/renditions';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useDimensions } from '@/design/layout/DimensionsProvider';

import type { SplitCopyImageData } from './getSplitCopyImageProps';

type TileName = Extract<keyof SplitCopyImageData, `${string}TileUri`>;
type GridProps = Pick<SplitCopyImageData, TileName> & { onPress?: () => void; pressableContainerTestId?: string };

const GAP = 12;
const MARGIN = 16;

/** Five small pictures around the corner of a large one. */
export function RightCornerImageWithTiles({ onPress, pressableContainerTestId, ...tiles }: GridProps) {
  const backgroundColor = useElements().theme.Color.Container.Neutral['Mute 2'];
  const small = (useDimensions().width - 2 * GAP - 2 * MARGIN) / 3;

  const tile = (name: TileName, width = small, height = width) => (
    <View style={{ width, height, backgroundColor }} testID={`${name.replace(/Uri$/, '')}-${tiles[name] ?? ''}`}>
      {tiles[name] ? <Image source={{ uri: getRendition(tiles[name], width) }} style={styles.picture} /> : null}
    </View>
  );

  return (
    <Pressable
      aria-hidden={!onPress}
      disabled={!onPress}
      onPress={onPress}
      style={styles.grid}
      testID={pressableContainerTestId ?? `right-corner-image-pressable-${tiles.rightLargeTileUri ?? ''}`}
    >
      <View style={styles.row}>
        {tile('topLeftSmallTileUri')}
        {tile('topMiddleSmallTileUri')}
        {tile('topRightSmallTileUri')}
      </View>
      <View style={styles.row}>
        <View style={styles.column}>
          {tile('middleLeftSmallTileUri')}
          {tile('bottomLeftSmallTileUri')}
        </View>
        {tile('rightLargeTileUri', 2 * small + GAP, 2 * small + MARGIN)}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { gap: GAP, padding: MARGIN, paddingBottom: GAP },
  row: { flexDirection: 'row', gap: GAP },
  column: { gap: GAP },
  picture: { width: '100%', height: '100%' },
});
