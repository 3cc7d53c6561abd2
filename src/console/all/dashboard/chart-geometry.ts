export const BAR_DEPTH = 24;
export const ROW_DEPTH = 46;

const MIN_TILT = 28;
const MAX_TILT = 78;

/** In degrees. */
type ChartView = { tilt: number; turn: number };

export const DEFAULT_CHART_VIEW: ChartView = { tilt: 58, turn: -32 };

export const between = (low: number, value: number, high: number): number =>
  Math.min(high, Math.max(low, value));

/** Limits the tilt, so that the chart is never seen exactly from above or from the side. */
export const rotateView = ({ tilt, turn }: ChartView, by: Partial<ChartView>): ChartView => ({
  tilt: between(MIN_TILT, tilt + (by.tilt ?? 0), MAX_TILT),
  turn: turn + (by.turn ?? 0),
});

function columnWidth(columns: number): number {
  if (columns > 20) return 20;
  return columns > 10 ? 34 : 46;
}

export type Stage = {
  width: number;
  depth: number;
  column: number;
  bar: number;
  /** Height of the highest bar. */
  top: number;
  /** The value of that bar. */
  highest: number;
};

/** In pixels, before scaling to the available space. */
export function chartStage(
  columns: number,
  values: readonly (readonly number[])[],
  height: number,
): Stage {
  const column = columnWidth(columns);
  return {
    width: Math.max(1, columns) * column,
    depth: values.length * ROW_DEPTH,
    column,
    bar: Math.round(column * 0.62),
    top: Math.round(height / 2),
    highest: values.flat().reduce((most, value) => Math.max(most, value), 1),
  };
}

export const barHeight = (value: number, { top, highest }: Stage): number =>
  value > 0 ? Math.max(4, (value / highest) * top) : 2;

/** "#RRGGBB", lighter for a positive amount, darker for a negative one. */
export function shadeColour(colour: string, amount: number): string {
  const channels = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  const shaded = channels.map((channel) => {
    const next = amount >= 0 ? channel + (255 - channel) * amount : channel * (1 + amount);
    return between(0, Math.round(next), 255).toString(16).padStart(2, "0");
  });
  return `#${shaded.join("")}`;
}
