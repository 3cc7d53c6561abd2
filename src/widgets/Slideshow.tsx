import { type ReactNode, useState } from "react";
import { useLang } from "../base/lang";
import { COLORS } from "../base/tokens";
import { useReducedMotion } from "../lib/hooks";
import { SlideControls } from "./SlideControls";
import { useSlides } from "./use-slides";

type Slide = {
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
};

/**
 * Shows one slide after another, all in the space of the tallest. It stands still while somebody
 * points at it or works in it, and for those who don't want things to move.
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
      // Else the browser takes a swipe to the right for its own way back.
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
