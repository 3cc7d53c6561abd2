import type { ReactNode } from "react";

type ProgressRingProps = {
  /** From 0 to 1. */
  value: number;
  color: string;
  children: ReactNode;
};

/** A ring that fills clockwise from the top, around its content. */
export function ProgressRing({ value, color, children }: ProgressRingProps) {
  const circle = { cx: 30, cy: 30, r: 24, fill: "none", strokeWidth: 6 };
  // An empty ring still shows where it begins.
  const drawn = Math.min(1, Math.max(0.02, value));
  return (
    <span className="relative flex size-[60px] shrink-0 items-center justify-center">
      <svg viewBox="0 0 60 60" aria-hidden="true" className="absolute inset-0 -rotate-90">
        <circle {...circle} stroke="#E5E7EB" />
        <circle
          {...circle}
          stroke={color}
          strokeLinecap="round"
          pathLength={1}
          strokeDasharray={`${drawn} 1`}
        />
      </svg>
      <span className="relative font-bold text-sm tabular-nums">{children}</span>
    </span>
  );
}
