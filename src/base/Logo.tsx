import { useState } from "react";
import { DISPLAY_FONT_STACK } from "./tokens";

let introPlayed = false;

/** Returns true for the first logo that asks to play the intro, once per page load. */
function useIntroOnce(intro: boolean): boolean {
  const [plays] = useState(() => {
    if (!intro || introPlayed) return false;
    introPlayed = true;
    return true;
  });
  return plays;
}

const classes = (plays: boolean, className: string): string =>
  ["zm-logo", plays && "zm-logo--intro", className].filter(Boolean).join(" ");

/** Draws the bag on its disc, in a square of 80 units. */
export function Glyph({ disc = "#000000", bag = "#FFFFFF" }: { disc?: string; bag?: string }) {
  return (
    <>
      <circle cx="40" cy="40" r="32" fill={disc} />
      <g className="zm-mark__bag" fill="none" stroke={bag} strokeWidth="3.6" strokeLinejoin="round">
        <path
          d="M31 28 V24 C31 22.8 32 21.8 33.2 21.8 H46.8 C48 21.8 49 22.8 49 24 V28"
          strokeLinecap="round"
        />
        <rect x="24" y="28" width="32" height="25" rx="4.5" />
      </g>
    </>
  );
}

type LogoMarkProps = {
  /** Width and height in pixels. */
  size?: number;
  className?: string;
  intro?: boolean;
  /** The accessible name. Without it, screen readers skip the logo. */
  title?: string;
};

export function LogoMark({ size = 36, className = "", intro = false, title }: LogoMarkProps) {
  const plays = useIntroOnce(intro);
  return (
    <svg
      className={classes(plays, className)}
      width={size}
      height={size}
      viewBox="8 8 64 64"
      focusable="false"
      role={title && "img"}
      aria-label={title}
      aria-hidden={title ? undefined : true}
    >
      <Glyph />
    </svg>
  );
}

type WordmarkProps = {
  /** Sets the height; the width follows. */
  className?: string;
  intro?: boolean;
  /** "light" is for dark backgrounds. */
  tone?: "dark" | "light";
  label?: string;
};

export function Wordmark({
  className = "",
  intro = false,
  tone = "dark",
  label = "Zemora",
}: WordmarkProps) {
  const plays = useIntroOnce(intro);
  const [ink, ground] = tone === "dark" ? ["#000000", "#FFFFFF"] : ["#FFFFFF", "#000000"];
  return (
    <svg
      className={classes(plays, className)}
      viewBox="0 0 360 80"
      overflow="visible"
      focusable="false"
      role="img"
      aria-label={label}
    >
      <Glyph disc={ink} bag={ground} />
      {/* biome-ignore lint/a11y/noAriaHiddenOnFocusable: drawn text takes no focus. */}
      <text
        aria-hidden="true"
        x="88"
        y="52"
        fill={ink}
        fontFamily={DISPLAY_FONT_STACK}
        fontSize="40"
        fontWeight="800"
        letterSpacing="-0.035em"
      >
        Zemora
      </text>
    </svg>
  );
}
