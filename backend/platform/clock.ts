/**
 * Returns strictly increasing times, even within a millisecond or after the machine's clock is
 * set back.
 */
export class Clock {
  private microseconds = 0;

  /** ISO text in UTC with nine decimals, as the SDK sends times back. */
  next(): string {
    this.microseconds = Math.max(Date.now() * 1000, this.microseconds + 1);
    const milliseconds = new Date(Math.floor(this.microseconds / 1000)).toISOString().slice(0, -1);
    return `${milliseconds}${String(this.microseconds % 1000).padStart(3, "0")}000Z`;
  }

  /** Continues after the last time of an earlier run. */
  resumeAfter(time: string): void {
    const given = Date.parse(time) * 1000 + Number(time.slice(23, 26));
    this.microseconds = Math.max(this.microseconds, given);
  }
}
