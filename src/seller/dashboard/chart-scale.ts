/** A round number at which a chart that reaches `highest` may end. */
export function niceChartMax(highest: number): number {
  if (highest <= 0) return 1_000;
  const power = 10 ** Math.floor(Math.log10(highest));
  const steps = [1, 2, 2.5, 5, 10];
  return power * (steps.find((step) => step * power >= highest) ?? 10);
}
