import { CloseIcon } from '@/assets/icons/CloseIcon';
import { IconCircleButton, type IconCircleButtonProps } from '@/components/buttons/IconCircleButton';
import { goBack } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

type CloseButtonProps = Omit<IconCircleButtonProps, 'icon'> & Partial<Pick<IconCircleButtonProps, 'icon'>>;

/** The cross in the header of a modal screen. Tray headers have a close button of their own. */
export function CloseButton({ onPress, ...button }: CloseButtonProps) {
  return (
    <IconCircleButton
      icon={CloseIcon}
      testID={testIDs.buttons.headerClose}
      accessibilityLabel="Close"
      {...button}
      onPress={onPress ?? (() => goBack())}
    />
  );
}
