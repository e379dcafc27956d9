export type FlagClient = {
  /** Resolves with the flags at hand; rejects when they have not come in time. */
  ready(): Promise<void>;
  /** The configurations are JSON texts. */
  getTreatmentsWithConfig(
    names: string[],
    attributes?: Record<string, string>,
  ): Record<string, { treatment: string; config: string | null }>;
};

export type FlagFactory = {
  /** Without a key the client of the factory's own visitor; one client for each key. */
  client(key?: string): FlagClient;
  manager(): FlagManager;
  destroy(): Promise<void>;
};

export type FlagManager = {
  /** The flags that the service holds. */
  names(): string[];
};

export type FlagServiceSettings = {
  sdk: string;
  events: string;
  clientKey: string;
  visitorId: string;
  /** In seconds. */
  readyTimeout: number;
  onImpression: (flag: string, treatment: string) => void;
};
