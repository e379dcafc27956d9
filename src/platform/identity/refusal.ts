/** The provider has looked at a login and said no. Every other failure says nothing about what the member typed. */
export class LoginRefusal extends Error {}

/** The phone finds no login. An iPhone that can't read its own for a moment says the same. */
export class MissingLogin extends Error {}

/** With any other status the provider is in trouble, or too busy, and has refused nothing. */
export const isRefusingStatus = (status: number) => [400, 401, 403].includes(status);
