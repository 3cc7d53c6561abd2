import { type PointerEvent, useState } from "react";

type Bar = {
  key: string | number;
  value: number;
  /** Full description: "12 Jun: ৳4,200 · 3 orders". */
  text: string;
};

type BarChartProps = {
  /** Summary for screen readers. */
  label: string;
  bars: readonly Bar[];
  color: string;
  /** Labels below the bars: one for each bar, or only the first and the last. */
  below: readonly string[];
  /** A sentence about the highest bar, below the chart. */
  note?: string;
};

const HEIGHT = 150;
/** In percent. A lower bar would be invisible. */
const LEAST_HEIGHT = 3;
/** Share of its column that a bar fills. */
const FILLED = 0.84;

/**
 * A bar for each day or step. The text of the bar under the pointer or finger shows above the
 * chart.
 */
export function BarChart({ label, bars, color, below, note }: BarChartProps) {
  const [at, setAt] = useState<number | null>(null);
  const highest = bars.reduce<Bar | undefined>(
    (most, bar) => (most && most.value >= bar.value ? most : bar),
    undefined,
  );
  const most = Math.max(1, highest?.value ?? 0);
  const pointed = at === null ? undefined : bars[at];

  function point({ clientX, currentTarget }: PointerEvent<SVGSVGElement>) {
    const { left, width } = currentTarget.getBoundingClientRect();
    const place = Math.floor(((clientX - left) / width) * bars.length);
    setAt(Math.min(bars.length - 1, Math.max(0, place)));
  }

  return (
    <figure className="grid gap-1 tabular-nums">
      <p aria-hidden="true" className="text-console-muted text-xs">
        {pointed?.text ?? (note ? "\u00a0" : `Most: ${highest?.text}`)}
      </p>
      <svg
        role="img"
        aria-label={label}
        viewBox={`0 0 ${bars.length} ${HEIGHT}`}
        preserveAspectRatio="none"
        className="h-[150px] w-full touch-pan-y border-line border-b"
        onPointerDown={point}
        onPointerMove={point}
        onPointerLeave={({ pointerType }) => pointerType === "mouse" && setAt(null)}
      >
        {bars.map(({ key, value, text }, place) => {
          const height = value > 0 ? Math.max(LEAST_HEIGHT, (value / most) * HEIGHT) : 0;
          return (
            <g key={key}>
              <title>{text}</title>
              <rect x={place} width="1" height={HEIGHT} fill="transparent" />
              <rect
                x={place + (1 - FILLED) / 2}
                y={HEIGHT - height}
                width={FILLED}
                height={height}
                fill={color}
                opacity={at === null || at === place ? 1 : 0.45}
              />
            </g>
          );
        })}
      </svg>
      <figcaption
        className={`flex justify-between text-console-muted text-xs ${below.length === bars.length ? "*:grow *:basis-0 *:text-center" : ""}`}
      >
        {below.map((text, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the items have no id.
          <span key={place}>{text}</span>
        ))}
      </figcaption>
      {note && <p className="text-console-muted text-xs">{note}</p>}
    </figure>
  );
}
