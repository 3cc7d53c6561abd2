/*
 * Shows one customer story in full: page metadata, heading, video and photos, the quote with its
 * rating, and links to order or read more reviews. The story arrives loaded from the page, and the
 * one piece of state is the index of the chosen photo. StoryPhotos reports a new index on a click,
 * which changes the large picture and also the image given to SeoHead.
 */
import { PackageCheck } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { proxyPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { cutText } from "../../lib/words";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Stars } from "../../widgets/Stars";
import { EYEBROW } from "../pages/info-look";
import { storyPerson } from "./StoryCard";
import { StoryPhotos } from "./StoryPhotos";
import { StoryVideo } from "./StoryVideo";
import { type PublicStory, storyServiceLabel } from "./story";

const QUOTE_IN_DESCRIPTION = 110;

/**
 * An empty city drops out together with its " in ": a watch for Nusrat in Dhaka gives "Watch
 * delivered from Japan to Nusrat in Dhaka with Zemora", and without the city "to Nusrat with
 * Zemora". The quote is shortened by cutText before it is added.
 */
const descriptionOf = ({ itemTitle, firstName, city, quote }: PublicStory): string =>
  `${itemTitle} delivered from Japan to ${firstName}${city && ` in ${city}`} with Zemora. “${cutText(quote, QUOTE_IN_DESCRIPTION)}”`;

export function StoryArticle({ story }: { story: PublicStory }) {
  const { id, kind, title, itemTitle, service, quote, rating, photos, videoUrl } = story;
  // Starts at the first photo. StoryPage keys this component by story id, so opening another story
  // resets the index.
  const [chosen, choose] = useState(0);
  const { t, place } = useLang();
  // An index past the end falls back to the first photo. With no photos this is undefined, and
  // both the photo block and the share image are left out.
  const photo = photos[chosen] ?? photos[0];
  const person = place(storyPerson(story));
  // A video story may have an empty URL. Testing both keeps the wide layout from reserving a
  // column for a player that isn't there.
  const hasVideo = kind === "video" && videoUrl !== "";
  return (
    <article className="wrap-anywhere grid grid-cols-1 gap-8">
      <SeoHead
        title={title}
        description={descriptionOf(story)}
        canonical={sitePaths.story(id)}
        ogImage={photo && dailyItemImageSrc(photo)}
      />
      <header className="grid gap-3">
        <p className={EYEBROW}>
          {storyServiceLabel(service)} · {t("Delivered from Japan", "জাপান থেকে এসেছে")}
        </p>
        <h1 className="text-xl sm:text-2xl">{title}</h1>
        <p className="flex items-start gap-2 text-muted">
          <PackageCheck size={20} aria-hidden="true" className="mt-0.5 shrink-0" />
          {[person, itemTitle].filter(Boolean).join(" · ")}
        </p>
      </header>
      <div
        className={`grid grid-cols-1 items-start gap-6 empty:hidden ${hasVideo ? "md:grid-cols-[minmax(0,320px)_minmax(0,1fr)]" : ""}`}
      >
        {hasVideo && <StoryVideo url={videoUrl} title={title} poster={photos[0]} />}
        {photo && (
          <StoryPhotos photos={photos} chosen={photo} onChoose={choose} itemTitle={itemTitle} />
        )}
      </div>
      <figure className="grid gap-3 rounded-card border border-warning-line bg-warning-tint p-5 sm:p-7">
        {rating !== null && (
          <p>
            <Stars value={rating} size={17} />
          </p>
        )}
        {quote && <blockquote className="text-lg">“{quote}”</blockquote>}
        <figcaption className="text-muted text-sm">
          — {t(`${person}. Shared with permission.`, `${person}। অনুমতি নিয়ে প্রকাশিত।`)}
        </figcaption>
      </figure>
      <div className="flex flex-wrap gap-3">
        <Link to={proxyPaths.request} className={buttonClass()}>
          {t("Order from Japan", "জাপান থেকে অর্ডার করুন")}
        </Link>
        {FACEBOOK_REVIEWS_PAGE_URL && (
          <ExternalLink href={FACEBOOK_REVIEWS_PAGE_URL} className={buttonClass("plain")}>
            {t("Reviews on Facebook", "Facebook-এর রিভিউ")}
          </ExternalLink>
        )}
      </div>
    </article>
  );
}
