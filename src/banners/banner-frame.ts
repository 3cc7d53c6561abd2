import { type HeroBanner, phoneMedia } from "./hero-banner";

export type BannerVariant = "home" | "category";

export type MediaSize = { width: number; height: number };

type Frame = {
  /** The minimum and maximum aspect ratio. */
  wide: [least: number, most: number];
  phone: [least: number, most: number];
  /** The aspect ratio when no picture's size is known. */
  otherwise: number;
  maxHeight: number;
};

export const BANNER_FRAMES: Record<BannerVariant, Frame> = {
  home: { wide: [16 / 9, 4], phone: [4 / 5, 4], otherwise: 1920 / 720, maxHeight: 640 },
  category: { wide: [2, 5], phone: [1, 4], otherwise: 1920 / 600, maxHeight: 480 },
};

function ratioOf(banner: HeroBanner, isPhone: boolean): number {
  const { mediaW, mediaH, mobileW, mobileH } = banner;
  if (isPhone && phoneMedia(banner) && mobileW && mobileH) return mobileW / mobileH;
  return mediaW && mediaH ? mediaW / mediaH : 0;
}

/**
 * Returns the aspect ratio of the frame: the median of the pictures' ratios, within the limits.
 */
export function bannerFrameAspect(
  banners: readonly HeroBanner[],
  variant: BannerVariant,
  isPhone: boolean,
  measured: MediaSize | null,
): number {
  const { wide, phone, otherwise } = BANNER_FRAMES[variant];
  const ratios = banners
    .map((banner) => ratioOf(banner, isPhone))
    .filter(Boolean)
    .sort((a, b) => a - b);
  const first = measured ? measured.width / measured.height : otherwise;
  const [least, most] = isPhone ? phone : wide;
  return Math.min(most, Math.max(least, ratios[Math.floor(ratios.length / 2)] ?? first));
}

/** Returns a gradient through the colours from top to bottom. */
export function edgeBackground(colours: readonly string[]): string {
  if (colours.length < 2) return colours.join();
  const stops = colours.map(
    (colour, at) => `${colour} ${Math.round((at / (colours.length - 1)) * 100)}%`,
  );
  return `linear-gradient(to bottom, ${stops.join(", ")})`;
}
