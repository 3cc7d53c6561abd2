import { clientAddress } from "./client-address";

/** Says that somebody's turn is over. */
export type ReleaseSlot = () => void;

/**
 * Lets visitors' machines do their work by turns, so that one with a thousand requests holds up its
 * own alone.
 */
export class FairQueue {
  /** The machine whose turn is next stands first. */
  private readonly waiting = new Map<string, ((end: ReleaseSlot) => void)[]>();
  private free: number;

  /** So many may work at once. */
  constructor(atOnce = 1) {
    this.free = atOnce;
  }

  take(machine = clientAddress()): Promise<ReleaseSlot> {
    return new Promise((begin) => {
      this.waiting.set(machine, [...(this.waiting.get(machine) ?? []), begin]);
      this.next();
    });
  }

  /** How many wait who come from this machine. */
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
 * Waits until the processor is this machine's. The turn lasts until the work first waits for
 * something; before the next one, everybody's finished answers go out.
 */
export async function waitForCpu(machine?: string): Promise<void> {
  setImmediate(await processor.take(machine));
}
