/*
 * Draws rows of bars as tilted CSS 3D layers that the user can turn. The angles come from
 * useTurning, while this component keeps the measured width and the chosen bar. chartStage sets
 * the sizes in pixels, and one transform on the wrapper scales and rotates the result, so a new
 * angle needs no change to the bars themselves. A bar reports its row and column through onPoint;
 * that point then marks its column in Scene and switches ReadOut from the grand total to the
 * figures of one day.
 */
import { RotateCcw } from "lucide-react";
import { memo, useEffect, useRef, useState } from "react";
import { sumOf } from "../../../lib/numbers";
import { ChartBar } from "./ChartBar";
import { ChartTable } from "./ChartTable";
import type { ChartData } from "./chart-data";
import { between, chartStage, ROW_DEPTH, type Stage, shadeColour } from "./chart-geometry";
import { useTurning } from "./use-turning";

/**
 * Indexes into series and columns, not keys, so a point has meaning only together with the data on
 * show.
 */
type Point = { row: number; column: number };

/**
 * Width of the box in pixels. Below it the box loses 22% of its height, 360 becoming 281, and the
 * read-out drops its hint.
 */
const COMPACT_BELOW = 520;

/** A larger scale cuts off the last days' bars at the top. */
const MAX_SCALE = 0.9;

/** A 3D bar chart that can be rotated. Screen readers get a table. */
export function TurnableBarChart3D({ height = 360, ...data }: ChartData & { height?: number }) {
  const { title, columns, values } = data;
  const box = useRef<HTMLFieldSetElement>(null);
  // Stays null until the first measurement. Until then, or where ResizeObserver doesn't exist, the
  // chart has its full height and a scale of 1.
  const [width, setWidth] = useState<number | null>(null);
  const [point, setPoint] = useState<Point | null>(null);
  // The handlers sit on the fieldset. The reset button lies inside it and stops its own
  // pointerdown, so that pressing it doesn't reach them.
  const { view, glides, reset, isDragging, handlers } = useTurning();
  const stage = chartStage(columns.length, values, height);
  const compact = width !== null && width < COMPACT_BELOW;
  // The divisor exceeds the stage's own width to leave room at the sides. With 14 columns it is
  // 476 * 1.25 + 120 = 715, so a box of 600 gives about 0.84. With 7 columns it is 522.5, and the
  // resulting 1.15 is cut to 0.9.
  const scale = width === null ? 1 : between(0.5, width / (stage.width * 1.25 + 120), MAX_SCALE);

  // Runs once after mounting, when the ref is already set. Disconnecting on unmount keeps the
  // observer from setting state on a component that is gone.
  useEffect(() => {
    if (!box.current || !("ResizeObserver" in globalThis)) return;
    const observer = new ResizeObserver(([entry]) => entry && setWidth(entry.contentRect.width));
    observer.observe(box.current);
    return () => observer.disconnect();
  }, []);

  // CSS applies the wrapper's transforms from right to left: the chart first turns around its own
  // upright axis, is then tilted, and is moved and scaled last. Swapping the two rotations would
  // make a turn look like a roll on the screen.
  return (
    <fieldset
      ref={box}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys rotate the chart.
      tabIndex={0}
      aria-label={`${title}. Drag or use the arrow keys to turn the chart, Home to reset.`}
      {...handlers}
      onPointerEnter={() => setPoint(null)}
      // Touch pointers leave as soon as the finger is lifted, so keep the selected day.
      onPointerLeave={({ pointerType }) => {
        // A mouse that leaves during a drag keeps its point too, since the drag can go on outside
        // the box.
        if (pointerType !== "touch" && !isDragging()) setPoint(null);
      }}
      className="relative min-w-0 cursor-grab touch-pan-y select-none overflow-hidden rounded-card text-xs active:cursor-grabbing"
      style={{ height: compact ? Math.round(height * 0.78) : height, perspective: 1400 }}
    >
      <div
        aria-hidden="true"
        className="absolute top-[66%] left-1/2 [transform-style:preserve-3d]"
        style={{
          width: stage.width,
          height: stage.depth,
          marginLeft: -stage.width / 2,
          marginTop: -stage.depth / 2,
          transform: `scale(${scale}) translateY(${-stage.top * 0.05}px) rotateX(${view.tilt}deg) rotateZ(${view.turn}deg)`,
          transition: glides ? "transform 600ms cubic-bezier(.2,.8,.2,1)" : undefined,
        }}
      >
        <Scene
          data={data}
          stage={stage}
          point={point}
          onPoint={(next) => {
            // Bars slide under the pointer during a drag. Without this check they would keep
            // changing the chosen day.
            if (!isDragging()) setPoint(next);
          }}
        />
      </div>
      <ReadOut data={data} point={point} compact={compact} />
      <span aria-hidden="true" className="absolute bottom-2 left-3 text-white/60">
        Drag to turn
      </span>
      <button
        type="button"
        onPointerDown={(event) => event.stopPropagation()}
        onClick={reset}
        className="absolute right-1 bottom-1 flex min-h-9 items-center gap-1.5 rounded-card px-3 text-white/75 hover:bg-console-hover hover:text-white pointer-coarse:min-h-11"
      >
        <RotateCcw size={14} aria-hidden="true" />
        Reset view
      </button>
      <ChartTable {...data} />
    </fieldset>
  );
}

