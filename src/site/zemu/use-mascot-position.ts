/*
 * Works out during render where the mascot stands, from the dragged spot, the window and the areas
 * it must not cover. The pointer handlers keep the running drag in a ref and copy its position to
 * state, which causes the next render. Ending a drag stores the spot, and the next mount starts
 * from what was stored. Callers attach the handlers to the mascot and ask isClick before they act
 * on a click.
 */
import { type PointerEvent, useEffect, useEffectEvent, useReducer, useRef, useState } from "react";
import { offsetToClear } from "../../widgets/offset-to-clear";
import { useProtectedAreas } from "../../widgets/protected-areas";
import {
  boxAt,
  bubbleBox,
  findFreePlace,
  isLowWindow,
  type MascotSide,
  mascotDockSpot,
  mascotScale,
  mascotSize,
  positionInView,
  readMascotSpot,
  type Spot,
  storeMascotSpot,
} from "./mascot-position";
import { useReadableAreas } from "./readable-areas";

/** Smaller movements, in pixels, still count as a click. */
const DRAG_STARTS_AFTER = 5;
const CLICK_PAUSE_MS = 100;

type Drag = {
  pointerId: number;
  from: Spot;
  box: Spot;
  /** The mascot's new position; null before the drag has started. */
  to: Spot | null;
};

type MascotPlaceOptions = {
  open: boolean;
  compact: boolean;
  onSide: (side: MascotSide) => void;
  onDragStart: () => void;
};

/** Renders the component again when the window's size changes. */
export function useWindowResize(): void {
  // The count itself is unused; a changed value is what makes React render again.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    window.addEventListener("resize", drawAgain);
    return () => window.removeEventListener("resize", drawAgain);
  }, []);
}

/** Returns the mascot's position: in a corner, or where the visitor has dragged it. */
export function useMascotPosition({ open, compact, onSide, onDragStart }: MascotPlaceOptions) {
  // Passed as a function, so the stored spot is read on the first render and not on later ones.
  const [dragged, setDragged] = useState(readMascotSpot);
  const [isDragging, setIsDragging] = useState(false);
  useWindowResize();
  const drag = useRef<Drag>(null);
  const ignoreClicksUntil = useRef(0);

  const size = mascotSize(mascotScale(compact, window.innerWidth));
  const { width, height } = size;
  const free = dragged && positionInView(dragged, width, height);
  // The mascot's centre decides: at x 500 and width 100 in a window of 1200, 550 is less than 600,
  // so it is on the left. Without a dragged spot, it docks left just in compact form from 1024 px
  // on.
  const docksLeft = free
    ? free.x + width / 2 < window.innerWidth / 2
    : compact && window.innerWidth >= 1024;
  const side: MascotSide = docksLeft ? "left" : "right";
  // An open mascot goes to the dock, but on the side where it was dragged.
  const wanted = free && !open ? free : mascotDockSpot(side, width, height);
  const controls = useProtectedAreas();
  const texts = useReadableAreas();
  const asWanted = { spot: wanted, size, isTab: false };
  const coversControls = offsetToClear(boxAt(wanted, width, height), controls, "up") !== 0;
  // The open panel covers the page anyway, and has its own close button.
  const place = open
    ? !coversControls && !isLowWindow() && asWanted
    : isDragging
      ? asWanted
      : findFreePlace(wanted, size, side, texts);
  // Without a place, the wanted spot still supplies coordinates, and isAway tells the caller.
  // During a drag no free place is sought, or the mascot would jump away from the pointer.
  const { spot, size: shownSize, isTab } = place || asWanted;

  const reportSide = useEffectEvent(onSide);
  useEffect(() => {
    reportSide(side);
  }, [side]);

  function endDrag({ pointerId }: PointerEvent) {
    // A second finger has another pointer id and can't end the drag. Without a drag, the
    // comparison fails too.
    if (drag.current?.pointerId !== pointerId) return;
    if (drag.current.to) {
      // Browsers send the click after the pointer is released, so clicks are ignored for a moment.
      // A press without movement has no new position and stays a click.
      ignoreClicksUntil.current = Date.now() + CLICK_PAUSE_MS;
      storeMascotSpot(drag.current.to);
    }
    drag.current = null;
    setIsDragging(false);
  }

  return {
    spot,
    side,
    size: shownSize,
    isTab,
    isDragging,
    /** True when there is no room at all. */
    isAway: !place,
    hasRoomToSpeak:
      shownSize === size && offsetToClear(bubbleBox(spot, side, width, height), texts, "up") === 0,
    /** True while the mascot is pressed. */
    isPressed: () => drag.current !== null,
    /** Releasing the mascot after a drag is not a click. */
    isClick: () => Date.now() >= ignoreClicksUntil.current,
    handlers: {
      onPointerDown(event: PointerEvent) {
        if (event.button !== 0 || open) return;
        // Capture keeps the moves coming when the pointer leaves the mascot.
        event.currentTarget.setPointerCapture(event.pointerId);
        const from = { x: event.clientX, y: event.clientY };
        drag.current = { pointerId: event.pointerId, from, box: spot, to: null };
      },
      onPointerMove({ pointerId, clientX, clientY }: PointerEvent) {
        const current = drag.current;
        if (current?.pointerId !== pointerId) return;
        const dx = clientX - current.from.x;
        const dy = clientY - current.from.y;
        if (!current.to) {
          // Moving 3 px across and 2 px down is still a click; 4 and 2 start a drag. Once it has
          // started, moving back doesn't undo it.
          if (Math.abs(dx) + Math.abs(dy) <= DRAG_STARTS_AFTER) return;
          setIsDragging(true);
          onDragStart();
        }
        const { x, y } = current.box;
        // Counted from the spot at the press, so limiting one move to the view leaves no error in
        // the next. The ref gives endDrag this position without waiting for a render.
        current.to = positionInView({ x: x + dx, y: y + dy }, width, height);
        setDragged(current.to);
      },
      onPointerUp: endDrag,
      onPointerCancel: endDrag,
    },
  };
}
