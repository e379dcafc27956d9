/** Stands in for every SDK: whatever is read, called or extended is this again. */
const anything = new Proxy(function () {}, {
  get: (target, name) => (name === 'prototype' ? target.prototype : anything),
  apply: () => anything,
});

module.exports = anything;
