import { X } from "lucide-react";
import { useLang } from "../base/lang";
import { bannerCover, bannerMedia, type HeroBanner } from "./hero-banner";
import { youtubeEmbedUrl } from "./youtube";

type BannerPlayerProps = { banner: HeroBanner; onClose: () => void };

/** Covers the slide with a player for a video with sound. */
export function BannerPlayer({ banner, onClose }: BannerPlayerProps) {
  const { t } = useLang();
  return (
    <div className="absolute inset-0 z-3 bg-black">
      {banner.kind === "youtube" ? (
        <iframe
          src={youtubeEmbedUrl(banner.youtubeId)}
          title={t("Video", "ভিডিও")}
          allow="autoplay; encrypted-media; picture-in-picture; fullscreen"
          allowFullScreen
          referrerPolicy="strict-origin-when-cross-origin"
          className="size-full"
        />
      ) : (
        // biome-ignore lint/a11y/useMediaCaption: a banner's film comes without captions.
        <video
          src={bannerMedia(banner)}
          poster={bannerCover(banner) || undefined}
          controls
          autoPlay
          playsInline
          onEnded={onClose}
          className="size-full object-contain"
        />
      )}
      <button
        type="button"
        // Takes the focus, because the button that opened the player has disappeared.
        ref={(element) => element?.focus({ preventScroll: true })}
        aria-label={t("Close video", "ভিডিও বন্ধ করুন")}
        onClick={onClose}
        className="absolute top-2 right-2 flex size-11 items-center justify-center rounded-full bg-black/60 text-white hover:bg-black"
      >
        <X size={20} aria-hidden="true" />
      </button>
    </div>
  );
}
