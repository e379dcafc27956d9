import { HeaderHeightContext } from '@react-navigation/elements';
import { render, screen } from '@testing-library/react-native';

import { AttributionProvider } from '@/services/attribution/AttributionProvider';

import { SingleTextInputScreenLayout } from './SingleTextInputScreenLayout';

test('a recording of the page does not show whom a code was sent to', () => {
  render(
    <AttributionProvider>
      <HeaderHeightContext value={0}>
        <SingleTextInputScreenLayout screenSubtitleText="Sent to (212) 555-0143" renderScreenInput={() => null} />
      </HeaderHeightContext>
    </AttributionProvider>,
  );
  expect(screen.getByText('Sent to (212) 555-0143').props.fsClass).toBe('fs-mask');
});
