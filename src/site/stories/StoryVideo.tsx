/*
 * Shows a customer's video in one of three ways, chosen from its URL: an embedded YouTube player,
 * a native player for a video file, or a link out with a cover picture. The branches run in that
 * order, and the link catches what the first two don't take.
 */
import { ExternalLink as ExternalIcon, Play } from "lucide-react";
import { useLang } from "../../base/lang";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { ExternalLink } from "../../widgets/ExternalLink";
import { type StoryVideoKind, storyVideoKind, youtubeVideoId } from "./story-video";

/**
 * Names for the "Watch on" label. Kinds without an entry get the general wording "the video site".
 */
const SITES: Partial<Record<StoryVideoKind, string>> = {
  facebook: "Facebook",
  instagram: "Instagram",
  tiktok: "TikTok",
};

const FRAME = "aspect-[9/16] max-h-[520px] w-full overflow-hidden rounded-card bg-ink";

type StoryVideoProps = { url: string; title: string; poster?: string };

/** A customer's video. It plays here if its site allows that; otherwise there is a link. */
export function StoryVideo({ url, title, poster }: StoryVideoProps) {
  const { t } = useLang();
  const kind = storyVideoKind(url);
  const site = kind && SITES[kind];
  // Stays null for other kinds and when no id is found. A YouTube URL without an id therefore ends
  // up as a link, not a broken player.
  const youtubeId = kind === "youtube" ? youtubeVideoId(url) : null;
  const cover = dailyItemImageSrc(poster);
  if (youtubeId) {
    return (
      <iframe
        src={`https://www.youtube-nocookie.com/embed/${youtubeId}?rel=0`}
        title={title}
        loading="lazy"
        allow="accelerometer; encrypted-media; gyroscope; picture-in-picture"
        allowFullScreen
        referrerPolicy="strict-origin-when-cross-origin"
        className={FRAME}
      />
    );
  }
  // With preload set to metadata, the browser is asked to hold back the full video until it is
  // played. An empty cover becomes undefined, so no empty poster attribute is written.
  if (kind === "file") {
    return (
      // biome-ignore lint/a11y/useMediaCaption: customers send no captions with their videos.
      <video
        src={url}
        controls
        preload="metadata"
        poster={cover || undefined}
        aria-label={title}
        className={FRAME}
      />
    );
  }
  // The URL is passed on if it starts with https, in upper or lower case. Other schemes, such as
  // http, give a null href.
  return (
    <ExternalLink
      href={/^https:/i.test(url) ? url : null}
      className={`group relative flex flex-col items-center justify-center gap-3 text-white ${FRAME}`}
    >
      {cover && (
        <img
          src={cover}
          alt=""
          loading="lazy"
          className="absolute inset-0 size-full object-cover opacity-60 group-hover:opacity-50"
        />
      )}
      <span className="relative flex size-14 items-center justify-center rounded-full bg-white text-ink">
        <Play size={24} fill="currentColor" aria-hidden="true" />
      </span>
      <span className="relative flex items-center gap-1.5 px-3 text-center font-semibold text-sm">
        {t(`Watch on ${site ?? "the video site"}`, site ? `${site}-এ দেখুন` : "ভিডিও দেখুন")}
        <ExternalIcon size={16} aria-hidden="true" className="shrink-0" />
      </span>
    </ExternalLink>
  );
}
