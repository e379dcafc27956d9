/** The provider has looked at a login and said no. Every other failure says nothing about what the member typed. */
export class LoginRefusal extends Error {}

/** With any other status the provider is in trouble, or too busy, and has refused nothing. */
export const isRefusingStatus = (status: number) => [400, 401, 403].includes(status);
