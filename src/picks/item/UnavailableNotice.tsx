/*
 * Tells visitors why an item can't be bought any more and sends them on to the other picks or to
 * the page for their own Japan link.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import type { Sentence } from "../../lib/sentence";
import { Notice } from "../../widgets/Notice";
import type { Unavailability } from "./unavailability";

/**
 * The Record type demands a sentence for every reason, so a new Unavailability value won't compile
 * until it has one here.
 */
const SENTENCES: Record<Unavailability, Sentence> = {
  "auction ended": { en: "This auction has ended.", bn: "নিলামটি শেষ হয়ে গেছে।" },
  sold: { en: "This item has been sold.", bn: "দুঃখিত, পণ্যটি বিক্রি হয়ে গেছে।" },
  unavailable: {
    en: "This item is no longer available.",
    bn: "দুঃখিত, পণ্যটি আর পাওয়া যাচ্ছে না।",
  },
};

/**
 * Rendered only when there is a reason. The second sentence is built from pieces around two links,
 * and the explicit spaces are needed because JSX drops whitespace at line breaks.
 */
export function UnavailableNotice({ gone }: { gone: Unavailability }) {
  const { t, say } = useLang();
  return (
    <Notice tone="problem" role="status">
      <p>{say(SENTENCES[gone])}</p>
      <p className="mt-1 font-normal text-ink">
        {t("See more items from Japan in", "জাপানের আরও পণ্য দেখুন:")}{" "}
        <Link to={proxyPaths.picks} className="underline hover:no-underline">
          Rudar'u Rovad
        </Link>
        {t(", or", " অথবা")}{" "}
        <Link to={proxyPaths.home} className="underline hover:no-underline">
          {t("send us any Japan link", "যেকোনো জাপানি লিংক পাঠান")}
        </Link>
        {t(".", "।")}
      </p>
    </Notice>
  );
}
