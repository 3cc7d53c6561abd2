/** Room for what many keep here. When it is full, whoever takes up most has to leave. */
export class MemoryBudget<Guest> {
  private readonly taken = new Map<Guest, number>();
  private total = 0;
  private readonly size: number;
  private readonly sendAway: (guest: Guest) => void;

  constructor(size: number, sendAway: (guest: Guest) => void) {
    this.size = size;
    this.sendAway = sendAway;
  }

  /** Says how much a guest takes up now; 0 for one that has left. */
  set(guest: Guest, amount: number): void {
    this.total += amount - (this.taken.get(guest) ?? 0);
    if (amount > 0) this.taken.set(guest, amount);
    else this.taken.delete(guest);
    while (this.total > this.size) {
      const [[largest]] = [...this.taken].sort(([, a], [, b]) => b - a) as [[Guest, number]];
      this.set(largest, 0);
      this.sendAway(largest);
    }
  }
}
