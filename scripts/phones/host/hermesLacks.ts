/**
 * What V8 has and Hermes lacks, by Hermes' own table of names (`include/hermes/VM/PredefinedStrings.def`): all that is
 * newer than `Array.prototype.findLast`, `Object.hasOwn` and `String.prototype.at`.
 */
export const removeWhatHermesLacks = `
  const remove = (object, ...names) => { for (const name of names) delete object[name]; };
  remove(Array, 'fromAsync');
  for (const { prototype } of [Array, Object.getPrototypeOf(Int8Array)])
    remove(prototype, 'toSorted', 'toReversed', 'toSpliced', 'with');
  remove(Object, 'groupBy');
  remove(Map, 'groupBy');
  remove(Promise, 'withResolvers', 'try');
  remove(Set.prototype, 'union', 'intersection', 'difference', 'symmetricDifference', 'isSubsetOf', 'isSupersetOf', 'isDisjointFrom');
  remove(String.prototype, 'isWellFormed', 'toWellFormed');
  remove(ArrayBuffer.prototype, 'resize', 'transfer', 'transferToFixedLength');
  remove(RegExp, 'escape');
  remove(Math, 'f16round', 'sumPrecise');
  remove(Error, 'isError');
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  remove(iterator, ...Object.getOwnPropertyNames(iterator).filter((name) => name !== 'constructor'));
  remove(globalThis, 'Iterator', 'FinalizationRegistry', 'SharedArrayBuffer', 'Atomics', 'AsyncDisposableStack', 'DisposableStack', 'SuppressedError', 'Float16Array', 'WebAssembly');
  remove(Intl, 'PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'DurationFormat', 'Locale', 'supportedValuesOf');
  for (const { prototype } of [Intl.NumberFormat, Intl.DateTimeFormat]) remove(prototype, 'formatRange', 'formatRangeToParts');
`;
