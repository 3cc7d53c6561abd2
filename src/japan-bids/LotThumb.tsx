import { Image } from "lucide-react";
import { proxiedImageUrl } from "../platform/proxied-image";

type LotThumbProps = {
  /** The photo's URL; may be empty. */
  photo: string;
  /** The width and height in pixels. */
  size?: number;
};

/** A lot's complete photo in a small square. */
export const LotThumb = ({ photo, size = 88 }: LotThumbProps) => (
  <span
    data-thumb
    style={{ width: size, height: size }}
    className="flex shrink-0 items-center justify-center overflow-hidden rounded-card border border-line bg-image-surface text-muted"
  >
    {photo ? (
      <img
        src={proxiedImageUrl(photo)}
        alt=""
        loading="lazy"
        className="size-full object-contain"
      />
    ) : (
      <Image size={24} aria-hidden="true" />
    )}
  </span>
);
