import { useNavigation } from '@react-navigation/native';

import { navigate } from '@/services/navigation/navigation';

/** Gives a `navigate` for late answers: whoever has left this page meanwhile is not carried off by them. */
export function useNavigateFromHere(): typeof navigate {
  const navigation = useNavigation();
  return (...destination) => {
    if (navigation.isFocused()) navigate(...destination);
  };
}
