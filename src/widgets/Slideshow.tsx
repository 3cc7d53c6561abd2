import { type ReactNode, useState } from "react";
import { useLang } from "../base/lang";
import { COLORS } from "../base/tokens";
import { useReducedMotion } from "../lib/hooks";
import { SlideControls } from "./SlideControls";
import { useSlides } from "./use-slides";

type Slide = {
  key: string;
  content: ReactNode;
  /** Seconds per slide. */
  seconds: number;
};

type SlideshowProps = {
  /** The accessible name. */
  label: string;
  slides: readonly Slide[];
  /** Colour of the current slide's dot. */
  color?: string;
};

/**
 * Shows slides in turn, in the space of the tallest one. It pauses while it has the mouse or the
 * focus, and for people who prefer reduced motion.
 */
export function Slideshow({ label, slides, color = COLORS.textPrimary }: SlideshowProps) {
  const [isHeld, setIsHeld] = useState(false);
  const { t } = useLang();
  const wantsStillness = useReducedMotion();
  const seconds = slides.map((slide) => slide.seconds);
  const { shown, go, isPaused, setIsPaused, touch } = useSlides(seconds, isHeld || wantsStillness);
  const count = slides.length;

  return (
    <section
      aria-label={label}
      aria-roledescription={t("carousel", "স্লাইড শো")}
      // Otherwise a swipe to the right goes back in the browser's history.
      className="relative touch-pan-y touch-pinch-zoom"
      onMouseEnter={() => setIsHeld(true)}
      onMouseLeave={() => setIsHeld(false)}
      onFocus={() => setIsHeld(true)}
      onBlur={() => setIsHeld(false)}
      {...touch}
    >
      <div className="grid">
        {slides.map(({ key, content }, at) => (
          // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
          <div
            key={key}
            role="group"
            aria-roledescription={t("slide", "স্লাইড")}
            aria-label={t(`${at + 1} of ${count}`, `${count}টির ${at + 1} নম্বর`)}
            inert={at !== shown}
            className={`col-start-1 row-start-1 grid min-w-0 transition-opacity duration-500 ${at === shown ? "z-1" : "opacity-0"}`}
          >
            {content}
          </div>
        ))}
      </div>
      {count > 1 && (
        <SlideControls
          names={[t("Previous", "আগেরটি"), t("Next", "পরেরটি")]}
          count={count}
          shown={shown}
          onGo={go}
          isPaused={isPaused}
          onPause={wantsStillness ? undefined : setIsPaused}
          color={color}
          className="mt-1 justify-center text-muted"
        />
      )}
    </section>
  );
}
