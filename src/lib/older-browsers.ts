/**
 * Importing this module adds built-in members that the browser lacks, so it must be evaluated
 * before code that uses them.
 */
export {};

/** Adds a missing method to a browser's built-in object. */
function lend(owner: object, name: string, lent: PropertyDescriptor): void {
  // `in` also finds inherited members. The new one isn't enumerable, so a `for...in` loop over an
  // array doesn't meet `toSorted`.
  if (!(name in owner)) Object.defineProperty(owner, name, { ...lent, configurable: true });
}

// The oldest supported browsers are Chrome 100 and Safari 15.4.
lend(URLSearchParams.prototype, "size", {
  get(this: URLSearchParams) {
    return [...this].length;
  },
});
lend(URL, "canParse", {
  value(address: string, base?: string) {
    try {
      return Boolean(new URL(address, base));
    } catch {
      return false;
    }
  },
});
lend(Array.prototype, "toSorted", {
  value<T>(this: T[], compare?: (a: T, b: T) => number) {
    return [...this].sort(compare);
  },
});
lend(Array.prototype, "toReversed", {
  value<T>(this: T[]) {
    return [...this].reverse();
  },
});
lend(AbortSignal, "timeout", {
  value(ms: number) {
    const controller = new AbortController();
    // The reason's name tells a timeout from a plain `abort()`, which gives an `AbortError`.
    setTimeout(() => controller.abort(new DOMException("Timed out", "TimeoutError")), ms);
    return controller.signal;
  },
});
