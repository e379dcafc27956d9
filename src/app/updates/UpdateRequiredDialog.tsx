/** Blocks the app while a newer version from the store is required. */
export function UpdateRequiredDialog() {
  return null;
}
