/*
 * Maps each banner status and kind to the label, colours, hint and icon that staff see. Both
 * tables are a `Record` over the whole union, so a new status or kind fails type checking until it
 * has an entry here.
 */
import { CirclePlay, Clapperboard, Film, Image, type LucideIcon } from "lucide-react";
import type { BannerKind, BannerStatus } from "../../../banners/hero-banner";
import type { PillStyle } from "../../../staff/kit/order-status";
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";

export const BANNER_STATUS_PILLS: Record<BannerStatus, PillStyle> = {
  live: { label: "Live", ...GREEN },
  off: { label: "Off", ...GREY },
  scheduled: { label: "Scheduled", ...BLUE },
  ended: { label: "Ended", ...AMBER },
  incomplete: { label: "Needs media", ...RED },
};

/**
 * The icons are components, not rendered elements, so whoever shows them chooses size and
 * attributes.
 */
export const BANNER_KIND_LABELS: Record<
  BannerKind,
  { label: string; hint: string; icon: LucideIcon }
> = {
  image: { label: "Image", hint: "Photo or graphic", icon: Image },
  animation: { label: "Animation", hint: "Short MP4, loops silently", icon: Film },
  video: { label: "Video with sound", hint: "MP4 with sound, ▶ play button", icon: Clapperboard },
  youtube: { label: "YouTube", hint: "Paste a YouTube link", icon: CirclePlay },
};
