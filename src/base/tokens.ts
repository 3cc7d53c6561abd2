/*
 * Holds the colours, fonts and page width that the site's styles share, as plain constants without
 * logic. The tables for services are keyed by `ServiceKind`, so a new kind fails to compile until
 * it has its colours and its badge.
 */
import type { ServiceKind } from "./services";

/** The base palette. Tailwind's colour names use it too. */
export const COLORS = {
  bgWhite: "#FFFFFF",
  bgAlt: "#F8FAF9",
  imageSurface: "#F5F6F7",
  border: "#E5E7EB",
  secondaryBorder: "#D1D5DB",
  textPrimary: "#191919",
  textSecondary: "#59636E",
  action: "#191919",
  actionText: "#FFFFFF",
  accent: "#146B52",
  accentSurface: "#EDF7F2",
  focusRing: "#2563EB",
  statusSuccess: "#166534",
  statusWarning: "#B45309",
  statusInfo: "#1E40AF",
  statusLive: "#B91C1C",
  cardRadius: "10px",
} as const;

/** The greys of the staff console. */
export const CONSOLE_COLORS = {
  dark: "#0F1115",
  darkHover: "#23262D",
  heading: "#111827",
  text: "#374151",
  muted: "#5B6472",
  faint: "#626B79",
} as const;

/**
 * Every service has to fill all seven roles, so a component can use a role without knowing the
 * service.
 */
export type ServiceColors = Record<
  "solid" | "solidHover" | "onSolid" | "ink" | "tint" | "tintStrong" | "border",
  string
>;

/**
 * `onSolid` is chosen per service: shop's light yellow takes near-black, while the blue and the
 * red take white.
 */
export const SERVICE_THEME: Record<ServiceKind, ServiceColors> = {
  shop: {
    solid: "#FFC42E",
    solidHover: "#F5B400",
    onSolid: "#1A1A1A",
    ink: "#8A5300",
    tint: "#FFF9E3",
    tintStrong: "#FFEFB3",
    border: "#F7D774",
  },
  proxy: {
    solid: "#2563EB",
    solidHover: "#1D4ED8",
    onSolid: "#FFFFFF",
    ink: "#1E40AF",
    tint: "#F0F6FF",
    tintStrong: "#DCE9FF",
    border: "#BFD4FE",
  },
  auction: {
    solid: "#DC2626",
    solidHover: "#B91C1C",
    onSolid: "#FFFFFF",
    ink: "#B91C1C",
    tint: "#FFF4F4",
    tintStrong: "#FFE1E1",
    border: "#FCC8C8",
  },
};

/** Colours of Zem Wallet. */
export const WALLET_THEME = {
  yellow: "#FFE500",
  yellowHover: "#F2D600",
  yellowSoft: "#FFFBDB",
  yellowLine: "#F2DF6B",
  ink: "#0A0A0A",
  green: "#137A3E",
  red: "#B42318",
} as const;

/** Colours of Zemora B2B. */
export const B2B_THEME = {
  accent: "#D6001C",
  accentDark: "#A80016",
  tint: "#FFF2F3",
  border: "#F9CDD3",
} as const;

/**
 * Each `text` repeats the `ink` of the same service in `SERVICE_THEME`. The values are copies, so
 * a change to one has to be made in both.
 */
export const SERVICE_BADGES: Record<ServiceKind, { text: string; bg: string; label: string }> = {
  proxy: { text: "#1E40AF", bg: "#EFF6FF", label: "Zem Proxy" },
  auction: { text: "#B91C1C", bg: "#FEF2F2", label: "Zem Auction" },
  shop: { text: "#8A5300", bg: "#FFF7D6", label: "Zem Shop" },
};

export const DISPLAY_FONT_STACK =
  "'Plus Jakarta Sans', 'Inter', -apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, sans-serif";
/**
 * Browsers choose a font for each character, so Bengali letters, which Inter lacks, come from the
 * Noto family further down the list.
 */
export const BODY_FONT_STACK =
  "'Inter', 'Inter to come', 'Noto Sans Bengali', -apple-system, sans-serif";

/** The maximum width of a page's content, in pixels. */
export const CONTENT_MAX_WIDTH = 1280;
