/** The system's own name of a permission, and whether the member has given it. */
export type PermissionRecord = { title: string; value: string };

/** For the developer page: camera, precise and approximate location, notifications. */
export type CheckAllPermissions = () => Promise<PermissionRecord[]>;
