/** Limits the memory that many users share. When it is full, the largest user is evicted. */
export class MemoryBudget<User> {
  private readonly sizes = new Map<User, number>();
  private total = 0;
  private readonly limit: number;
  private readonly evict: (user: User) => void;

  constructor(limit: number, evict: (user: User) => void) {
    this.limit = limit;
    this.evict = evict;
  }

  /** Updates a user's size; 0 removes the user. */
  set(user: User, size: number): void {
    this.total += size - (this.sizes.get(user) ?? 0);
    if (size > 0) this.sizes.set(user, size);
    else this.sizes.delete(user);
    while (this.total > this.limit) {
      const [[largest]] = [...this.sizes].sort(([, a], [, b]) => b - a) as [[User, number]];
      this.set(largest, 0);
      this.evict(largest);
    }
  }
}
