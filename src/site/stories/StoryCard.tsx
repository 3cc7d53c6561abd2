/*
 * Draws the preview card for a customer story, with its first photo, service, title, rating, quote
 * and person, and links to the full story. It also exports the helper that joins a first name and
 * city, which StoryArticle uses so both places name the person alike. An empty name or city is
 * dropped along with its comma.
 */
import { PackageCheck, Play } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { Stars } from "../../widgets/Stars";
import { EYEBROW } from "../pages/info-look";
import { type PublicStory, storyServiceLabel } from "./story";

/** "Nusrat, Dhaka" */
export const storyPerson = ({ firstName, city }: PublicStory): string =>
  [firstName, city].filter(Boolean).join(", ");

/**
 * The prop is called s outside and story inside, so callers must pass s.
 */
export function StoryCard({ s: story }: { s: PublicStory }) {
  const { id, kind, title, firstName, itemTitle, service, quote, rating, photos } = story;
  const { t, place } = useLang();
  // The whole card is one link, so don't put another link or a button inside it. Without a photo
  // the 4:3 box still keeps its space, and cards in a row stay aligned. The rating is compared
  // with null, not tested for truth, so a 0 would still draw stars.
  return (
    <Link
      to={sitePaths.story(encodeURIComponent(id))}
      className="wrap-anywhere flex h-full flex-col overflow-hidden rounded-card border border-line hover:border-muted"
    >
      <div className="relative aspect-[4/3] bg-image-surface">
        {photos[0] && (
          <img
            src={dailyItemImageSrc(photos[0])}
            alt={t(`${itemTitle} delivered to ${firstName}`, `${firstName}-এর হাতে ${itemTitle}`)}
            loading="lazy"
            className="absolute inset-0 size-full object-cover"
          />
        )}
        {kind === "video" && (
          <span className="absolute top-3 left-3 inline-flex items-center gap-1.5 rounded-full bg-ink px-3 py-1 font-semibold text-white text-xs">
            <Play size={12} fill="currentColor" aria-hidden="true" />
            {t("Video review", "ভিডিও রিভিউ")}
          </span>
        )}
      </div>
      <div className="flex flex-1 flex-col gap-2 p-4">
        <p className={EYEBROW}>
          {storyServiceLabel(service)} · {t("Delivered", "পৌঁছেছে")}
        </p>
        <h3 className="text-base">{title}</h3>
        {rating !== null && (
          <p>
            <Stars value={rating} size={14} />
          </p>
        )}
        {quote && <p className="line-clamp-3 text-sm">“{quote}”</p>}
        <p className="mt-auto flex items-center gap-1.5 pt-1 text-muted text-sm">
          <PackageCheck size={16} aria-hidden="true" className="shrink-0" />
          {place(storyPerson(story))}
        </p>
      </div>
    </Link>
  );
}
