import { visitorMachine } from "./visitor-machine";

/** Says that somebody's turn is over. */
export type EndTurn = () => void;

/**
 * Lets visitors' machines do their work by turns, so that one with a thousand requests holds up its
 * own alone.
 */
export class Turns {
  /** The machine whose turn is next stands first. */
  private readonly waiting = new Map<string, ((end: EndTurn) => void)[]>();
  private free: number;

  /** So many may work at once. */
  constructor(atOnce = 1) {
    this.free = atOnce;
  }

  take(machine = visitorMachine()): Promise<EndTurn> {
    return new Promise((begin) => {
      const others = this.waiting.get(machine);
      if (others) others.push(begin);
      else this.waiting.set(machine, [begin]);
      this.next();
    });
  }

  /** How many of the machine's wait for their turn. */
  lengthFor(machine = visitorMachine()): number {
    return this.waiting.get(machine)?.length ?? 0;
  }

  private next(): void {
    const [first] = this.waiting;
    if (!first || this.free === 0) return;
    const [machine, line] = first;
    const begin = line.shift();
    this.waiting.delete(machine);
    if (line.length > 0) this.waiting.set(machine, line);
    this.free -= 1;
    begin?.(() => {
      this.free += 1;
      this.next();
    });
  }
}

const processor = new Turns();

/**
 * Waits until the processor is this machine's. The turn lasts until the work first waits for
 * something; before the next one, everybody's finished answers go out.
 */
export async function takeTurn(machine?: string): Promise<void> {
  setImmediate(await processor.take(machine));
}
