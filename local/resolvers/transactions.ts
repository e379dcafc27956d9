import { toApiPractice } from '../directory/records';
import type { State } from '../seed';
import { shareOf } from '../seed/cast';
import { treatmentAreas } from '../seed/directory/catalogue';
import { rowOf } from '../seed/rows';
import type { Migration, PointActivity, Transaction, TransactionLine } from '../seed/transactions';
import { loggedIn, type Context, type Resolvers } from './types';

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

const newestFirst = <Row extends { date: string }>(rows: Row[]) =>
  [...rows].sort((a, b) => Date.parse(b.date) - Date.parse(a.date));

const transactionsOf = ({ state, member }: Context) => shareOf(state.transactions, loggedIn(member), []);

const pointTotal = ({ lines }: Transaction) => sum(lines.map(({ points }) => points));
const withheld = ({ capped }: TransactionLine) => (capped ? capped.quantity * capped.pointsEach : 0);
const withheldByProgramme = (line: TransactionLine) => (line.capped?.by === 'programme' ? withheld(line) : 0);

const DAILY = { number: 1, unit: 'DAY', expression: 'daily' };
const ANNUAL = { number: 1, unit: 'ANNUAL', expression: 'annual' };

function toEdge(line: TransactionLine, { lines }: Transaction, { products }: State) {
  const { points, award, capped, areas = [] } = line;
  const product = rowOf(products, line.productId);

  return {
    node: product,
    points,
    awards: { point: award ? [{ name: award, products: [product] }] : [] },
    warnings: capped && {
      pointsCap: [
        {
          duration: capped.by === 'daily' ? DAILY : ANNUAL,
          product,
          points: capped.pointsEach,
          quantity: capped.quantity,
          totalPoints: withheld(line),
          totalPointsWithheldByUniversalPointsCapPerProduct: withheldByProgramme(line),
        },
      ],
      totalPointsWithheldByUniversalPointsCapPerTransaction: sum(lines.map(withheldByProgramme)),
    },
    treatmentAreasConnection: { nodes: areas.map((id) => ({ id, name: treatmentAreas[id] })) },
  };
}

function summaryOf(transaction: Transaction, { practices }: State) {
  const { address1, address2, city } = rowOf(practices, transaction.practiceId).address;
  const savings = sum(transaction.discounts.map(({ dollars }) => dollars));
  return [
    { name: 'Points Earned', value: String(pointTotal(transaction)) },
    ...(savings ? [{ name: 'Savings Applied', value: `$${savings}` }] : []),
    { name: 'Location', value: [address1, address2, city].filter(Boolean).join(', ') },
    { name: 'Transaction ID', value: transaction.id },
  ];
}

function withoutSamples(transaction: Transaction, { products }: State) {
  const lines = transaction.lines.filter(({ productId }) => !rowOf(products, productId).sampleForId);
  return lines.length > 0 ? [{ ...transaction, lines }] : [];
}

export const resolvers: Resolvers = {
  Patient: {
    activitiesConnection(_, { first, includeSamples }, context) {
      const { state, member } = context;
      const visits = transactionsOf(context).flatMap((visit) =>
        includeSamples === false ? withoutSamples(visit, state) : visit,
      );
      const all = newestFirst([
        ...visits.map((visit) => ({ __typename: 'PatientTransaction', ...visit })),
        ...shareOf(state.migrations, loggedIn(member), []).map((row) => ({
          __typename: 'LegacyMigrationActivity',
          ...row,
        })),
      ]);
      const activities = all.slice(0, first ?? undefined);
      return { activities, count: activities.length, totalCount: all.length };
    },
    pointActivities(_, { limit }, { state, member }) {
      const all = newestFirst(shareOf(state.pointActivities, loggedIn(member), []));
      return {
        edges: all.slice(0, limit ?? undefined).map((node) => ({ node })),
        offsetPageInfo: { limit, totalResults: all.length },
      };
    },
  },
  ConsumerPointActivity: {
    updatedAt: ({ date }: PointActivity) => date,
    promotion: ({ promotionId }: PointActivity, _, { state }) => promotionId && rowOf(state.promotions, promotionId),
    transaction: ({ transactionId }: PointActivity, _, context) =>
      transactionsOf(context).find(({ id }) => id === transactionId),
  },
  PatientTransaction: {
    pointTotal,
    transactionDate: ({ date }: Transaction) => date,
    practice: ({ practiceId }: Transaction, _, { state }) => toApiPractice(rowOf(state.practices, practiceId)),
    productsConnection: (transaction: Transaction, _, { state }) => ({
      edges: transaction.lines.map((line) => toEdge(line, transaction, state)),
    }),
    discountsConnection: ({ discounts }: Transaction) => ({
      displayLineItems: discounts.map(({ name, dollars }) => ({ name, value: `$${dollars}` })),
    }),
    summaryConnection: (transaction: Transaction, _, { state }) => ({
      displayLineItems: summaryOf(transaction, state),
    }),
    financingLineItem({ id, date, financedCents }: Transaction) {
      if (financedCents === null) return null;
      const financingRequest = {
        id: `payment-${id}`,
        requestedAmountInCents: financedCents,
        status: 'APPROVED',
        createdAt: date,
      };
      return { id: `financing-${id}`, transactionFinancingRequest: { financingRequest } };
    },
  },
  LegacyMigrationActivity: {
    createdAt: ({ date }: Migration) => date,
    migrationDetails: ({ legacyPoints }: Migration) => ({ legacyPoints, hasLegacyOffer: false }),
  },
};
