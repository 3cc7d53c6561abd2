import { type PointerEvent, type RefObject, useEffect, useRef, useState } from "react";

const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2.2;
const DOUBLE_TAP_MS = 300;
const SWIPE_PX = 50;
/** The zoom factor per unit of the mouse wheel. */
const WHEEL_STEP = 0.0018;
/** Smaller movements count as a click. */
const STILL_PX = 5;

export type PhotoView = { scale: number; x: number; y: number };

const WHOLE: PhotoView = { scale: 1, x: 0, y: 0 };

type Point = { x: number; y: number };

const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** A photo at its original size returns to the centre. */
function scaled(view: PhotoView, scale: number): PhotoView {
  const held = Math.min(MAX_SCALE, Math.max(1, scale));
  return held === 1 ? WHOLE : { ...view, scale: held };
}

/**
 * Zooms a photo with two fingers, a double tap or the mouse wheel, and moves it while it is
 * zoomed. A swipe opens another photo: 1 for the next one (to the left), -1 for the previous one.
 */
export function usePhotoGestures(
  area: RefObject<HTMLElement | null>,
  onSwipe: (by: 1 | -1) => void,
) {
  const [view, setView] = useState(WHOLE);
  const fingers = useRef(new Map<number, Point>());
  const pinch = useRef<{ distance: number; scale: number } | null>(null);
  const touch = useRef({ start: { x: 0, y: 0 }, at: 0, hasMoved: false });

  useEffect(() => {
    const element = area.current;
    const onWheel = (event: WheelEvent) => {
      // Otherwise the browser would zoom the whole page.
      event.preventDefault();
      setView((now) => scaled(now, now.scale - event.deltaY * WHEEL_STEP));
    };
    element?.addEventListener("wheel", onWheel, { passive: false });
    return () => element?.removeEventListener("wheel", onWheel);
  }, [area]);

  function onPointerDown({ pointerId, pointerType, clientX, clientY }: PointerEvent) {
    const point = { x: clientX, y: clientY };
    fingers.current.set(pointerId, point);
    const [first, second] = [...fingers.current.values()];
    if (first && second) {
      pinch.current = { distance: distance(first, second), scale: view.scale };
      touch.current.hasMoved = true;
      return;
    }
    const now = Date.now();
    const isDoubleTap = pointerType === "touch" && now - touch.current.at < DOUBLE_TAP_MS;
    if (isDoubleTap) setView(view.scale > 1 ? WHOLE : { ...WHOLE, scale: DOUBLE_TAP_SCALE });
    touch.current = { start: point, at: isDoubleTap ? 0 : now, hasMoved: false };
  }

  function onPointerMove({ pointerId, clientX, clientY }: PointerEvent) {
    const last = fingers.current.get(pointerId);
    if (!last) return;
    const point = { x: clientX, y: clientY };
    fingers.current.set(pointerId, point);
    if (distance(touch.current.start, point) > STILL_PX) touch.current.hasMoved = true;
    const [first, second] = [...fingers.current.values()];
    if (first && second && pinch.current) {
      const grown = distance(first, second) / pinch.current.distance;
      setView(scaled(view, pinch.current.scale * grown));
    } else if (view.scale > 1) {
      setView((now) => ({ ...now, x: now.x + point.x - last.x, y: now.y + point.y - last.y }));
    }
  }

  function onPointerEnd({ pointerId, pointerType, clientX }: PointerEvent) {
    if (!fingers.current.delete(pointerId) || fingers.current.size > 0) return;
    const moved = pointerType === "touch" ? clientX - touch.current.start.x : 0;
    if (!pinch.current && view.scale <= 1 && Math.abs(moved) > SWIPE_PX)
      onSwipe(moved < 0 ? 1 : -1);
    pinch.current = null;
  }

  return {
    view,
    reset: () => setView(WHOLE),
    /** True when the last press moved the photo, so it wasn't a click. */
    hasMoved: () => touch.current.hasMoved,
    handlers: {
      onPointerDown,
      onPointerMove,
      onPointerUp: onPointerEnd,
      onPointerCancel: onPointerEnd,
      onPointerLeave: onPointerEnd,
    },
  };
}
