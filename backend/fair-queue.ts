import { clientAddress } from "./client-address";

/** Ends a turn. */
export type ReleaseSlot = () => void;

/** Gives clients turns, so that a client with a thousand requests delays only itself. */
export class FairQueue {
  /** In the order of their next turns. */
  private readonly waiting = new Map<string, ((end: ReleaseSlot) => void)[]>();
  private free: number;

  /** `atOnce` is the number of turns that may run at the same time. */
  constructor(atOnce = 1) {
    this.free = atOnce;
  }

  take(client = clientAddress()): Promise<ReleaseSlot> {
    return new Promise((begin) => {
      this.waiting.set(client, [...(this.waiting.get(client) ?? []), begin]);
      this.next();
    });
  }

  /** Number of waiting requests from this client. */
  lengthFor(client: string): number {
    return this.waiting.get(client)?.length ?? 0;
  }

  private next(): void {
    const [first] = this.waiting;
    if (!first || this.free === 0) return;
    const [client, [begin, ...others]] = first;
    this.waiting.delete(client);
    if (others.length > 0) this.waiting.set(client, others);
    this.free -= 1;
    begin?.(() => {
      this.free += 1;
      this.next();
    });
  }
}

const processor = new FairQueue();

/**
 * Waits for this client's turn on the processor. The turn ends when the work first awaits
 * something; finished answers are sent before the next turn starts.
 */
export async function waitForCpu(client?: string): Promise<void> {
  setImmediate(await processor.take(client));
}
