import { useEffect, useEffectEvent } from 'react';

type Present<Value> = Exclude<Value, undefined | null | false | '' | 0>;

/** Acts when a value appears or turns true, and again for each new one; not at each drawing. */
export function useWhen<Value>(value: Value, act: (value: Present<Value>) => unknown) {
  const actOn = useEffectEvent(act);
  useEffect(() => {
    if (value) actOn(value as Present<Value>);
  }, [value]);
}
