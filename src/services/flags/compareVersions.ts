function partsOf(version: string) {
  if (!/^\d+(\.\d+)*$/.test(version)) throw new Error(`"${version}" is no version number`);
  return version.split('.').map(Number);
}

/** Compares versions such as 8.10.0 part by part: positive when the first is the later one. */
export function compareVersions(first: string, second: string) {
  const [a, b] = [partsOf(first), partsOf(second)];
  for (let i = 0; i < Math.max(a.length, b.length); i++) {
    const difference = (a[i] ?? 0) - (b[i] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}
