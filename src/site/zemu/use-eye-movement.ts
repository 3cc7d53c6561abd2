/*
 * Moves and blinks an SVG group through two separate loops: pointer moves request an animation
 * frame that shifts the group, and a chain of timeouts switches its data-blink attribute on and
 * off. The caller attaches the returned ref to the group. One effect starts and stops both loops,
 * and starts neither when reduced motion is preferred.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { useReducedMotion } from "../../lib/hooks";

const BLINK_MS = 150;
const FARTHEST_LOOK = 3.5;

/** Makes the eyes blink and follow the pointer, except for people who prefer reduced motion. */
export function useEyeMovement({
  isDragging,
  mayBlink,
}: {
  isDragging: boolean;
  mayBlink: () => boolean;
}) {
  const eyes = useRef<SVGGElement>(null);
  const still = useReducedMotion();
  // Effect events read the latest props, so a drag doesn't restart the effect and reset the blink
  // timer.
  const looks = useEffectEvent(() => !isDragging);
  const blinks = useEffectEvent(mayBlink);

  useEffect(() => {
    if (still) return;
    let frame = 0;
    let pointer = { x: 0, y: 0 };
    const look = () => {
      frame = 0;
      const box = eyes.current?.ownerSVGElement?.getBoundingClientRect();
      if (!eyes.current || !box || !looks()) return;
      const dx = pointer.x - (box.left + box.width / 2);
      const dy = pointer.y - (box.top + box.height / 2);
      // A pointer 130 px away shifts the eyes by 130 / 65 = 2; from 227.5 px on, the shift stays
      // at 3.5.
      const distance = Math.min(FARTHEST_LOOK, Math.hypot(dx, dy) / 65);
      const angle = Math.atan2(dy, dx);
      const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance];
      eyes.current.style.transform = `translate(${x}px, ${y}px)`;
    };
    const onMove = ({ clientX, clientY }: PointerEvent) => {
      pointer = { x: clientX, y: clientY };
      // A nonzero id means that a frame is pending, so several moves share one look at the latest
      // pointer. The look sets it back to 0, or no further frame would be requested.
      frame ||= requestAnimationFrame(look);
    };

    let timer: ReturnType<typeof setTimeout>;
    const blink = () => {
      // Kept for the inner timeout, so that the element that got the attribute also loses it.
      const element = blinks() ? eyes.current : null;
      element?.setAttribute("data-blink", "");
      timer = setTimeout(() => {
        element?.removeAttribute("data-blink");
        // Blinks start 1.8 to 4.8 seconds apart, as the closed time is subtracted here.
        timer = setTimeout(blink, 1_800 - BLINK_MS + Math.random() * 3_000);
      }, BLINK_MS);
    };
    timer = setTimeout(blink, 2_000);

    window.addEventListener("pointermove", onMove, { passive: true });
    return () => {
      window.removeEventListener("pointermove", onMove);
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [still]);

  return eyes;
}
