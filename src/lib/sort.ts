/** Sorts entries that fulfil the condition first; all others keep their order. */
export const firstThose =
  <Entry>(isFirst: (entry: Entry) => boolean) =>
  (a: Entry, b: Entry): number =>
    Number(isFirst(b)) - Number(isFirst(a));
