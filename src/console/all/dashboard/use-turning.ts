/*
 * Keeps the chart's viewing angle and changes it by dragging, coasting and key presses. A press
 * starts a drag record, each move turns the view and measures the speed, and the release hands
 * that speed to `coast`, which runs frame by frame until it fades. The drag and the pending frame
 * live in refs, so updating them causes no render. `glides` is switched on for key steps and
 * resets, and off while dragging.
 */
import { type KeyboardEvent, type PointerEvent, useEffect, useRef, useState } from "react";
import { prefersReducedMotion } from "../../../lib/hooks";
import { between, DEFAULT_CHART_VIEW, rotateView } from "./chart-geometry";

type Drag = { x: number; y: number; vx: number; vy: number; time: number; moved: boolean };

const STEPS: Record<string, { tilt?: number; turn?: number }> = {
  ArrowLeft: { turn: -10 },
  ArrowRight: { turn: 10 },
  ArrowUp: { tilt: 6 },
  ArrowDown: { tilt: -6 },
};

/** Rotation of the chart by pointer and keys. It keeps turning for a moment after release. */
export function useTurning() {
  const [view, setView] = useState(DEFAULT_CHART_VIEW);
  const [glides, setGlides] = useState(false);
  const drag = useRef<Drag | null>(null);
  const frame = useRef(0);
  const stop = () => cancelAnimationFrame(frame.current);
  // Cancels the pending frame on unmount, which ends the chain of `coast` calls.
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  // Each frame schedules the next with a reduced speed. A `vx` of 10 turns the view by 9.3, then
  // 8.649, and so on; the vertical part fades faster. It ends once both parts are below 0.05.
  function coast(vx: number, vy: number) {
    const [nextX, nextY] = [vx * 0.93, vy * 0.88];
    if (Math.abs(nextX) < 0.05 && Math.abs(nextY) < 0.05) return;
    setView((now) => rotateView(now, { turn: nextX, tilt: -nextY }));
    frame.current = requestAnimationFrame(() => coast(nextX, nextY));
  }

  function reset() {
    stop();
    setGlides(!prefersReducedMotion());
    setView(DEFAULT_CHART_VIEW);
  }

  function release() {
    const last = drag.current;
    drag.current = null;
    // Clearing the drag first makes a second release event harmless. A press without real
    // movement, or a wish for reduced motion, leaves the chart where it is.
    if (!last?.moved || prefersReducedMotion()) return;
    const [vx, vy] = [between(-12, last.vx, 12), between(-6, last.vy, 6)];
    frame.current = requestAnimationFrame(() => coast(vx, vy));
  }

  return {
    view,
    glides,
    reset,
    isDragging: () => drag.current !== null,
    handlers: {
      onPointerDown(event: PointerEvent<HTMLElement>) {
        if (event.button !== 0) return;
        stop();
        setGlides(false);
        const { clientX: x, clientY: y, timeStamp: time } = event;
        drag.current = { x, y, vx: 0, vy: 0, time, moved: false };
        // Capture keeps the moves and the release coming when the pointer leaves the element. The
        // optional call allows for environments without the method.
        event.currentTarget.setPointerCapture?.(event.pointerId);
      },
      onPointerMove({ clientX, clientY, timeStamp }: PointerEvent) {
        const last = drag.current;
        if (!last) return;
        const [dx, dy] = [clientX - last.x, clientY - last.y];
        // Two events may carry the same timestamp, so at least 1 ms is assumed to avoid dividing
        // by zero.
        const elapsed = Math.max(1, timeStamp - last.time);
        // Speed is the turn per 16 ms, about one frame. Moving 20 px right in 8 ms turns the view
        // by 9 and gives a `vx` of 18, which the release limits to 12. `moved` stays true once
        // set.
        drag.current = {
          x: clientX,
          y: clientY,
          time: timeStamp,
          vx: ((dx * 0.45) / elapsed) * 16,
          vy: ((dy * 0.3) / elapsed) * 16,
          moved: last.moved || Math.abs(dx) + Math.abs(dy) > 2,
        };
        setView((now) => rotateView(now, { turn: dx * 0.45, tilt: -dy * 0.3 }));
      },
      onPointerUp: release,
      onPointerCancel: release,
      onKeyDown(event: KeyboardEvent<HTMLElement>) {
        const step = STEPS[event.key];
        // Keys pressed in a nested element are ignored, and keys without a step keep their usual
        // browser effect.
        if (event.target !== event.currentTarget || (!step && event.key !== "Home")) return;
        event.preventDefault();
        if (!step) return reset();
        stop();
        setGlides(!prefersReducedMotion());
        setView((now) => rotateView(now, step));
      },
    },
  };
}
