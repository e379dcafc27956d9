export type NetworkState = {
  /** Null while the platform does not know yet. */
  isConnected: boolean | null;
  type: string;
};

export type Network = {
  /** Calls the listener with the present state and again at each change; gives the unsubscribe function. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
