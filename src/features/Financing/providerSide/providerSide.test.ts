import { APPROVED_APPLICATION, MOCK_CHERRY_APPLICATIONS_RESPONSE } from '../mocks';
import { adaptEnrollment, adaptProviderOrganization } from './enrollmentAdapters';
import { maskSensitiveString } from './maskSensitiveString';
import {
  adaptApplication,
  adaptApplicationFinancingResponse,
  adaptCherryFinancingRequestPoll,
} from './paymentRequestAdapters';

const { pending, approved, completed, ...application } =
  MOCK_CHERRY_APPLICATIONS_RESPONSE.patient.financing.applications.nodes[0]!;

it.each([
  [{ pending, completed }, 'request-completed'],
  [{ pending, completed, approvalRequest: approved }, 'request-approved'],
  [{ pending, completed: { edges: [{ node: { id: 'without-status' } }] } }, undefined],
])('a poll reports the request that counts most (%#)', (answer, id) => {
  expect(adaptCherryFinancingRequestPoll(answer)?.paymentApprovalId).toBe(id);
});

it('a practice sees Cherry’s applications only, with their expiry as it was sent', () => {
  expect(adaptApplication({ __typename: 'PatientFinancingApplication' })).toBeNull();
  expect(adaptApplication({ ...application, pending })).toMatchObject({
    expiresAt: APPROVED_APPLICATION.expiresAt.format,
    pending: [{ requestedAmountInCents: 60_000 }],
    completed: [],
  });
});

it('an edge without a request is dropped', () => {
  const latestApplication = { paymentApprovalRequests: { edges: [{ node: null }, ...approved.edges] } };
  expect(adaptApplicationFinancingResponse({ latestApplication }).application?.paymentApprovalRequests).toMatchObject([
    { id: 'request-approved' },
  ]);
});

it('a practice has financing only through an enrolment, and a vendor only at Cherry', () => {
  const at = (vendorKey: string) => ({ enrollment: { vendor: { vendorKey }, details: { status: 'ENROLLED' } } });
  expect(adaptEnrollment(at('OTHER')).financingVendors).toEqual([]);
  expect(adaptEnrollment(at('CHERRY')).financingVendors).toMatchObject([{ financingEnrollmentStatus: 'ENROLLED' }]);
  expect(adaptProviderOrganization({ id: '1', accountName: null, patientFinancingProfile: {} })).toEqual({
    providerOrganization: { id: '1' },
  });
});

it.each([
  ['2125550199', undefined, '****0199'],
  ['21', undefined, '****21'],
  ['2125550199', 0, '****'],
  ['', undefined, ''],
])('%p with %p visible is masked as %p', (value, visible, masked) => {
  expect(maskSensitiveString(value, visible)).toBe(masked);
});
