/*
 * Turns the design tokens into Tailwind colours, corner radius, width and fonts. Everything sits
 * under `extend`, so it adds to Tailwind's own theme instead of replacing it. A nested colour
 * gives its `DEFAULT` to the bare name and its other keys to suffixes: `line` gives `border-line`
 * and `border-line-strong`. The nested `text.muted` therefore makes `text-text-muted`, a different
 * class from `text-muted`.
 */
import {
  B2B_THEME,
  BODY_FONT_STACK,
  COLORS,
  CONSOLE_COLORS,
  CONTENT_MAX_WIDTH,
  DISPLAY_FONT_STACK,
  SERVICE_THEME,
  WALLET_THEME,
} from "./src/base/tokens";

/**
 * Gives each kind in `SERVICE_THEME` a colour group of the same shape, so a kind added there gets
 * its classes without a change here. The result is spread among the fixed colours below, and there
 * order decides: a kind with the name of an earlier key, such as `info`, would replace it, and a
 * later key, such as `wallet`, would replace the kind.
 */
const serviceColors = Object.fromEntries(
  Object.entries(SERVICE_THEME).map(([kind, colors]) => [
    kind,
    {
      DEFAULT: colors.solid,
      hover: colors.solidHover,
      on: colors.onSolid,
      ink: colors.ink,
      tint: colors.tint,
      "tint-strong": colors.tintStrong,
      line: colors.border,
    },
  ]),
);

/** Class names for the design tokens: `text-muted`, `border-line`, `bg-shop`, `text-proxy-ink`, … */
export default {
  theme: {
    extend: {
      colors: {
        alt: COLORS.bgAlt,
        "image-surface": COLORS.imageSurface,
        line: { DEFAULT: COLORS.border, strong: COLORS.secondaryBorder },
        ink: COLORS.textPrimary,
        muted: COLORS.textSecondary,
        action: { DEFAULT: COLORS.action, on: COLORS.actionText, hover: "#333333" },
        accent: { DEFAULT: COLORS.accent, surface: COLORS.accentSurface },
        focus: COLORS.focusRing,
        // What a state says, with the ground and the border of its notice.
        success: { DEFAULT: COLORS.statusSuccess, tint: "#EDF7F2", line: "#BFDDCF" },
        warning: { DEFAULT: COLORS.statusWarning, tint: "#FFF9E3", line: "#F7D774" },
        info: { DEFAULT: COLORS.statusInfo, tint: "#F0F6FF", line: "#BFD4FE" },
        live: { DEFAULT: COLORS.statusLive, tint: "#FFF4F4", line: "#FCC8C8" },
        ...serviceColors,
        wallet: {
          DEFAULT: WALLET_THEME.yellow,
          hover: WALLET_THEME.yellowHover,
          soft: WALLET_THEME.yellowSoft,
          line: WALLET_THEME.yellowLine,
          ink: WALLET_THEME.ink,
          green: WALLET_THEME.green,
          red: WALLET_THEME.red,
        },
        b2b: {
          DEFAULT: B2B_THEME.accent,
          dark: B2B_THEME.accentDark,
          tint: B2B_THEME.tint,
          line: B2B_THEME.border,
        },
        console: {
          DEFAULT: CONSOLE_COLORS.dark,
          hover: CONSOLE_COLORS.darkHover,
          heading: CONSOLE_COLORS.heading,
          text: CONSOLE_COLORS.text,
          muted: CONSOLE_COLORS.muted,
          faint: CONSOLE_COLORS.faint,
        },
        // The older palette, for the start-up screens and the older pages.
        cream: "#FBFAF6",
        teal: { deep: "#146B52", light: "#5FC3A4" },
        text: { dark: "#191919", muted: "#59636E" },
      },
      borderRadius: { card: COLORS.cardRadius },
      maxWidth: { content: `${CONTENT_MAX_WIDTH}px` },
      fontFamily: { display: DISPLAY_FONT_STACK, body: BODY_FONT_STACK },
    },
  },
};
