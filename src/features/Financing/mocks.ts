// Answers of the API for tests and stories.

import { CHERRY_APPLICATION_TYPE, type ApplicationNode, type RequestNode } from './records';
import type { PaymentRequestStatus } from './vocabularies';

const request = (status: PaymentRequestStatus, requestedAmountInCents: number): RequestNode => ({
  id: `request-${status.toLowerCase()}`,
  createdAt: { format: 'May 02, 2024' },
  providerOrganization: { id: 'organization-1' },
  requestedAmountInCents,
  status,
  patientTransaction: { id: `transaction-${status.toLowerCase()}` },
});

const connection = (...nodes: RequestNode[]) => ({
  offsetPageInfo: { limit: 10, offset: 0, nextOffset: 10, previousOffset: 0, totalResults: nodes.length },
  edges: nodes.map((node) => ({ node })),
});

export const APPROVED_APPLICATION = {
  __typename: CHERRY_APPLICATION_TYPE,
  id: 'application-approved',
  availableBalanceInCents: 850_000,
  borrowerStatus: 'ACTIVE',
  status: 'APPROVED',
  createdAt: { format: 'Apr 26, 2024' },
  expiresAt: { format: '2024-06-25T12:00:00.000Z' },
  paymentApprovalRequests: connection(request('APPROVED', 500_000)),
} satisfies ApplicationNode;

export const FROZEN_APPLICATION = {
  ...APPROVED_APPLICATION,
  id: 'application-frozen',
  availableBalanceInCents: 0,
  status: 'FROZEN',
  expiresAt: null,
  paymentApprovalRequests: connection(),
} satisfies ApplicationNode;

export const EXPIRED_APPLICATION = {
  ...APPROVED_APPLICATION,
  id: 'application-expired',
  status: 'EXPIRED',
  paymentApprovalRequests: connection(request('COMPLETED', 500_000), request('CANCELLED', 250_000)),
} satisfies ApplicationNode;

export const PATIENT_FINANCING_APPLICATIONS = [APPROVED_APPLICATION, FROZEN_APPLICATION];

const patient = <Node>(nodes: Node[]) => ({
  id: 'patient-1',
  profile: { firstName: 'Robin', lastName: 'Hale', phoneNumber: '2125550199' },
  financing: { applications: { nodes } },
});

const finishedQuery = (nodes: ApplicationNode[]) => ({
  loading: false,
  stale: false,
  data: { viewer: { id: 'member-1', patient: patient(nodes) } },
});

export const MOCK_CHERRY_APPLICATION_FINANCING_RESPONSE = finishedQuery(PATIENT_FINANCING_APPLICATIONS);

export const MOCK_FINANCING_APPLICATION_RESPONSE = finishedQuery([
  { __typename: 'PatientFinancingApplication', id: 'application-elsewhere' },
  APPROVED_APPLICATION,
]);

export const MOCK_CHERRY_APPLICATIONS_RESPONSE = {
  patient: patient([
    {
      ...APPROVED_APPLICATION,
      pending: connection(request('PENDING_APPROVAL', 60_000)),
      approved: connection(request('APPROVED', 500_000)),
      completed: connection(request('COMPLETED', 120_000)),
    },
  ]),
};

export const MOCK_CHERRY_IFRAME_URL_RESPONSE = {
  cherryFinancingApplicationInitiate: {
    __typename: 'CherryFinancingApplicationInitiateSuccess',
    applicationUrl: 'https://apply.cherry.example/application-1',
  },
};
