/** Stands in for every SDK. Each property and each call returns this same object, and classes can extend it. */
const anything = new Proxy(function () {}, {
  get: (target, name) => (name === 'prototype' ? target.prototype : anything),
  apply: () => anything,
});

module.exports = anything;
