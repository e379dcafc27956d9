import { useNavigation } from '@react-navigation/native';

import { useToast } from '@/components/toast/ToastProvider';
import { formErrorMessage } from '@/shared/forms/errors';

/** Gives what passes a form's failure on to the form, and tells of it in a toast where she has left that. */
export function useFailureElsewhere() {
  const navigation = useNavigation();
  const { showToast } = useToast();

  return (error: unknown): never => {
    if (!navigation.isFocused()) showToast({ text: formErrorMessage(error), variant: 'warning' });
    throw error;
  };
}
