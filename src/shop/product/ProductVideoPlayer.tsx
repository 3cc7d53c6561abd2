import { Play } from "lucide-react";
import { useLang } from "../../base/lang";
import type { ProductVideo } from "../product-video";

type ProductVideoPlayerProps = { video: ProductVideo; title: string; autoplay?: boolean };

/** Fills its container. */
export function ProductVideoPlayer({ video, title, autoplay = false }: ProductVideoPlayerProps) {
  const { t } = useLang();
  // Returning here also narrows the type, so the code below can read `embedUrl`.
  if (video.kind === "file") {
    return (
      <video
        src={video.url}
        controls
        playsInline
        preload="metadata"
        autoPlay={autoplay}
        className="size-full bg-black"
      >
        <track kind="captions" />
      </video>
    );
  }
  // The autoplay parameter is joined with "&", so `embedUrl` must already contain a "?" with at
  // least one parameter.
  return (
    <iframe
      src={autoplay ? `${video.embedUrl}&autoplay=1` : video.embedUrl}
      title={`${title} — ${t("product video", "পণ্যের ভিডিও")}`}
      allow="accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture"
      allowFullScreen
      loading="lazy"
      referrerPolicy="strict-origin-when-cross-origin"
      className="size-full border-0 bg-black"
    />
  );
}

/** A placeholder for a video; `size` is the size of its play icon. */
export function VideoThumb({ video, size }: { video: ProductVideo; size: number }) {
  // Only the "youtube" kind has a picture; a file shows just the icon on the dark background. The
  // icon's circle is positioned too, otherwise the absolute picture would cover it. With a size of
  // 48 the circle is 48 pixels wide and the symbol in it 24.
  return (
    <span className="relative flex size-full items-center justify-center overflow-hidden bg-ink">
      {video.kind === "youtube" && (
        <img
          src={video.thumbUrl}
          alt=""
          loading="lazy"
          className="absolute inset-0 size-full object-cover opacity-80"
        />
      )}
      <span
        className="relative flex items-center justify-center rounded-full bg-white text-ink"
        style={{ width: size, height: size }}
      >
        <Play size={size / 2} fill="currentColor" aria-hidden="true" />
      </span>
    </span>
  );
}
