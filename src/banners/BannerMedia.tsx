import { type CSSProperties, useEffect, useRef } from "react";
import { edgeBackground, type MediaSize } from "./banner-frame";
import { bannerMedia, bannerPicture, type HeroBanner, phoneMedia } from "./hero-banner";

const POSITIONS: Record<HeroBanner["focus"], string> = {
  center: "50% 50%",
  left: "20% 50%",
  right: "80% 50%",
  top: "50% 20%",
  bottom: "50% 80%",
};

const LAYER = "absolute inset-0 size-full";

export type BannerMediaProps = {
  banner: HeroBanner;
  isCurrent: boolean;
  isPhone: boolean;
  /** Stops videos from playing automatically. */
  isStill: boolean;
  /** Called with the picture's size when it has loaded. */
  onSize?: ((size: MediaSize) => void) | undefined;
};

/** The picture or muted video of a banner, or the cover picture of a video with sound. */
export function BannerMedia({ banner, isCurrent, isPhone, isStill, onSize }: BannerMediaProps) {
  const { kind, fit, focus } = banner;
  const onPhone = isPhone ? phoneMedia(banner) : "";
  const media = onPhone || bannerMedia(banner);
  const picture = bannerPicture(banner, isPhone);
  const look = {
    className: `${LAYER} ${fit === "fill" ? "object-cover" : "object-contain"}`,
    style: { objectPosition: fit === "fill" ? POSITIONS[focus] : undefined },
    onSize,
  };
  if (kind === "animation" && !isStill) {
    return (
      <>
        {fit === "whole" && <EdgeFill banner={banner} picture={picture} hasEdges={!onPhone} />}
        <SilentFilm key={media} {...look} src={media} poster={picture} isPlaying={isCurrent} />
      </>
    );
  }
  if (!picture) return <div className={`${LAYER} bg-[#111]`} />;
  return (
    <>
      {fit === "whole" && <EdgeFill banner={banner} picture={picture} hasEdges={!onPhone} />}
      <Picture {...look} src={picture} isCurrent={isCurrent} />
    </>
  );
}

type EdgeFillProps = {
  banner: HeroBanner;
  picture: string;
  /** True when the stored edge colours belong to the shown picture. */
  hasEdges: boolean;
};

/** Fills the space around a picture that is smaller than the frame. */
function EdgeFill({ banner, picture, hasEdges }: EdgeFillProps) {
  const { edgeL, edgeR, mediaW, mediaH } = banner;
  if (hasEdges && edgeL.length > 0 && edgeR.length > 0) {
    const aspectRatio = mediaW && mediaH ? mediaW / 2 / mediaH : undefined;
    return (
      <div aria-hidden="true" className={`${LAYER} flex`}>
        <EdgeHalf colours={edgeL} aspectRatio={aspectRatio} />
        <EdgeHalf colours={edgeR} aspectRatio={aspectRatio} />
      </div>
    );
  }
  if (!picture) return null;
  return (
    <img
      src={picture}
      alt=""
      loading="lazy"
      className={`${LAYER} scale-125 object-cover blur-2xl saturate-150`}
    />
  );
}

type EdgeHalfProps = { colours: readonly string[]; aspectRatio: number | undefined };

/**
 * Shows a gradient of the edge colours beside the picture, and continues the first and last
 * colour above and below it.
 */
const EdgeHalf = ({ colours, aspectRatio }: EdgeHalfProps) => (
  <div className="flex h-full w-1/2 flex-col">
    <div className="grow" style={{ background: colours[0] }} />
    <div
      className={`max-h-full w-full ${aspectRatio ? "" : "h-full"}`}
      style={{ background: edgeBackground(colours), aspectRatio }}
    />
    <div className="grow" style={{ background: colours.at(-1) }} />
  </div>
);

type ShownProps = {
  src: string;
  className: string;
  style: CSSProperties;
  onSize: BannerMediaProps["onSize"];
};

function Picture({ onSize, isCurrent, ...image }: ShownProps & { isCurrent: boolean }) {
  const report = (element: HTMLImageElement | null) => {
    if (element?.complete && element.naturalWidth)
      onSize?.({ width: element.naturalWidth, height: element.naturalHeight });
  };
  return (
    <img
      {...image}
      // A cached picture may have loaded before React could listen for it.
      ref={report}
      onLoad={({ currentTarget }) => report(currentTarget)}
      alt=""
      loading={isCurrent ? "eager" : "lazy"}
      draggable={false}
    />
  );
}

/** A muted video that plays only while it is visible. */
function SilentFilm({
  onSize,
  isPlaying,
  poster,
  ...film
}: ShownProps & { isPlaying: boolean; poster: string }) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const video = element.current;
    if (!video || !isPlaying) return;
    const observer = new IntersectionObserver(
      ([entry]) => {
        // Phones in battery-saving mode don't allow this; the poster then stays.
        if (entry?.isIntersecting) video.play().catch(() => {});
        else video.pause();
      },
      { threshold: 0.2 },
    );
    observer.observe(video);
    return () => {
      observer.disconnect();
      video.pause();
    };
  }, [isPlaying]);
  return (
    <video
      {...film}
      ref={element}
      poster={poster || undefined}
      muted
      loop
      playsInline
      preload={isPlaying ? "auto" : "none"}
      aria-hidden="true"
      tabIndex={-1}
      onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) => {
        if (videoWidth) onSize?.({ width: videoWidth, height: videoHeight });
      }}
    />
  );
}
