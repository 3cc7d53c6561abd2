/*
 * Stacks the slides in one grid cell and fades between them, so the cell is as high as its tallest
 * slide and nothing jumps at a turn. The index of the current slide is the one state behind the
 * colours, the controls and which slide is not inert. It is changed by the timer, by a swipe and
 * by the controls; pointer and focus hold the timer's turns back.
 */
import { BadgeCheck, Banknote, type LucideIcon, Truck } from "lucide-react";
import { useDeferredValue, useEffect, useRef, useState } from "react";
import { useLang } from "../../../base/lang";
import { SERVICE_THEME } from "../../../base/tokens";
import { useReducedMotion } from "../../../lib/hooks";
import { SECOND_MS } from "../../../lib/time";
import { SlideControls } from "../../../widgets/SlideControls";
import { useSwipe } from "../../../widgets/use-swipe";
import { ServiceSlideView } from "./ServiceSlideView";
import type { ServiceSlide } from "./use-service-slides";

const TURN_MS = 7 * SECOND_MS;
/** Starts with buying from Japanese shops, because no competitor offers that. */
const FIRST_SEEN = 1;

const PROMISES: [LucideIcon, string][] = [
  [BadgeCheck, "Checked in Japan"],
  [Banknote, "Transparent Pricing"],
  [Truck, "Nationwide BD Delivery"],
];

/** A slideshow about the three services, in their colours. */
export function ServicesCarousel({ slides }: { slides: readonly ServiceSlide[] }) {
  const [current, setCurrent] = useState(FIRST_SEEN);
  const { t } = useLang();
  // Refs instead of state: the running interval reads the present value, and a pointer passing
  // over the section causes no render.
  const isPointedAt = useRef(false);
  const hasFocus = useRef(false);
  const wantsStillness = useReducedMotion();
  // The other slides render after the first one. Their space is already reserved.
  const areAllThere = useDeferredValue(true, false);
  // The first render holds just the slide at FIRST_SEEN, but the count and the labels come from
  // the full list, so "2 of 3" is right from the start.
  const count = slides.length;
  // The result is spread onto the section after its own handlers, so a handler of the same name in
  // it would replace the one written there.
  const swipe = useSwipe((step) => go(current + step));

  // The current index is not a dependency, so going to a slide by hand doesn't restart the seven
  // seconds.
  useEffect(() => {
    if (wantsStillness) return;
    const timer = setInterval(() => {
      // The updater form is needed because this closure outlives many renders: with the index
      // captured at the start it would set 2 again and again. A turn that falls into a pause is
      // dropped, not made up for later.
      if (!isPointedAt.current && !hasFocus.current) setCurrent((at) => (at + 1) % count);
    }, TURN_MS);
    return () => clearInterval(timer);
  }, [wantsStillness, count]);

  function go(to: number) {
    // Adding the count first keeps the remainder from being negative. With three slides, back from
    // 0 gives (-1 + 3) % 3 = 2, and on from 2 gives (3 + 3) % 3 = 0.
    setCurrent((to + count) % count);
  }

  // With no slide at this index, as in an empty list, the section takes the proxy colours.
  const colors = SERVICE_THEME[slides[current]?.service ?? "proxy"];
  return (
    <section
      aria-label={t("Zemora services", "Zemora-র সার্ভিস")}
      aria-roledescription={t("carousel", "স্লাইড শো")}
      className="touch-pan-y touch-pinch-zoom border-b transition-colors duration-500"
      style={{ background: colors.tint, borderColor: colors.border }}
      onMouseEnter={() => {
        isPointedAt.current = true;
      }}
      onMouseLeave={() => {
        isPointedAt.current = false;
      }}
      onFocus={() => {
        hasFocus.current = true;
      }}
      onBlur={() => {
        // React's focus and blur events bubble, so these handlers hear the controls and links
        // inside. When focus moves from one to another, blur comes first and focus sets the flag
        // again.
        hasFocus.current = false;
      }}
      {...swipe}
    >
      <div className="mx-auto flex h-full max-w-content flex-col px-4 md:px-6">
        <div className="grid min-h-154 grow grid-cols-1 md:min-h-0">
          {slides.map(
            (slide, at) =>
              (at === FIRST_SEEN || areAllThere) && (
                // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
                <div
                  key={slide.service}
                  role="group"
                  aria-roledescription={t("slide", "স্লাইড")}
                  aria-label={t(`${at + 1} of ${count}`, `${count}টির ${at + 1} নম্বর`)}
                  inert={at !== current}
                  className={`col-start-1 row-start-1 grid min-w-0 transition-opacity duration-500 ${at === current ? "z-1" : "opacity-0"}`}
                >
                  <ServiceSlideView slide={slide} isFirstSeen={at === FIRST_SEEN} />
                </div>
              ),
          )}
        </div>
        <div
          className="flex items-center border-t py-1.5 transition-colors duration-500 max-sm:justify-center"
          style={{ borderColor: colors.border }}
        >
          <SlideControls count={count} shown={current} onGo={go} color={colors.solid} />
          <ul className="ml-auto flex flex-wrap justify-end gap-x-6 text-muted text-sm max-sm:hidden">
            {PROMISES.map(([Icon, promise]) => (
              <li key={promise} className="flex items-center gap-1.5">
                <Icon size={16} aria-hidden="true" className="shrink-0 text-accent" />
                {promise}
              </li>
            ))}
          </ul>
        </div>
      </div>
    </section>
  );
}
