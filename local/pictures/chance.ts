import { hashOf } from './svg';

/** A number from 0 to below 1 that is always the same for the same key. */
export const chance = (key: string) => parseInt(hashOf(key).slice(0, 8), 16) / 2 ** 32;

export const between = (key: string, from: number, to: number) => from + chance(key) * (to - from);

export const pick = <Choice>(key: string, choices: readonly Choice[]) =>
  choices[Math.floor(chance(key) * choices.length)]!;
