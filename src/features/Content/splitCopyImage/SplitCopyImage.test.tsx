import { fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/testing/renderInApp';

import { getISICodesFromSplitCopyImage, getSplitCopyImageProps } from './getSplitCopyImageProps';
import { RightCornerImageWithTiles } from './RightCornerImageWithTiles';

const entry = <Fields,>(type: string, fields: Fields) => ({
  sys: { id: type, contentType: { sys: { id: type } } },
  fields,
});
const picture = (name: string) => entry('image', { cloudinaryImage: [{ secure_url: `https://x.example/${name}` }] });

test("a grid's first picture is the large one, and a press on the grid is passed on", async () => {
  const mobileImage = entry('imageGrid', { image1: picture('a'), image2: picture('b'), image6: picture('f') });
  const onPress = jest.fn();
  await renderInApp(
    <RightCornerImageWithTiles
      {...getSplitCopyImageProps(entry('splitCopyAndImage', { mobileImage }))}
      onPress={onPress}
    />,
  );

  expect(screen.getByTestId('topLeftSmallTile-https://x.example/b')).toBeOnTheScreen();
  expect(screen.getByTestId('bottomLeftSmallTile-https://x.example/f')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('rightLargeTile-https://x.example/a'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the brands of a page are those of its first copy-and-image block', () => {
  const naming = (type: string, codeId: string) => entry(type, { isiDisclaimer: [entry('brand', { codeId })] });
  const faq = naming('blockFAQ', 'zephro');

  expect(
    getISICodesFromSplitCopyImage([faq, naming('splitCopyAndImage', 'serevo'), naming('splitCopyAndImage', 'ondira')]),
  ).toEqual(['serevo']);
  expect(getISICodesFromSplitCopyImage([faq])).toBeUndefined();
});
