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

  take(machine = clientAddress()): Promise<ReleaseSlot> {
    return new Promise((begin) => {
      this.waiting.set(machine, [...(this.waiting.get(machine) ?? []), begin]);
      this.next();
    });
  }

  /** Number of waiting requests from this client. */
  lengthFor(machine: string): number {
    return this.waiting.get(machine)?.length ?? 0;
  }

  private next(): void {
    const [first] = this.waiting;
    if (!first || this.free === 0) return;
    const [machine, [begin, ...others]] = first;
    this.waiting.delete(machine);
    if (others.length > 0) this.waiting.set(machine, others);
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
export async function waitForCpu(machine?: string): Promise<void> {
  setImmediate(await processor.take(machine));
}
