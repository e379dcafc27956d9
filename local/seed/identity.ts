import { DEMO_MEMBER_ID } from './members';

/** What the identity provider remembers beside the members' passwords. Each token belongs to a member. */
export const identity = {
  /** Refreshed and new access tokens live this long. */
  accessTokenSeconds: 3600,
  refreshTokens: { 'local-demo-refresh-token': DEMO_MEMBER_ID } as Record<string, string>,
  /** These sign in once. */
  sessionTokens: {} as Record<string, string>,
};
