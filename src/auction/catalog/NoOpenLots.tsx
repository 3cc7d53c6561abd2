/*
 * Fills the catalogue while nothing is open for bids, from fixed data alone: it takes no props and
 * loads no lots. An empty state links to selling and to Japanese auctions, then come the numbered
 * steps, then a grid of sample items with guide prices. The samples are marked as examples in both
 * the section's intro and on the cards, and the cards have no link, so that nobody takes them for
 * lots to bid on.
 */
import { Gavel } from "lucide-react";
import { Link } from "react-router";
import { HOME_SAMPLE_AUCTION_ITEMS } from "../../banners/marketing-samples";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";

/**
 * Array order is display order, and the number in the circle is the index plus one: "Bid" gets 1,
 * "Delivered" gets 3. The English title is also the React key, so two steps can't share one. The 3
 * days for payment are plain text in both languages, not read from a setting, so a new deadline
 * has to be written in both.
 */
const STEPS = [
  {
    title: { en: "Bid", bn: "বিড করুন" },
    text: {
      en: "Set the most you will pay. Zemora bids for you, one step at a time.",
      bn: "সর্বোচ্চ কত দেবেন ঠিক করুন। Zemora ধাপে ধাপে আপনার হয়ে বিড করবে।",
    },
  },
  {
    title: { en: "Win & pay", bn: "জিতুন ও পেমেন্ট করুন" },
    text: {
      en: "Pay within 3 days of winning. Zemora confirms the payment.",
      bn: "জেতার ৩ দিনের মধ্যে পেমেন্ট করুন।",
    },
  },
  {
    title: { en: "Delivered", bn: "ডেলিভারি" },
    text: {
      en: "Zem Logistics brings it to your door anywhere in Bangladesh.",
      bn: "Zem Logistics সারা দেশে আপনার দরজায় পৌঁছে দেবে।",
    },
  },
];

/** Shown when there are no open lots: explains how auctions work and what is sold. */
export function NoOpenLots() {
  // `t` takes the two languages as separate arguments, while `say` takes one object with `en` and
  // `bn`. The steps need the object form because they are defined outside the component, before a
  // language is known.
  const { t, say } = useLang();
  // Nothing here checks whether lots are open, so whoever renders this has to. In the sample grid,
  // an origin of "JP" is labelled as Japan and any other value as Bangladesh. The square aspect
  // ratio reserves room for lazily loaded images, so the text below them doesn't jump.
  return (
    <div className="grid grid-cols-1 gap-10">
      <div className="rounded-card border border-line-strong border-dashed">
        <EmptyState
          icon={<Gavel size={40} aria-hidden="true" />}
          title={t("No lots are open right now", "এখন কোনো লটে বিড চলছে না")}
          text={t(
            "New lots go live as soon as they pass Zemora’s check. List the first one, or bid on Japanese auctions with Zem Bid meanwhile.",
            "নতুন লট এলেই এখানে দেখবেন। ততক্ষণ Zem Bid দিয়ে জাপানি নিলামে বিড করুন।",
          )}
        >
          <Link to={auctionPaths.sell} className={buttonClass("auction")}>
            {t("Sell an item", "পণ্য বিক্রি করুন")}
          </Link>
          <Link to={auctionPaths.japan} className={buttonClass("plain")}>
            {t("Bid on Yahoo! Auctions", "Yahoo! Auctions-এ বিড করুন")}
          </Link>
        </EmptyState>
      </div>
      <section>
        <h2 className="mb-4 text-lg">
          {t("How a Zem Auction lot works", "Zem Auction যেভাবে চলে")}
        </h2>
        <ol className="grid gap-3 md:grid-cols-3 md:gap-4">
          {STEPS.map(({ title, text }, at) => (
            <li key={title.en} className="flex gap-4 rounded-card border border-line p-4">
              <b className="flex size-9 shrink-0 items-center justify-center rounded-full bg-auction text-auction-on">
                {at + 1}
              </b>
              <div>
                <h3 className="text-base">{say(title)}</h3>
                <p className="mt-1 text-muted text-sm">{say(text)}</p>
              </div>
            </li>
          ))}
        </ol>
      </section>
      <section>
        <h2 className="text-lg">{t("The kind of lots that sell here", "এখানে যেমন লট বিক্রি হয়")}</h2>
        <p className="mb-4 text-muted text-sm">
          {t(
            "Examples with guide prices — not live lots",
            "শুধু উদাহরণ, আনুমানিক দামসহ — এগুলোতে বিড চলছে না",
          )}
        </p>
        <ul className="grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-5">
          {HOME_SAMPLE_AUCTION_ITEMS.map(({ id, title, guideBdt, origin, image, alt }) => (
            <li key={id} className="rounded-card border border-line">
              <img
                src={image}
                alt={alt}
                loading="lazy"
                className="aspect-square w-full rounded-t-[9px] bg-image-surface object-contain"
              />
              <div className="grid gap-1 p-3">
                <p className="text-muted text-xs">
                  {origin === "JP"
                    ? t("Example · from Japan", "উদাহরণ · জাপান থেকে")
                    : t("Example · from Bangladesh", "উদাহরণ · বাংলাদেশ থেকে")}
                </p>
                <p className="line-clamp-2 min-h-10 font-medium text-sm">{title}</p>
                <p className="text-sm tabular-nums">
                  {t(`Guide ${formatTaka(guideBdt)}`, `আনুমানিক ${formatTaka(guideBdt)}`)}
                </p>
              </div>
            </li>
          ))}
        </ul>
      </section>
    </div>
  );
}
