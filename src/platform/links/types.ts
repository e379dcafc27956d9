/** What the service knows of a link: texts, flags and lists under keys such as `~referring_link`. */
export type LinkParams = Record<string, unknown>;

export type LinkOpening = { params?: LinkParams; error?: string | null };

/** The service behind links that open the app, also through an installation. */
export type Links = {
  /**
   * To be called before the first subscription. Openings from before that are not reported.
   * `sessionTtl`: how long the service may take for one, in milliseconds. `origins`: those of its own links.
   */
  configure(settings: { sessionTtl: number; origins: string[] }): void;
  /** Sent along with the service's own requests. */
  setRequestMetadata(key: string, value: string): void;
  /** Reports each opening of the app, also one without a link; gives the way to stop. */
  subscribe(onOpenComplete: (opening: LinkOpening) => void): () => void;
  /** What the service knows of the link that last led to the app. */
  readLatestParams(): Promise<LinkParams>;
  /** Follows one of the service's own links from within the app; the subscription hears where it leads. */
  openURL(url: string): Promise<void>;
  /** Whom the opened links are counted for; nobody without an id. */
  setIdentity(id?: string): void;
};
