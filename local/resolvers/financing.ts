import type { Member, State } from '../seed';
import { endOfDayIn, now } from '../seed/dates';
import { DAYS_VALID, type Financing } from '../seed/financing';
import { cherryPageAddress } from '../services/cherryPages';
import { patientIdOf } from './profile';
import { loggedIn, type Resolvers } from './types';

/** The yearly rate in percent, by the plan's length in months. */
const RATES = { 3: 0, 6: 0, 12: 18.99, 18: 18.99, 24: 18.99 };

/** The down payment is one more monthly payment, due at once. */
function estimate(priceInCents: number, termInMonths: number, apr: number) {
  const rate = apr / 100 / 12;
  const worthOfAllPayments = 1 + (rate ? (1 - (1 + rate) ** -termInMonths) / rate : termInMonths);
  const payment = Math.round(priceInCents / worthOfAllPayments);
  const totalCostInCents = rate ? payment * (termInMonths + 1) : priceInCents;
  return {
    termInMonths,
    apr,
    downPaymentInCents: payment,
    monthlyPaymentInCents: payment,
    totalCostInCents,
    totalFinanceChargeInCents: totalCostInCents - priceInCents,
  };
}

function applicationOf(state: State, { id }: Member) {
  const record = state.financing[id];
  return record && { __typename: 'PatientFinancingCherryApplication', id: `cherry-application-${id}`, ...record };
}

const refusal = (mutation: string, message: string) => ({
  __typename: `CherryFinancingApplication${mutation}Failure`,
  error: { code: 'INVALID_INPUT', message, friendlyMessage: 'We could not process your application.' },
});

export const resolvers: Resolvers = {
  Patient: {
    profile: (_, __, { member }) => member,
    financing: (_, __, { member, state }) => {
      const application = applicationOf(state, loggedIn(member));
      return { applications: { nodes: application ? [application] : [] } };
    },
  },
  PatientFinancingCherryApplication: {
    paymentApprovalRequests: ({ id, paymentApprovalRequests = [] }: Financing & { id: string }) => ({
      edges: paymentApprovalRequests.map((request, index) => ({
        node: { id: `${id}-request-${index + 1}`, ...request },
      })),
    }),
  },
  Query: {
    cherryPatientPaymentPlanEstimateSearch: (_, { filter }) => ({
      nodes: Object.entries(RATES).map(([months, apr]) => estimate(filter.purchaseAmountInCents, Number(months), apr)),
    }),
  },
  Mutation: {
    cherryFinancingApplicationInitiate: (_, { input }, { state, headers, ...context }) => {
      const member = loggedIn(context.member);
      if (input.patientId !== patientIdOf(member)) return refusal('Initiate', `No patient "${input.patientId}"`);

      const { status } = (state.financing[member.id] ??= {
        status: 'PENDING',
        borrowerStatus: 'PENDING',
        availableBalanceInCents: 0,
        createdAt: now(),
      });
      return status === 'PENDING' || status === 'FROZEN'
        ? {
            __typename: 'CherryFinancingApplicationInitiateSuccess',
            applicationUrl: cherryPageAddress('apply', member, headers),
          }
        : {
            __typename: 'CherryFinancingApplicationInitiateSuccessWithExisting',
            application: applicationOf(state, member),
          };
    },

    cherryFinancingApplicationComplete: (_, { input: { patientId, ...attribution } }, { state, ...context }) => {
      const member = loggedIn(context.member);
      const record = state.financing[member.id];
      if (!record || patientId !== patientIdOf(member)) return refusal('Complete', `No application of "${patientId}"`);

      record.attribution = attribution;
      return { __typename: 'CherryFinancingApplicationCompleteSuccess', application: applicationOf(state, member) };
    },

    cherryFinancingApplicationRefresh: (_, { input }, { state, headers, ...context }) => {
      const member = loggedIn(context.member);
      const record = state.financing[member.id];
      if (record?.status !== 'EXPIRED' || input.applicationId !== applicationOf(state, member)?.id) {
        return refusal('Refresh', `No expired application "${input.applicationId}"`);
      }
      if (record.refreshNeeds) {
        const page = record.refreshNeeds === 'PATIENT_CREATE' ? 'apply' : 'refresh';
        return {
          __typename: 'CherryFinancingApplicationRefreshAdditionalInformation',
          applicationUrl: cherryPageAddress(page, member, headers),
          urlSource: record.refreshNeeds,
        };
      }

      record.status = 'APPROVED';
      record.borrowerStatus = 'ACTIVE';
      record.expiresAt = endOfDayIn(DAYS_VALID);
      return { __typename: 'CherryFinancingApplicationRefreshSuccess', application: applicationOf(state, member) };
    },
  },
};
