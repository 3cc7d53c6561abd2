/*
 * Draws the mascot with its speech bubble and unread badge, and turns presses into either a drag
 * or an activation. Hooks supply the position, the mood and the eyes; the component joins them and
 * decides what is visible. The parent owns whether the panel is open, and is told of clicks and of
 * the mascot's side. In the other direction it sends moods and bubbles through the ref. One button
 * serves both dragging and clicking, so the position hook has to say which it was.
 */
import { MessageCircle, X } from "lucide-react";
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { bubbleHangs, type MascotSide } from "./mascot-position";
import { useEyeMovement } from "./use-eye-movement";
import { useMascotMood } from "./use-mascot-mood";
import { useMascotPosition } from "./use-mascot-position";
import { type Mood, ZemuFigure } from "./ZemuFigure";

/**
 * What the parent can order at a given moment, apart from the props, which describe a lasting
 * state.
 */
export type MascotHandle = {
  setEmotion: (mood: Mood) => void;
  /** Shows a speech bubble for `ms`; 5 seconds by default. */
  say: (text: string, sub?: string, ms?: number) => void;
  /**
   * Removes the bubble before its time is over.
   */
  hush: () => void;
  focus: () => void;
};

type AssistantMascotProps = {
  ref?: Ref<MascotHandle>;
  /** True while the assistant's panel is open. */
  open: boolean;
  unread: number;
  /** Uses a smaller mascot, for busy pages. */
  compact: boolean;
  /**
   * Called for opening and closing alike; the parent knows which is due.
   */
  onActivate: () => void;
  /**
   * Lets the parent place the panel on the mascot's side.
   */
  onSide: (side: MascotSide) => void;
};

/** The mascot in a corner of the page. It opens the assistant's panel and can be dragged. */
export function AssistantMascot({
  ref,
  open,
  unread,
  compact,
  onActivate,
  onSide,
}: AssistantMascotProps) {
  const { t } = useLang();
  const { bubble, say, hush } = useSpeechBubble();
  const place = useMascotPosition({ open, compact, onSide, onDragStart: hush });
  const [mood, setMood] = useMascotMood(place.isPressed);
  const eyes = useEyeMovement({
    isDragging: place.isDragging,
    // A function, so that the press is looked up at the time of the call rather than at the last
    // render.
    mayBlink: () => mood !== "sleeping" && !place.isPressed(),
  });
  const isScrolling = useIsScrolling();
  const button = useRef<HTMLButtonElement>(null);
  // The mascot is fixed to the window, so focusing it needn't move the page.
  const focus = () => button.current?.focus({ preventScroll: true });
  // Without a dependency list the handle is renewed after each render and holds the current
  // functions.
  useImperativeHandle(ref, () => ({ setEmotion: setMood, say, hush, focus }));

  const { spot, side, size, isTab, isDragging } = place;
  // A bubble that may not show keeps its timer running, and appears if the obstacle goes away in
  // time.
  const speaks = bubble !== null && !open && !place.isAway && place.hasRoomToSpeak;
  // Joined only to the label of the closed state: with 3 unread messages it ends in " (3 new)".
  const news = unread > 0 ? t(` (${unread} new)`, ` (${unread}টি নতুন)`) : "";
  return (
    <div
      data-floating
      className={`fixed top-0 left-0 z-50 ${isDragging ? "" : "transition-[transform,opacity] duration-300 ease-out"} ${place.isAway ? "pointer-events-none opacity-0" : ""}`}
      style={{ ...size, transform: `translate(${spot.x}px, ${spot.y}px)` }}
    >
      {speaks && (
        <button
          type="button"
          onClick={() => {
            // The bubble doesn't have the drag handlers, so this needs no `isClick`.
            hush();
            onActivate();
          }}
          className={`absolute ${bubbleHangs(spot) ? "top-full mt-1" : "bottom-full mb-1"} w-max max-w-60 rounded-2xl border border-line bg-white px-4 py-2.5 text-left text-sm shadow-lg transition duration-300 starting:translate-y-2 starting:opacity-0 ${side === "left" ? "left-0 rounded-bl-sm" : "right-0 rounded-br-sm"}`}
        >
          <span className="block font-semibold">{bubble.text}</span>
          {bubble.sub && <span className="mt-0.5 block text-muted text-xs">{bubble.sub}</span>}
        </button>
      )}
      <button
        ref={button}
        type="button"
        {...place.handlers}
        onClick={() => place.isClick() && onActivate()}
        aria-label={
          open
            ? t("Close help", "সাহায্য বন্ধ করুন")
            : t("Chat with Zemu, the Zemora assistant", "Zemora-র সহকারী Zemu-র সাথে চ্যাট করুন") + news
        }
        aria-expanded={open}
        title={
          open ? undefined : t("Zemu — help & chat (drag to move)", "Zemu — সাহায্য ও চ্যাট (টেনে সরান)")
        }
        className={`relative block size-full touch-none select-none transition-transform duration-200 ${side === "left" ? "origin-bottom-left" : "origin-bottom-right"} ${isTab ? "" : "rounded-3xl"} ${isScrolling && !open && !isTab ? "scale-50" : ""} ${isDragging ? "cursor-grabbing" : ""}`}
      >
        {isTab ? (
          <span
            className={`flex size-full items-center justify-center bg-accent text-white ${side === "left" ? "rounded-r-card" : "rounded-l-card"}`}
          >
            <MessageCircle size={12} aria-hidden="true" />
          </span>
        ) : (
          <ZemuFigure
            mood={mood}
            dragging={isDragging}
            waving={speaks && mood === "happy"}
            eyes={eyes}
          />
        )}
        {open ? (
          <span className="-right-1 absolute top-0 grid size-6 place-items-center rounded-full bg-ink text-white ring-2 ring-white">
            <X size={14} aria-hidden="true" />
          </span>
        ) : (
          unread > 0 && (
            <span className="-right-1 absolute top-0 min-w-6 rounded-full bg-live px-1.5 py-1 text-center font-bold text-white text-xs tabular-nums ring-2 ring-white">
              {unread > 99 ? "99+" : unread}
            </span>
          )
        )}
      </button>
    </div>
  );
}

/** Used to shrink the mascot while somebody scrolls: it may cover what they look for. */
function useIsScrolling(): boolean {
  const [isScrolling, setIsScrolling] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const onScroll = () => {
      setIsScrolling(true);
      // Each scroll event starts the 300 ms anew, so the mascot grows back only after a pause.
      clearTimeout(timer);
      timer = setTimeout(() => setIsScrolling(false), 300);
    };
    // `passive` promises not to stop the scrolling, so the browser needn't wait for the handler.
    window.addEventListener("scroll", onScroll, { passive: true });
    return () => {
      clearTimeout(timer);
      window.removeEventListener("scroll", onScroll);
    };
  }, []);
  return isScrolling;
}

function useSpeechBubble() {
  const [bubble, setBubble] = useState<{ text: string; sub: string } | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps a pending timer from outliving the mascot.
  useEffect(() => () => clearTimeout(timer.current), []);

  const hush = () => {
    clearTimeout(timer.current);
    setBubble(null);
  };
  const say = (text: string, sub = "", ms = 5_000) => {
    // Without this, a bubble shown at 4 seconds would vanish at 5 with the timer of one shown at
    // 0, instead of staying until 9.
    clearTimeout(timer.current);
    setBubble({ text, sub });
    timer.current = setTimeout(hush, ms);
  };
  return { bubble, say, hush };
}
