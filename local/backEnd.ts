import type { ServiceName } from './http';
import { freshSeed, type State } from './seed';
import { Steering } from './steering';

export type LogEntry = {
  seq: number;
  at: string;
  service: ServiceName;
  name: string;
  request: { method: string; path: string; headers: unknown; body: unknown };
  /** Null while the call is being answered. */
  answer: { status: number; body?: unknown } | { dropped: true } | null;
};

/** Everything that one running back end remembers. */
export class BackEnd {
  state: State = freshSeed();
  log: LogEntry[] = [];
  steering = new Steering();
  private lastSeq = 0;

  record(entry: Omit<LogEntry, 'seq' | 'at' | 'answer'>): LogEntry {
    const logged: LogEntry = { seq: ++this.lastSeq, at: new Date().toISOString(), ...entry, answer: null };
    this.log.push(logged);
    return logged;
  }

  reset() {
    this.state = freshSeed();
    this.log = [];
    this.lastSeq = 0;
    this.steering.clear();
  }
}
