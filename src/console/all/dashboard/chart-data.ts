type ChartColumn = { key: string; label: string; short: string };
type ChartSeries = { key: string; label: string; color: string };

export type ChartData = {
  title: string;
  columns: readonly ChartColumn[];
  series: readonly ChartSeries[];
  /** One list per series, with a value for each column. */
  values: readonly (readonly number[])[];
  format: (value: number) => string;
  unit: string;
};
