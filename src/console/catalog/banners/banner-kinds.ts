import { CirclePlay, Clapperboard, Film, Image, type LucideIcon } from "lucide-react";
import type { BannerKind, BannerStatus } from "../../../site/banners/hero-banner";
import type { PillStyle } from "../../../staff/kit/order-status";

export const BANNER_STATUS_PILLS: Record<BannerStatus, PillStyle> = {
  live: { label: "Live", bg: "#ECFDF5", color: "#047857" },
  off: { label: "Off", bg: "#F3F4F6", color: "#4B5563" },
  scheduled: { label: "Scheduled", bg: "#EFF6FF", color: "#1D4ED8" },
  ended: { label: "Ended", bg: "#FEF3C7", color: "#92400E" },
  incomplete: { label: "Needs media", bg: "#FEF2F2", color: "#B91C1C" },
};

export const BANNER_KIND_LABELS: Record<
  BannerKind,
  { label: string; hint: string; icon: LucideIcon }
> = {
  image: { label: "Image", hint: "Photo or graphic", icon: Image },
  animation: { label: "Animation", hint: "Short MP4, loops silently", icon: Film },
  video: { label: "Video with sound", hint: "MP4 with sound, ▶ play button", icon: Clapperboard },
  youtube: { label: "YouTube", hint: "Paste a YouTube link", icon: CirclePlay },
};
