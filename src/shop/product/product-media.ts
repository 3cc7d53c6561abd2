import type { Lang } from "../../base/lang";
import type { ProductVideo } from "../product-video";

export type MediaItem = { kind: "photo"; src: string } | { kind: "video"; video: ProductVideo };

/** The photos, followed by the video. */
export const mediaOf = (photos: readonly string[], video: ProductVideo | null): MediaItem[] => [
  ...photos.map((src) => ({ kind: "photo" as const, src })),
  ...(video ? [{ kind: "video" as const, video }] : []),
];

/** "Photo 2 of 3", or "Product video". */
export function mediaLabel(items: readonly MediaItem[], at: number, t: Lang["t"]): string {
  if (items[at]?.kind === "video") return t("Product video", "পণ্যের ভিডিও");
  const photos = items.filter(({ kind }) => kind === "photo").length;
  return t(`Photo ${at + 1} of ${photos}`, `${photos}টি ছবির ${at + 1} নম্বর`);
}

/** Continues with the first item after the last, and the other way round. */
export const wrapIndex = (index: number, count: number): number =>
  ((index % count) + count) % count;

/** The properties shared by both forms of the gallery. */
export type GalleryProps = {
  items: MediaItem[];
  /** Describes the pictures for screen readers. */
  title: string;
  index: number;
  /** Accepts any whole number: after the last item comes the first. */
  onIndex: (index: number) => void;
};
