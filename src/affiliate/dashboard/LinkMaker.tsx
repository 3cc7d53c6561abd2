/*
 * Builds an affiliate link from one of four kinds of target: a found product, a category, a site
 * page or a pasted address. Each kind keeps its input in its own state, and the active mode turns
 * that input into a Target on every render. From the target and the tag come both the long link,
 * built in the browser, and the request for a short link, which createShortLink answers. A made
 * link is shown by MadeLink and reported through onMade; a refusal ends up in the problem text.
 */
import { useState } from "react";
import { departmentBySlug, SHOP_DEPARTMENTS } from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { useCopied } from "../../lib/use-copied";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Select } from "../../widgets/Select";
import { Tabs } from "../../widgets/Tabs";
import { TextField } from "../../widgets/TextField";
import { createShortLink } from "../call-affiliate";
import { proxyRequestLinkFor, resolveAffiliateLinkInput } from "../japan-links";
import {
  buildAffiliateUrl,
  categoryLinkTitle,
  LINKABLE_SITE_PAGES,
  parseSiteLinkTarget,
} from "../links";
import type { AffiliateShortLink } from "../operations";
import { normalizeTag } from "../referral-click";
import { TagField } from "../TagField";
import { MadeLink } from "./MadeLink";
import { ProductSearch, type Target } from "./ProductSearch";

/**
 * "as const" keeps the keys as literal types, so Mode is derived from this list. Adding an entry
 * here makes the compiler ask for a matching function in targets.
 */
const MODES = [
  { key: "product", label: { en: "A product", bn: "পণ্য" } },
  { key: "category", label: { en: "A category", bn: "ক্যাটাগরি" } },
  { key: "page", label: { en: "A page", bn: "পেজ" } },
  { key: "any", label: { en: "Any link", bn: "যেকোনো লিংক" } },
] as const;

type Mode = (typeof MODES)[number]["key"];

type LinkMakerProps = {
  /**
   * Goes into the long link only; createShortLink is called without it.
   */
  code: string;
  /** The text shared from another app; may be empty. */
  sharedText: string;
  /**
   * Called after a short link was made, and not when the request was refused.
   */
  onMade: () => void;
};

