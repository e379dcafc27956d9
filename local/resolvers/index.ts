import { discover, joinByName } from '../discover';
import type { ResolverTable } from '../schema';

/** What the files here export as `resolvers`. Several may answer fields of one type, but no field twice. */
export const resolvers = joinByName(discover<ResolverTable>(__dirname, 'resolvers'));
