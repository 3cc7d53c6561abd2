/** Limits the memory that many guests share. When it is full, the largest guest is removed. */
export class MemoryBudget<Guest> {
  private readonly taken = new Map<Guest, number>();
  private total = 0;
  private readonly size: number;
  private readonly sendAway: (guest: Guest) => void;

  constructor(size: number, sendAway: (guest: Guest) => void) {
    this.size = size;
    this.sendAway = sendAway;
  }

  /** Updates a guest's size; 0 removes the guest. */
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
