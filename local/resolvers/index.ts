import { account } from './account';
import { checkIns } from './checkIn';
import { consents } from './consents';
import { dates } from './dates';
import { deviceLocation } from './deviceLocation';
import { profile } from './profile';
import { promotions } from './promotions';
import type { Resolvers } from './types';

/** One file a feature. Several may answer fields of one type, but no field twice. */
const FEATURES: Resolvers[] = [account, dates, profile, deviceLocation, promotions, checkIns, consents];

export const resolvers: Resolvers = {};
for (const feature of FEATURES) {
  for (const [type, fields] of Object.entries(feature)) {
    const twice = Object.keys(fields).find((field) => field in (resolvers[type] ?? {}));
    if (twice) throw new Error(`Two resolvers answer ${type}.${twice}`);
    resolvers[type] = { ...resolvers[type], ...fields };
  }
}
