type ConsultationRequest = Record<'profileSlug' | 'firstName' | 'lastName' | 'emailAddress' | 'phoneNumber', string>;

const consultationRequests: ConsultationRequest[] = [];

export const seed = () => ({ consultationRequests });
