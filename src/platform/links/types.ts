/** The service behind links that open the app, also through an installation. */
export type Links = {
  /** What the service knows of the link that last led to the app. */
  readLatestParams(): Promise<Record<string, unknown>>;
  /** Whom the opened links are counted for; nobody without an id. */
  setIdentity(id?: string): void;
};
