/*
 * Draws one key figure with its label and note and, if it has both a trend and a colour, a small
 * line chart below. The chart is scaled to its own highest value, so the heights of two tiles
 * can't be compared.
 */
import { useId } from "react";
import type { KeyNumber } from "./key-numbers";

type SparklineProps = { data: readonly number[]; color: string };

/**
 * Units of the drawing, not pixels: the SVG is stretched to the width of the tile.
 */
const WIDTH = 120;
/**
 * Equals the height in the SVG's class, so that one unit is one pixel vertically. Change both
 * together.
 */
const HEIGHT = 34;

function Sparkline({ data, color }: SparklineProps) {
  // Ids count for the whole document. With a shared one, tiles could be filled with another tile's
  // colour.
  const gradient = useId();
  // A single value has no line, and its x would be 0 / 0.
  if (data.length < 2) return null;
  // At least 1, so that days of zeros give a flat line instead of a division by zero.
  const highest = Math.max(1, ...data);
  const points = data.map((value, index) => {
    const x = (index / (data.length - 1)) * WIDTH;
    // SVG counts y downwards. The highest value lands at 34 - 3 - 26 = 5, half of it at 18 and
    // zero at 31, which leaves room for the stroke at both edges.
    return `${x},${HEIGHT - 3 - (value / highest) * (HEIGHT - 8)}`;
  });
  return (
    <svg
      aria-hidden="true"
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      preserveAspectRatio="none"
      className="mt-auto h-[34px] w-full"
    >
      <defs>
        <linearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <stop offset="0" stopColor={color} stopOpacity="0.35" />
          <stop offset="1" stopColor={color} stopOpacity="0" />
        </linearGradient>
      </defs>
      <polygon
        points={`0,${HEIGHT} ${points.join(" ")} ${WIDTH},${HEIGHT}`}
        fill={`url(#${gradient})`}
      />
      <polyline
        points={points.join(" ")}
        fill="none"
        stroke={color}
        strokeWidth="1.75"
        strokeLinecap="round"
        strokeLinejoin="round"
        vectorEffect="non-scaling-stroke"
      />
    </svg>
  );
}

type KeyNumberTileProps = KeyNumber & { trend?: readonly number[]; trendColor?: string };

/**
 * Below the xl width the tiles stand in two columns, and a last tile with an odd position, such as
 * the fifth, spans both.
 */
export const KeyNumberTile = (tile: KeyNumberTileProps) => (
  <div className="flex min-w-0 flex-col rounded-2xl border border-white/10 bg-white/5 p-4 max-xl:last:odd:col-span-2">
    <p className="text-white/70 text-xs">{tile.label}</p>
    <p
      className="mt-1 font-display font-extrabold text-lg tabular-nums sm:text-xl xl:text-lg 2xl:text-xl"
      style={{ color: tile.valueColor }}
    >
      {tile.value}
    </p>
    <p className="mb-2 text-white/60 text-xs" style={{ color: tile.noteColor }}>
      {tile.note}
    </p>
    {tile.trend && tile.trendColor && <Sparkline data={tile.trend} color={tile.trendColor} />}
  </div>
);
