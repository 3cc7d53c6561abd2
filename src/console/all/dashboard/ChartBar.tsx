/*
 * Draws one bar of a 3D chart from plain elements with CSS transforms. The wrapper is the bar's
 * footprint on the floor; four walls are folded up from its edges, and a lid is lifted to the
 * bar's height. The sizes come from the stage, which all bars have to share to stand in line.
 */
import type { CSSProperties } from "react";
import { BAR_DEPTH, barHeight, ROW_DEPTH, type Stage, shadeColour } from "./chart-geometry";

/**
 * `row` and `column` are the bar's place on the floor, counted from 0. `onPoint` runs when the
 * pointer enters any face, since the faces are children of the wrapper.
 */
type ChartBarProps = {
  stage: Stage;
  row: number;
  column: number;
  value: number;
  color: string;
  /** True if the pointer is on this day; null if it is on none. */
  isChosen: boolean | null;
  onPoint: () => void;
};

/** Faint for 0, and for other days than the selected one. */
const barOpacity = (value: number, isChosen: boolean | null): number => {
  if (value === 0) return 0.35;
  // Compares with false, because null means that no day is pointed at and all bars keep their full
  // strength.
  return isChosen === false ? 0.55 : 1;
};

/** Set opacity on each face: on the whole bar, it would flatten the 3D view. */
const FACE = "absolute block transition-opacity duration-[160ms]";

export function ChartBar({ stage, row, column, value, color, isChosen, onPoint }: ChartBarProps) {
  // The bar stands in the middle of its column: with a width of 20 and a column of 30, column 2
  // starts the bar at 60 + 5 = 65.
  const { bar: width, column: room } = stage;
  const height = barHeight(value, stage);
  const light = (amount: number) => shadeColour(color, amount);
  const opacity = barOpacity(value, isChosen);
  // Each wall lies flat at first and turns about the edge it shares with the footprint, so its
  // free side ends at `height`, where the lid is.
  const wall = (style: CSSProperties) => <i className={FACE} style={{ opacity, ...style }} />;
  // After the turn, the top-to-bottom gradient of a side wall runs from back to front, while that
  // of the front wall runs from the floor up.
  const side = `linear-gradient(to bottom, ${light(-0.28)}, ${light(-0.38)})`;
  // Without `preserve-3d` the faces would be flattened into the footprint. A bar of 0 has no
  // walls, only the lid, so the day keeps its place and can still be pointed at.
  return (
    <div
      onPointerEnter={onPoint}
      className="absolute [transform-style:preserve-3d]"
      style={{
        left: column * room + (room - width) / 2,
        top: row * ROW_DEPTH + (ROW_DEPTH - BAR_DEPTH) / 2,
        width,
        height: BAR_DEPTH,
      }}
    >
      {value > 0 && (
        <>
          {wall({
            inset: "0 0 auto",
            height,
            transformOrigin: "top",
            transform: "rotateX(90deg)",
            background: light(-0.4),
          })}
          {wall({
            inset: "0 auto 0 0",
            width: height,
            transformOrigin: "left",
            transform: "rotateY(-90deg)",
            background: side,
          })}
          {wall({
            inset: `0 auto 0 ${width}px`,
            width: height,
            transformOrigin: "left",
            transform: "rotateY(-90deg)",
            background: side,
          })}
          {wall({
            inset: `${BAR_DEPTH}px 0 auto`,
            height,
            transformOrigin: "top",
            transform: "rotateX(90deg)",
            background: `linear-gradient(to bottom, ${light(-0.12)}, ${color} 70%, ${light(0.2)})`,
          })}
        </>
      )}
      <i
        className={`${FACE} inset-0 rounded-[3px]`}
        style={{
          opacity,
          transform: `translateZ(${height}px)`,
          background: `linear-gradient(135deg, ${light(0.51)}, ${light(0.35)} 45%, ${color})`,
          boxShadow: isChosen ? "0 0 0 2px #fff" : "inset 0 0 0 1px rgb(255 255 255 / 35%)",
        }}
      />
    </div>
  );
}
