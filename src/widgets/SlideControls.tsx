/*
 * Controls for a slideshow whose state lives in the parent: dots, arrows and an optional pause
 * button. The dots and the arrows report the wanted slide through the same callback, and the slide
 * shown changes only when the parent passes a new number. The dots can also be used without the
 * rest.
 */
import { ChevronLeft, ChevronRight, Pause, Play } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../base/lang";

type SlideDotsProps = {
  count: number;
  /**
   * Zero-based, while the labels count from one: slide 0 is announced as slide 1.
   */
  shown: number;
  /**
   * The arrows pass the neighbouring number without checking the range. With 3 slides, going back
   * from 0 asks for -1 and going on from 2 asks for 3, so the receiver must wrap or limit it.
   */
  onGo: (to: number) => void;
  /** Colour of the current slide's dot. */
  color?: string | undefined;
};

/** One dot per slide, which opens it. */
export const SlideDots = ({ count, shown, onGo, color }: SlideDotsProps) => {
  const { t } = useLang();
  return (
    <div className="flex justify-center">
      {Array.from({ length: count }, (_, at) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
          key={at}
          type="button"
          aria-label={t(`Show slide ${at + 1}`, `${at + 1} নম্বর স্লাইড`)}
          aria-current={at === shown ? "true" : undefined}
          onClick={() => onGo(at)}
          className="flex h-11 items-center px-2"
        >
          <span
            className={`h-2 rounded-full bg-current transition-all forced-colors:bg-[ButtonText] ${at === shown ? "w-6" : "w-2 opacity-50"}`}
            style={at === shown ? { color } : undefined}
          />
        </button>
      ))}
    </div>
  );
};

type SlideControlsProps = SlideDotsProps & {
  /** Labels of the previous and next buttons. */
  names?: readonly [previous: string, next: string];
  /**
   * Held by the parent. The pause button sends the opposite: while this is true, a press calls
   * `onPause(false)`.
   */
  isPaused?: boolean;
  /** Missing when the slides don't change automatically. */
  onPause?: ((isPaused: boolean) => void) | undefined;
  className?: string;
};

/**
 * The props of the dots are collected in `dots` and passed on whole, while the arrows take `shown`
 * and `onGo` from the same object.
 */
export const SlideControls = ({
  names,
  isPaused = false,
  onPause,
  className = "",
  ...dots
}: SlideControlsProps) => {
  const { t } = useLang();
  const [previous, next] = names ?? [
    t("Previous slide", "আগের স্লাইড"),
    t("Next slide", "পরের স্লাইড"),
  ];
  return (
    <div className={`flex items-center ${className}`}>
      <Control label={previous} onPress={() => dots.onGo(dots.shown - 1)}>
        <ChevronLeft size={20} />
      </Control>
      <SlideDots {...dots} />
      <Control label={next} onPress={() => dots.onGo(dots.shown + 1)}>
        <ChevronRight size={20} />
      </Control>
      {onPause && (
        <Control
          label={isPaused ? t("Play slideshow", "স্লাইড চালু করুন") : t("Pause slideshow", "স্লাইড থামান")}
          onPress={() => onPause(!isPaused)}
        >
          {isPaused ? <Play size={16} /> : <Pause size={16} />}
        </Control>
      )}
    </div>
  );
};

type ControlProps = { label: string; onPress: () => void; children: ReactNode };

/**
 * A round button that holds just an icon, so the label is its only name for screen readers. The
 * hover colour derives from the text colour and thus suits light and dark slides.
 */
const Control = ({ label, onPress, children }: ControlProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={onPress}
    className="flex size-11 items-center justify-center rounded-full hover:bg-current/10"
  >
    {children}
  </button>
);