type SceneProps = {
  data: ChartData;
  stage: Stage;
  point: Point | null;
  onPoint: (point: Point) => void;
};

/**
 * Compares by content, for a parent that builds equal arrays again on each render.
 */
const drawnFigures = ({ data: { columns, values } }: SceneProps): string =>
  JSON.stringify([columns, values]);

/**
 * The cheap identity check on values comes first, and the figures are serialized only if it fails.
 * The stage is a new object on each render, so its top stands in for the height. onPoint is new
 * each time as well and is left out on purpose: Scene keeps the one from its last render, so that
 * callback mustn't depend on state that goes stale.
 */
const isSameScene = (before: SceneProps, after: SceneProps): boolean =>
  before.point === after.point &&
  (before.data.values === after.data.values || drawnFigures(before) === drawnFigures(after)) &&
  before.data.format === after.data.format &&
  before.stage.top === after.stage.top;

/** The bars and labels. Memoized, so that rotating doesn't render them again. */
const Scene = memo(({ data, stage, point, onPoint }: SceneProps) => {
  // The back wall has a line at each quarter of the highest value: 200, 400, 600 and 800 for a
  // highest of 800. Rows are centred in their depth, at 23 and 69 pixels for the first two.
  // Choosing a bar marks its whole column, across the series.
  const { columns, series, values, format } = data;
  return (
    <>
      <div className="absolute -inset-3.5 rounded-[14px] border border-white/15 bg-linear-to-br from-white/12 to-white/4" />
      <div
        className="absolute inset-x-0 origin-bottom bg-white/4"
        style={{ top: -stage.top, height: stage.top, transform: "rotateX(-90deg)" }}
      >
        {[0.25, 0.5, 0.75, 1].map((part) => (
          <div
            key={part}
            className="absolute inset-x-0 border-white/25 border-t border-dashed"
            style={{ bottom: `${part * 100}%` }}
          >
            <span className="absolute right-full -translate-y-1/2 whitespace-nowrap pr-2 text-white/70">
              {format(stage.highest * part)}
            </span>
          </div>
        ))}
      </div>
      {series.map(({ key, label, color }, row) => (
        <div key={key} className="[transform-style:preserve-3d]">
          <div
            className="absolute inset-x-0 border-white/10 border-t"
            style={{ top: (row + 0.5) * ROW_DEPTH }}
          />
          <span
            className="absolute -left-24 w-21 -translate-y-1/2 text-right font-semibold"
            style={{ top: (row + 0.5) * ROW_DEPTH, color: shadeColour(color, 0.25) }}
          >
            {label}
          </span>
          {columns.map((column, at) => (
            <ChartBar
              key={column.key}
              stage={stage}
              row={row}
              column={at}
              value={values[row]?.[at] ?? 0}
              color={color}
              isChosen={point && point.column === at}
              onPoint={() => onPoint({ row, column: at })}
            />
          ))}
        </div>
      ))}
      {columns.map(({ key, short }, at) => (
        <span
          key={key}
          className="absolute text-center text-white/70"
          style={{ left: at * stage.column, width: stage.column, top: stage.depth + 6 }}
        >
          {short}
        </span>
      ))}
    </>
  );
}, isSameScene);

type ReadOutProps = { data: ChartData; point: Point | null; compact: boolean };

function ReadOut({ data, point, compact }: ReadOutProps) {
  const { columns, series, values, format } = data;
  const place = "pointer-events-none absolute top-2 left-3";
  // Without a point the read-out adds up the values of all series and columns.
  if (!point) {
    const total = sumOf(values.flat(), (value) => value);
    return (
      <div aria-hidden="true" className={place}>
        <p className="text-white/70">Total</p>
        <p className="font-display font-extrabold text-lg tabular-nums">{format(total)}</p>
        {!compact && <p className="text-white/60">Point at a bar for the day</p>}
      </div>
    );
  }
  // Picks one column from each series, in series order: [[2, 5], [1, 0]] at column 1 gives [5, 0].
  // A missing value counts as 0, so a short list can't turn the total into NaN.
  const ofDay = values.map((row) => row[point.column] ?? 0);
  return (
    <div aria-hidden="true" className={`${place} rounded-card bg-console/85 p-2 tabular-nums`}>
      <p className="font-semibold">{columns[point.column]?.label}</p>
      {series.map(({ key, label, color }, row) => (
        <p
          key={key}
          className={`flex items-center gap-2 ${row === point.row ? "font-bold" : "text-white/70"}`}
        >
          <i className="size-2 rounded-xs" style={{ background: color }} />
          <span className="grow pr-3">{label}</span>
          {format(ofDay[row] ?? 0)}
        </p>
      ))}
      <p className="flex justify-between border-white/20 border-t">
        Total <span>{format(sumOf(ofDay, (value) => value))}</span>
      </p>
    </div>
  );
}
