import type { GradientTextComponent } from './types';

export const GradientText: GradientTextComponent = ({ colors, children, testID }) => (
  <div
    data-testid={testID}
    style={{
      backgroundImage: `linear-gradient(to right, ${colors.join(', ')})`,
      backgroundClip: 'text',
      WebkitTextFillColor: 'transparent',
    }}
  >
    {children}
  </div>
);
