import { InMemoryCache, type FieldPolicy, type StoreObject, type TypePolicies } from '@apollo/client';

import embeddedTypes from '../../../schema/embeddedTypes.json';
import { possibleTypes } from './possibleTypes';

const isEmpty = (value: unknown) => value === null || value === undefined || value === '';
const isRecord = (value: unknown): value is StoreObject => typeof value === 'object' && value !== null;

/** A value that the API leaves out for a moment must not vanish from the screen. */
const keepUnlessGiven: FieldPolicy = {
  merge(existing, incoming, { mergeObjects }) {
    if (isEmpty(incoming)) return existing;
    return isRecord(existing) && isRecord(incoming) ? mergeObjects(existing, incoming) : incoming;
  },
};

/**
 * The cache keeps an object without an id inside the object that holds it. Queries that select
 * different fields of one would replace it for each other and refetch without end, so it is merged.
 */
const mergedTypes = [...embeddedTypes, 'CMSLegalContent'];

const typePolicies: TypePolicies = {
  ...Object.fromEntries(mergedTypes.map((type) => [type, { merge: true }])),
  Query: { fields: { importantSafetyInformation: { merge: true } } },
  ConsumerProfile: { fields: { referAFriendProfile: { merge: true } } },
  ImportantSafetyInformation: {
    fields: { templatesCollection: { merge: true }, shortBrandNameCollection: { merge: true } },
  },
  BrandISI: {
    fields: {
      consumerContent: { merge: true },
      prescribingInformation: { merge: true },
      content: { merge: true },
    },
  },
  LoyaltyPoints: { merge: true, fields: { tierMemberSince: keepUnlessGiven } },
  DateTime: { merge: true, fields: { format: keepUnlessGiven } },
};

export const createCache = () => new InMemoryCache({ possibleTypes, typePolicies });
