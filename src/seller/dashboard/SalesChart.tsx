/*
 * Draws daily sales as an SVG bar chart that follows the width of its container. useWidth measures
 * the container, and from that width come the slot of each day, the bar width and how many dates
 * are labelled. niceChartMax sets the top of the scale, which grid lines and bars share.
 * Transparent full-height rectangles over the slots set the selected index, and this index fades
 * the other bars and places the note.
 */
import { useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka, formatTakaRounded } from "../../lib/money";
import { counted } from "../../lib/words";
import type { DailySales } from "../sales-stats";

/** A round upper limit for a chart with this highest value. */
export function niceChartMax(highest: number): number {
  // Without sales the scale still needs a positive top, because the chart divides by it and the
  // logarithm of 0 is not finite.
  if (highest <= 0) return 1_000;
  const power = 10 ** Math.floor(Math.log10(highest));
  // For 3,200 the power is 1,000; the steps 1, 2 and 2.5 fall short, so 5 gives a limit of 5,000.
  // For 2,300 the limit is 2,500.
  const steps = [1, 2, 2.5, 5, 10];
  return power * (steps.find((step) => step * power >= highest) ?? 10);
}

/**
 * Margins around the plot in SVG units: the left one holds the amounts, the bottom one the dates.
 */
const LEFT = 48;
const RIGHT = 4;
const TOP = 12;
const BOTTOM = 24;
const NARROW = 500;

/** The current width of the element. */
function useWidth() {
  const element = useRef<HTMLDivElement>(null);
  // Used for the first render, and kept where ResizeObserver does not exist.
  const [width, setWidth] = useState(720);
  useEffect(() => {
    if (!element.current || !globalThis.ResizeObserver) return;
    const observer = new ResizeObserver(([entry]) => {
      // The lower limit keeps bars drawable: at 280 with 30 days a slot is 7.6 wide and a bar 5.6.
      // In a narrower container the SVG is scaled down by its max-width class.
      if (entry) setWidth(Math.max(280, Math.round(entry.contentRect.width)));
    });
    observer.observe(element.current);
    return () => observer.disconnect();
  }, []);
  return { element, width };
}

const scaleLabel = (taka: number): string =>
  taka >= 1_000 ? `${formatTaka(taka / 1_000)}k` : formatTaka(taka);

/** The path of a bar with rounded upper corners. */
function barPath(x: number, y: number, width: number, height: number): string {
  // Half the height and width cap the radius, so a bar 2 high gets corners of 1 and no straight
  // part has a negative length.
  const r = Math.min(4, height / 2, width / 2);
  // Starts at the lower left, goes up, across the rounded top and down again, then closes along
  // the base. A negative v moves up, as y grows downwards.
  return `M${x},${y + height}v${r - height}q0,${-r} ${r},${-r}h${width - 2 * r}q${r},0 ${r},${r}v${height - r}z`;
}

/** Daily sales as bars. Selecting a bar shows its figures. */
export function SalesChart({ daily }: { daily: readonly DailySales[] }) {
  const { t } = useLang();
  const { element, width } = useWidth();
  // An index into daily, or null when no bar is selected. Index 0 is valid, so test for null and
  // not for truthiness.
  const [selected, setSelected] = useState<number | null>(null);
  const isNarrow = width < NARROW;
  const height = isNarrow ? 180 : 220;
  const plotHeight = height - TOP - BOTTOM;
  const floor = TOP + plotHeight;
  // At width 720 with 30 days a slot is about 22.3, so bars reach their limit of 16. In narrower
  // slots a gap of 2 remains.
  const slot = (width - LEFT - RIGHT) / daily.length;
  const barWidth = Math.min(16, slot - 2);
  // The extra 0 covers an empty list, for which Math.max would return -Infinity.
  const top = niceChartMax(Math.max(0, ...daily.map(({ salesBdt }) => salesBdt)));
  const last = daily.length - 1;
  const middleOf = (at: number) => LEFT + slot * (at + 0.5);
  // Counts back from the last day so that the newest is labelled. With 30 days, wide charts label
  // indexes 29, 22, 15, 8 and 1, narrow ones 29, 15 and 1.
  const isLabelled = (at: number) => (last - at) % (isNarrow ? 14 : 7) === 0;
  const chosen = selected === null ? undefined : daily[selected];

  return (
    <div ref={element} className="relative">
      <svg
        viewBox={`0 0 ${width} ${height}`}
        width={width}
        height={height}
        role="img"
        aria-label={t("Daily sales over the last 30 days", "গত ৩০ দিনের প্রতিদিনের বিক্রি")}
        className="block h-auto max-w-full text-xs"
      >
        {[0, top / 2, top].map((value) => {
          // At a height of 220 the value 0 lies at 196 and the top value at 12.
          const y = floor - (value / top) * plotHeight;
          return (
            <g key={value}>
              <line x1={LEFT} x2={width - RIGHT} y1={y} y2={y} className="stroke-line" />
              <text x={LEFT - 6} y={y + 4} textAnchor="end" className="fill-muted">
                {scaleLabel(value)}
              </text>
            </g>
          );
        })}
        <line x1={LEFT} x2={width - RIGHT} y1={floor} y2={floor} className="stroke-line-strong" />
        {daily.map(({ day, salesBdt }, at) => {
          const barHeight = (salesBdt / top) * plotHeight;
          const x = middleOf(at) - barWidth / 2;
          return (
            <g key={day}>
              {salesBdt > 0 && (
                <path
                  d={barPath(x, floor - barHeight, barWidth, barHeight)}
                  className="fill-success"
                  opacity={selected === null || selected === at ? 1 : 0.45}
                />
              )}
              {isLabelled(at) && (
                <text
                  x={at === last ? width - RIGHT : middleOf(at)}
                  y={height - 6}
                  textAnchor={at === last ? "end" : "middle"}
                  className="fill-muted"
                >
                  {day.slice(5).replace("-", "/")}
                </text>
              )}
              <rect
                x={LEFT + slot * at}
                y={0}
                width={slot}
                height={height}
                fill="transparent"
                onPointerEnter={() => setSelected(at)}
                onPointerDown={() => setSelected(at)}
                // Only for a mouse: on touch screens, lifting the finger also triggers this
                // event.
                onPointerLeave={({ pointerType }) => pointerType === "mouse" && setSelected(null)}
              />
            </g>
          );
        })}
      </svg>
      {chosen && selected !== null && (
        <p
          className={`pointer-events-none absolute top-0 whitespace-nowrap rounded-card bg-ink px-3 py-1.5 text-white text-xs ${sideOf(selected / daily.length)}`}
          style={{ left: `${(middleOf(selected) / width) * 100}%` }}
        >
          <strong className="block">{chosen.day}</strong>
          {formatTakaRounded(chosen.salesBdt)} ·{" "}
          {t(counted(chosen.orders, "order"), `${chosen.orders}টি অর্ডার`)}
        </p>
      )}
    </div>
  );
}

/** Positions the note within the chart. */
const sideOf = (share: number): string => {
  // Near the right edge the note ends at its bar, near the left edge it starts there, and in
  // between it is centred. With 30 days, indexes 0 to 5 start at the bar and those from 22 on end
  // at it.
  if (share > 0.7) return "-translate-x-full";
  return share < 0.2 ? "" : "-translate-x-1/2";
};
