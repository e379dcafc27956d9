import { Image, StyleSheet, View } from 'react-native';

import { getRendition } from '@/components/images/renditions';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useDimensions } from '@/design/layout/DimensionsProvider';

import type { SplitCopyImageData } from './getSplitCopyImageProps';

type Tiles = SplitCopyImageData['tiles'];

const GAP = 12;
const MARGIN = 16;

/** Five small pictures around the corner of a large one. */
export function RightCornerImageWithTiles(tiles: Tiles) {
  const backgroundColor = useElements().theme.Color.Container.Neutral['Mute 2'];
  const small = (useDimensions().width - 2 * GAP - 2 * MARGIN) / 3;

  const tile = (name: keyof Tiles, side = small) => (
    <View style={{ width: side, height: side, backgroundColor }} testID={`${name.replace(/Uri$/, '')}-${tiles[name]}`}>
      {tiles[name] ? <Image source={{ uri: getRendition(tiles[name], side) }} style={styles.picture} /> : null}
    </View>
  );

  return (
    <View aria-hidden style={styles.grid}>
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
        {tile('rightLargeTileUri', 2 * small + GAP)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: GAP, padding: MARGIN, paddingBottom: GAP },
  row: { flexDirection: 'row', gap: GAP },
  column: { gap: GAP },
  picture: { width: '100%', height: '100%' },
});
