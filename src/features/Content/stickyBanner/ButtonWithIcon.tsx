import { ContainedButton, type ContainedButtonProps } from '@/components/buttons/ContainedButton';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { renderCtaIcon } from '@/features/Content/blocks/renderCtaIcon';
import { useLinking } from '@/services/linking/LinkingContext';
import { testIDs } from '@/shared/testIDs';

type ButtonWithIconProps = {
  copy?: string;
  icon?: string;
  url?: string;
  /** Called before the link opens. */
  onPress?: () => void;
} & Omit<ContainedButtonProps, 'icon' | 'onPress'>;

export default function ButtonWithIcon({ copy, icon, url = '', onPress, ...button }: ButtonWithIconProps) {
  const { openURL } = useLinking();
  const color = useElements().theme.Color.Text.Neutral.Inverted;

  return (
    <ContainedButton
      title={copy}
      icon={renderCtaIcon(icon, color)}
      onPress={() => {
        onPress?.();
        openURL(url);
      }}
      testID={testIDs.components.ctaBannerButton}
      {...button}
    />
  );
}
