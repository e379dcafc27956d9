import { randomUUID } from 'expo-crypto';

/** A new random UUID, on every target. */
export const createRandomId = () => randomUUID();
