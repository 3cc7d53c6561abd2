export type Measure = { name: string; value: number; limit: number; unit: string };

export const median = (values: number[]): number =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** Starts over at the end of the list. */
export const pick = <T>(list: readonly T[], index: number): T => list[index % list.length] as T;
