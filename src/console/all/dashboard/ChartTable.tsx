/*
 * Repeats a chart's figures as a table for screen readers, one row per day and one column per
 * series.
 */
import type { ChartData } from "./chart-data";

/**
 * `values[1][3]` is the fourth day of the second series; a figure that is missing reads as 0.
 */
export const ChartTable = ({ title, columns, series, values, format, unit }: ChartData) => (
  <table className="sr-only">
    <caption>{title}</caption>
    <thead>
      <tr>
        <th scope="col">Day</th>
        {series.map(({ key, label }) => (
          <th key={key} scope="col">
            {label} ({unit})
          </th>
        ))}
      </tr>
    </thead>
    <tbody>
      {columns.map(({ key, label }, at) => (
        <tr key={key}>
          <th scope="row">{label}</th>
          {series.map((row, index) => (
            <td key={row.key}>{format(values[index]?.[at] ?? 0)}</td>
          ))}
        </tr>
      ))}
    </tbody>
  </table>
);
