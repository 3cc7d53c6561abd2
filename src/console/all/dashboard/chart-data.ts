type ChartColumn = { key: string; label: string; short: string };
type ChartSeries = { key: string; label: string; color: string };

export type ChartData = {
  title: string;
  columns: readonly ChartColumn[];
  series: readonly ChartSeries[];
  /** For each series its figure of each column. */
  values: readonly (readonly number[])[];
  format: (value: number) => string;
  unit: string;
};
