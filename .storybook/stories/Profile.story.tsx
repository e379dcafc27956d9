import type { StoryKind } from '@/debug/catalogue/stories';
import { ChangePasswordScreen } from '@/features/Settings/password/ChangePasswordScreen';

export default { title: 'Profile' } satisfies StoryKind;

/** The real screen: it changes the password of whoever is logged in. */
export const ChangePasswordScreenStory = { title: 'Profile/ChangePassword', render: () => <ChangePasswordScreen /> };
