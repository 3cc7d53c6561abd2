import { type PointerEvent, type ReactNode, useEffect, useRef } from "react";
import { prefersReducedMotion } from "../../../lib/hooks";

const MAX_DEGREES = 7;

/**
 * A card that tilts towards the mouse; the animation is in motion.css. Only style variables
 * change, so the content doesn't render again.
 */
export function TiltCard({ children }: { children: ReactNode }) {
  const card = useRef<HTMLElement>(null);
  const frame = useRef(0);
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  function set(variables: Record<string, string>) {
    for (const [name, value] of Object.entries(variables)) {
      card.current?.style.setProperty(name, value);
    }
  }

  function lean({ currentTarget, pointerType, clientX, clientY }: PointerEvent) {
    if (pointerType === "touch" || prefersReducedMotion()) return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    const x = (clientX - left) / width;
    const y = (clientY - top) / height;
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(() => {
      set({
        "--rx": `${((0.5 - y) * 2 * MAX_DEGREES).toFixed(2)}deg`,
        "--ry": `${((x - 0.5) * 2 * MAX_DEGREES).toFixed(2)}deg`,
        "--gx": `${(x * 100).toFixed(1)}%`,
        "--gy": `${(y * 100).toFixed(1)}%`,
      });
      card.current?.setAttribute("data-tilting", "true");
    });
  }

  function rest() {
    cancelAnimationFrame(frame.current);
    set({ "--rx": "0deg", "--ry": "0deg" });
    card.current?.removeAttribute("data-tilting");
  }

  return (
    // The outer element doesn't tilt; otherwise the card's edge could move away from the mouse.
    <div className="zm-tilt-stage h-full" onPointerMove={lean} onPointerLeave={rest}>
      <article
        ref={card}
        className="zm-tilt group relative flex h-full flex-col rounded-card border border-line bg-white"
      >
        {children}
        <span aria-hidden="true" className="zm-tilt-glare" />
      </article>
    </div>
  );
}
