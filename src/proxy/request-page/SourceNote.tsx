/*
 * Shows a short note on the terms of buying, chosen by the kind of site that the link belongs to.
 * An auction gets a link to the bidding page that carries the product address along, a flea market
 * gets a text with the fee, and any other kind gets the plain shop text.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, withQuery } from "../../base/paths";
import { toBengaliDigits } from "../../lib/numbers";
import { linkSourceKind } from "../../pricing/item-source";
import { useMasterPricing } from "../../pricing/stored-pricing";

/** Explains the conditions for buying from this kind of site. */
export function SourceNote({ url }: { url: string }) {
  const { t } = useLang();
  const { auctionFeePct } = useMasterPricing().pricing.proxy;
  // The auction percentage is used for flea markets too. A value of 10 gives "10%", and the
  // Bengali text gets the same with Bengali digits.
  const fee = `${auctionFeePct}%`;
  const feeBn = toBengaliDigits(fee);
  const kind = linkSourceKind(url);
  if (kind === "auction") {
    return (
      <Link
        to={withQuery(auctionPaths.japan, { url })}
        className="inline-flex min-h-11 items-center font-medium text-auction-ink text-sm underline underline-offset-2 hover:no-underline"
      >
        {t(
          `Auction — the price can still go up. Zemora fee ${fee}. Bid on it with Zem Bid →`,
          `নিলাম — দাম আরও বাড়তে পারে। Zemora ফি ${feeBn}। Zem Bid দিয়ে বিড করুন →`,
        )}
      </Link>
    );
  }
  return (
    <p className="text-muted text-sm">
      {kind === "flea"
        ? t(
            `Flea market — one used item at a fixed price; it can sell out fast. Zemora fee ${fee}.`,
            `ফ্লি মার্কেট — একটি ব্যবহৃত পণ্য, নির্দিষ্ট দাম; দ্রুত বিক্রি হয়ে যেতে পারে। Zemora ফি ${feeBn}।`,
          )
        : t("Shop link — direct purchase at the shop price.", "শপ লিংক — শপের দামে সরাসরি কেনা।")}
    </p>
  );
}
