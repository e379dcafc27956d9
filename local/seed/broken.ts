/** Fields that fail as if the service behind them were down, such as "ProviderOrganization.publicProfile". */
const broken: string[] = [];

export const seed = () => ({ broken });
