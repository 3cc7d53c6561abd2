import { ChevronLeft, ChevronRight, Pause, Play } from "lucide-react";
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { COLORS } from "../base/tokens";
import { useReducedMotion } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";

export type Slide = {
  key: string;
  content: ReactNode;
  /** How long it stands before the next one comes. */
  seconds: number;
};

type SlideshowProps = {
  /** Names it for screen readers. */
  label: string;
  slides: readonly Slide[];
  /** Of the dot that stands for the current slide. */
  color?: string;
  /** The controls stand in the corner of the slides, not below them. */
  isOverlaid?: boolean;
};

const SWIPE = 50;

/**
 * Shows one slide after another, all in the space of the tallest. It stands still while somebody
 * points at it or works in it, and for those who don't want things to move.
 */
export function Slideshow({
  label,
  slides,
  color = COLORS.textPrimary,
  isOverlaid = false,
}: SlideshowProps) {
  const [current, setCurrent] = useState(0);
  const [isPaused, setIsPaused] = useState(false);
  const [isHeld, setIsHeld] = useState(false);
  const wantsStillness = useReducedMotion();
  const touchedAt = useRef<number | null>(null);
  const count = slides.length;
  const shown = current % count;
  const go = (to: number) => setCurrent((to + count) % count);

  const next = useEffectEvent(() => go(shown + 1));
  const seconds = slides[shown]?.seconds ?? 0;
  const isRunning = count > 1 && !isPaused && !isHeld && !wantsStillness;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide has its own time.
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(next, seconds * SECOND_MS);
    return () => clearTimeout(timer);
  }, [isRunning, seconds, shown]);

  return (
    <section
      aria-label={label}
      aria-roledescription="carousel"
      // Else the browser takes a swipe to the right for its own way back.
      className="relative touch-pan-y touch-pinch-zoom"
      onMouseEnter={() => setIsHeld(true)}
      onMouseLeave={() => setIsHeld(false)}
      onFocus={() => setIsHeld(true)}
      onBlur={() => setIsHeld(false)}
      onTouchStart={({ touches }) => {
        touchedAt.current = touches[0]?.clientX ?? null;
      }}
      onTouchEnd={({ changedTouches }) => {
        const moved = (changedTouches[0]?.clientX ?? 0) - (touchedAt.current ?? 0);
        if (count > 1 && Math.abs(moved) > SWIPE) go(shown + (moved < 0 ? 1 : -1));
      }}
    >
      <div className="grid">
        {slides.map(({ key, content }, at) => (
          // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
          <div
            key={key}
            role="group"
            aria-roledescription="slide"
            aria-label={`${at + 1} of ${count}`}
            inert={at !== shown}
            className={`col-start-1 row-start-1 grid min-w-0 transition-opacity duration-500 ${at === shown ? "z-1" : "opacity-0"}`}
          >
            {content}
          </div>
        ))}
      </div>
      {count > 1 && (
        <div
          className={`flex items-center justify-center ${isOverlaid ? "absolute right-2 bottom-2 z-2 rounded-full bg-black/50 px-1 text-white" : "mt-1 text-muted"}`}
        >
          <Control label="Previous" isOptional={isOverlaid} onPress={() => go(shown - 1)}>
            <ChevronLeft size={20} />
          </Control>
          {slides.map(({ key }, at) => (
            <button
              key={key}
              type="button"
              aria-label={`Show slide ${at + 1}`}
              aria-current={at === shown ? "true" : undefined}
              onClick={() => go(at)}
              className={`flex items-center px-1 ${isOverlaid ? "h-9" : "h-11"}`}
            >
              <span
                className={`h-2 rounded-full bg-current transition-all ${at === shown ? "w-6" : "w-2 opacity-40"}`}
                style={at === shown && !isOverlaid ? { color } : undefined}
              />
            </button>
          ))}
          <Control label="Next" isOptional={isOverlaid} onPress={() => go(shown + 1)}>
            <ChevronRight size={20} />
          </Control>
          {!wantsStillness && (
            <Control
              label={isPaused ? "Play slideshow" : "Pause slideshow"}
              onPress={() => setIsPaused(!isPaused)}
            >
              {isPaused ? <Play size={16} /> : <Pause size={16} />}
            </Control>
          )}
        </div>
      )}
    </section>
  );
}

type ControlProps = {
  label: string;
  /** Phones do without it where room is short: people swipe there. */
  isOptional?: boolean;
  onPress: () => void;
  children: ReactNode;
};

const Control = ({ label, isOptional = false, onPress, children }: ControlProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={onPress}
    className={`flex size-9 items-center justify-center rounded-full hover:bg-current/10 ${isOptional ? "max-md:hidden" : ""}`}
  >
    {children}
  </button>
);