/** Creates a short affiliate link to any page or product. */
export function LinkMaker({ code, sharedText, onMade }: LinkMakerProps) {
  const { t, say, named } = useLang();
  // Text shared from another app opens the "any" tab, where it is already filled in. The prop is
  // read on the first render only, so a later change of sharedText alters neither the tab nor the
  // field.
  const [mode, setMode] = useState<Mode>(sharedText ? "any" : "product");
  const [product, setProduct] = useState<Target | null>(null);
  // Starts with the first department, so the category tab has a usable target before anything is
  // picked. The empty string covers an empty department list.
  const [category, setCategory] = useState(SHOP_DEPARTMENTS[0]?.slug ?? "");
  const [page, setPage] = useState<string>(shopPaths.home);
  const [pasted, setPasted] = useState(sharedText);
  const [typedTag, setTypedTag] = useState("");
  const [made, setMade] = useState<AffiliateShortLink | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { copied, copy } = useCopied(1_800);

  // Functions rather than values, so that only the active mode's target is worked out. A null
  // result means there is nothing to link to yet, which disables the button and hides the long
  // link.
  const targets: Record<Mode, () => Target | null> = {
    product: () => product,
    category: () => ({
      url: shopPaths.category(category),
      title: categoryLinkTitle(departmentBySlug(category)?.name ?? ""),
    }),
    // The title is the English label whatever language the member reads, because it is sent along
    // with the link and not just displayed here.
    page: () => ({
      url: page,
      title: LINKABLE_SITE_PAGES.find(({ path }) => path === page)?.label.en ?? "",
    }),
    // A pasted address brings no title, so an empty one is sent. AnyLinkField checks the text with
    // the same resolver, which keeps its error in step with the disabled button.
    any: () => {
      const url = resolveAffiliateLinkInput(pasted);
      return url === null ? null : { url, title: "" };
    },
  };
  const target = targets[mode]();
  const tag = normalizeTag(typedTag);
  // An empty field is fine, since the tag is optional. Text that normalizeTag reduces to nothing
  // is an error, because the link would otherwise be made without the tag the member typed.
  const isWrongTag = typedTag !== "" && tag === "";
  // Recomputed on each render, so it follows the form without a request. The copy button compares
  // the copied text with this value: after an edit to the tag changes the link, "Copied" no longer
  // shows for the old one.
  const longLink = target ? buildAffiliateUrl(target.url, code, { tag }) : "";

  // Clears the last result and error, which belonged to the previous tab. The inputs of the other
  // tabs and the tag stay, so going back finds them as they were.
  const choose = (next: Mode) => {
    setMode(next);
    setMade(null);
    setProblem("");
  };
  const make = () =>
    run(async () => {
      // The button is disabled without a target, but the check is still needed for the type: below
      // it, target can't be null.
      if (!target) return;
      setProblem("");
      // Removing the old card before the request matters: the next MadeLink then mounts afresh and
      // is brought into view again, and a failure doesn't leave an earlier link on screen as if it
      // were the answer.
      setMade(null);
      const answer = await createShortLink(target.url, tag, target.title);
      // Leaves before setMade and onMade, so a refusal shows its reason and nothing else changes.
      if (!answer.ok) return setProblem(answer.reason);
      setMade(answer.data.link);
      onMade();
    });

  const tabs = MODES.map(({ key, label }) => ({ key, label: say(label) }));

  return (
    <div className="grid grid-cols-1 gap-4">
      <Tabs label={t("Link to", "কীসের লিংক")} tabs={tabs} value={mode} onChange={choose} />
      {/* Hidden instead of removed, so that search results and selection are kept. */}
      <div hidden={mode !== "product"}>
        <ProductSearch chosen={product} onChoose={setProduct} />
      </div>
      {mode === "category" && (
        <Select
          aria-label={t("Zem Shop category", "Zem Shop ক্যাটাগরি")}
          options={SHOP_DEPARTMENTS.map(({ slug, name }) => [slug, named(name)])}
          value={category}
          onChange={setCategory}
        />
      )}
      {mode === "page" && (
        <Select
          aria-label={t("Page", "পেজ")}
          options={LINKABLE_SITE_PAGES.map(({ path, label }) => [path, say(label)])}
          value={page}
          onChange={setPage}
        />
      )}
      {mode === "any" && <AnyLinkField value={pasted} onChange={setPasted} />}
      <TagField
        label={t(
          "Tag (optional — where you post it, so you can compare)",
          "ট্যাগ (কোথায় পোস্ট করবেন, পরে মিলিয়ে দেখতে; না দিলেও চলবে)",
        )}
        placeholder="facebook"
        error={
          isWrongTag && {
            en: "Use letters, numbers, - and _ only.",
            bn: "শুধু ইংরেজি অক্ষর, সংখ্যা, - আর _ দিন।",
          }
        }
        value={typedTag}
        onChange={setTypedTag}
      />
      <div className="flex flex-wrap items-center gap-2">
        <BusyButton busy={busy} disabled={!target || isWrongTag} onClick={make}>
          {t("Make short link", "ছোট লিংক তৈরি করুন")}
        </BusyButton>
        {longLink && (
          <button type="button" onClick={() => copy(longLink)} className={buttonClass("plain")}>
            {copied === longLink
              ? t("Copied", "কপি হয়েছে")
              : t("Copy long link", "বড় লিংক কপি করুন")}
          </button>
        )}
        {mode === "product" && !product && (
          <p className="text-muted text-sm">
            {t("Search and choose a product first.", "আগে একটি পণ্য খুঁজে বেছে নিন।")}
          </p>
        )}
      </div>
      <Problem text={problem} />
      {made && <MadeLink link={made} />}
    </div>
  );
}

/** Accepts a page of the site or an item in a Japanese shop. */
function AnyLinkField({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const { t } = useLang();
  // Blank or whitespace-only text counts as not filled in yet, so it shows no error.
  const isWrong = value.trim() !== "" && resolveAffiliateLinkInput(value) === null;
  // The site check comes first, so an address that parses as a page of the site never gets the
  // Japanese shop hint, whatever proxyRequestLinkFor would make of it.
  const isJapanese = !parseSiteLinkTarget(value) && proxyRequestLinkFor(value) !== null;
  return (
    <TextField
      label={t(
        `Paste a ${PRODUCT_DOMAIN} link — or a Japanese shop item`,
        `${PRODUCT_DOMAIN} বা জাপানি শপের পণ্যের লিংক দিন`,
      )}
      type="url"
      inputMode="url"
      placeholder={t(
        `https://${PRODUCT_DOMAIN}/… or https://jp.mercari.com/item/…`,
        `https://${PRODUCT_DOMAIN}/… বা https://jp.mercari.com/item/…`,
      )}
      value={value}
      onChange={onChange}
      error={
        isWrong &&
        t(
          `Paste a page of ${PRODUCT_DOMAIN}, or an item on a Japanese shop (Amazon Japan, Mercari, Rakuten, Yahoo!).`,
          `${PRODUCT_DOMAIN}-এর কোনো পেজ বা জাপানি শপের (Amazon Japan, Mercari, Rakuten, Yahoo!) কোনো পণ্যের লিংক দিন।`,
        )
      }
      hint={
        isJapanese &&
        t(
          "Japanese shop item → your link opens it on Zem Proxy with the price in Taka. You earn on the order like any Zemora order.",
          "জাপানি শপের পণ্য: আপনার লিংকে এটি Zem Proxy-তে টাকায় দামসহ খুলবে। Zemora-র অন্য অর্ডারের মতোই আয় পাবেন।",
        )
      }
    />
  );
}
