/*
 * Shows one item of the list in one of three forms: a placeholder while its shop page is being
 * read, a short refusal when it is forbidden, or the full card with name, notices, fields and
 * price. Every edit goes up through onChange as a partial change and comes back as a new item;
 * only the price field keeps text of its own. The quote and the problem are worked out by the
 * page.
 */
import { ArrowUpRight, X } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { conditionFromJapan } from "../../auction/lot-condition";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatYen } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../pricing/categories";
import { MAX_LINE_QUANTITY } from "../../pricing/proxy-pricing";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { QuantityStepper } from "../../widgets/QuantityStepper";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import type { InstantQuoteLine } from "../instant-quote";
import { OTHER_SHOP_LABEL } from "../marketplaces";
import { clampQuantity, parseYen, type RequestDraftItem } from "../request-draft";
import { BuyAtOnce } from "./BuyAtOnce";
import { ItemPriceBox } from "./ItemPriceBox";
import { RequestItemPhoto } from "./RequestItemPhoto";
import { SourceNote } from "./SourceNote";

type RequestItemCardProps = {
  /** The position in the list, starting at 0. */
  at: number;
  /**
   * Its key becomes the id of the list element, which is how the link form finds a new card to
   * scroll to.
   */
  item: RequestDraftItem;
  /**
   * Null as long as no total can be shown, for example while the rate loads or when the item is
   * sold out. A hint takes its place unless the item is sold out.
   */
  quote: InstantQuoteLine | null;
  /**
   * Changes only the text shown without a quote: with a price present the card says that it is
   * working, otherwise it asks for the price.
   */
  isRateLoading: boolean;
  /** The customer's existing order for this item; may be empty. */
  orderId: string;
  /**
   * Null also while the page holds a problem back, so the red border and the message always appear
   * together.
   */
  problem: Sentence | null;
  /**
   * Takes just the fields that change; the page applies them to the item with this key.
   */
  onChange: (changes: Partial<RequestDraftItem>) => void;
  onRemove: () => void;
};

/** An item on the customer's list, with its price including delivery. */
export function RequestItemCard({
  at,
  item,
  quote,
  isRateLoading,
  orderId,
  problem,
  onChange,
  onRemove,
}: RequestItemCardProps) {
  const { t, say, named } = useLang();
  // The order of the branches below counts. Reading comes first, then forbidden, so a forbidden
  // item never reaches the fields where a price could be typed. readError has two roles: for a
  // forbidden item it is the reason for the refusal, otherwise a warning that asks for the yen
  // price.
  const { state, url, marketplace, condition, soldOut, isForbidden, readError } = item;
  return (
    <li
      id={item.key}
      className={`scroll-mt-4 rounded-card border bg-white md:scroll-mt-44 ${problem ? "border-live" : "border-line"}`}
    >
      <div className="flex items-center gap-2 py-1 pr-1 pl-3 sm:pl-4">
        <p className="min-w-0 grow truncate text-muted text-sm">
          <b className="font-semibold text-ink">
            {at + 1}.{" "}
            {marketplace === OTHER_SHOP_LABEL ? t(marketplace, "অন্য জাপানি শপ") : marketplace}
          </b>
          {condition && ` · ${named(conditionFromJapan(condition))}`}
        </p>
        <button
          type="button"
          aria-label={t(`Remove item ${at + 1}`, `${at + 1} নম্বর পণ্যটি সরান`)}
          onClick={onRemove}
          className="flex size-11 shrink-0 items-center justify-center rounded-card text-muted hover:bg-alt hover:text-ink"
        >
          <X size={18} aria-hidden="true" />
        </button>
      </div>
      {state === "reading" ? (
        <ReadingItem item={item} />
      ) : isForbidden ? (
        <div className="grid gap-2 px-3 pb-3 sm:px-4 sm:pb-4">
          <ShopLink item={item} />
          <Notice tone="problem" role="alert">
            {say(readError)}
          </Notice>
          {problem && <ItemProblem text={problem} />}
        </div>
      ) : (
        <div className="grid gap-4 px-3 pb-3 sm:px-4 sm:pb-4">
          <div className="flex gap-3 sm:gap-4">
            <RequestItemPhoto address={item.imageUrl} />
            <div className="grid min-w-0 grow content-start gap-1.5">
              <ItemName item={item} onChange={onChange} />
              {url && <ShopLink item={item} />}
            </div>
          </div>
          {url && <SourceNote url={url} />}
          {orderId && (
            <Notice tone="warning" role="status">
              {t(
                "You have ordered this already, and there is only one of it.",
                "এটি আপনি আগেই অর্ডার করেছেন, আর এটি একটিই আছে।",
              )}{" "}
              <Link to={accountPaths.quote(orderId)} className="underline">
                {t("See the order", "অর্ডারটি দেখুন")}
              </Link>
            </Notice>
          )}
          {soldOut && (
            <Notice tone="problem" role="alert">
              {t(
                `Sold out on ${marketplace} — it can't be bought, so no price is shown. Remove it, or paste another link.`,
                `${marketplace}-এ বিক্রি হয়ে গেছে — কেনা যাবে না, তাই দাম দেখানো হচ্ছে না। এটি সরিয়ে দিন, বা অন্য লিংক দিন।`,
              )}
            </Notice>
          )}
          <BuyNowPriceNote item={item} />
          {readError && (
            <Notice tone="warning" role="alert">
              {say(readError)}{" "}
              {t(
                "Type the yen price from the shop page below — Zemora checks the rest.",
                "শপের পেজ থেকে ইয়েনে দাম নিচে লিখুন — বাকিটা Zemora চেক করবে।",
              )}
            </Notice>
          )}
          <ItemFields item={item} onChange={onChange} />
          {quote && <ItemPriceBox quote={quote} />}
          {!quote && !soldOut && (
            <p className="rounded-card bg-alt p-3 text-muted text-sm sm:p-4">
              {isRateLoading && item.priceJpy
                ? t("Working out today’s price…", "আজকের দাম হিসাব হচ্ছে…")
                : t("Add the yen price to see the total.", "মোট দেখতে ইয়েন দাম দিন।")}
            </p>
          )}
          {!orderId && <BuyAtOnce item={item} quote={quote} />}
          {problem && <ItemProblem text={problem} />}
        </div>
      )}
    </li>
  );
}

/** The page scrolls here when the list can't be sent. */
const ItemProblem = ({ text }: { text: Sentence }) => (
  <div data-problem>
    <Problem text={text} />
  </div>
);

function ReadingItem({ item: { marketplace, url } }: { item: RequestDraftItem }) {
  const { t } = useLang();
  // A shop without a name of its own would read badly in the sentence. Rakuten gives "Reading
  // Rakuten…", the label for other shops gives "Reading the page…".
  const isNamed = marketplace !== OTHER_SHOP_LABEL;
  return (
    <div aria-busy="true" className="flex gap-3 px-3 pb-3 sm:gap-4 sm:px-4 sm:pb-4">
      <Skeleton className="size-20 shrink-0 sm:size-28" />
      <div className="min-w-0 grow">
        <p role="status" className="font-semibold text-sm">
          {t(
            `Reading ${isNamed ? marketplace : "the page"}…`,
            `${isNamed ? marketplace : "পেজটি"} পড়া হচ্ছে…`,
          )}
        </p>
        <p className="mt-1 line-clamp-2 text-muted text-xs">{url}</p>
        <Skeleton className="mt-3 h-4 w-2/3" />
      </div>
    </div>
  );
}

/**
 * For the parts of the card that can edit the item; taken from the card's own props, so the types
 * can't drift apart.
 */
type ItemPartProps = Pick<RequestItemCardProps, "item" | "onChange">;

function ItemName({ item: { state, title }, onChange }: ItemPartProps) {
  const { t } = useLang();
  // Used as the placeholder and as the accessible name, because the field has no visible label and
  // a placeholder disappears once something is typed.
  const label = t("Item name (e.g. Seiko 5 watch SRPD55)", "পণ্যের নাম (যেমন Seiko 5 watch SRPD55)");
  // A title read from the shop page is shown as plain text and can't be edited. It is marked as
  // Japanese so that screen readers and fonts treat it so. In the other states that reach this
  // part, the customer types the name.
  if (state === "ready") {
    return (
      <p lang="ja" className="line-clamp-3 font-semibold">
        {title}
      </p>
    );
  }
  return (
    <TextField
      aria-label={label}
      placeholder={label}
      value={title}
      maxLength={300}
      onChange={(title) => onChange({ title })}
    />
  );
}

function ShopLink({ item: { marketplace, url } }: { item: RequestDraftItem }) {
  const { t } = useLang();
  // The same rule as in ReadingItem: the general label is replaced by "shop", so the link says
  // "Open in shop".
  const isNamed = marketplace !== OTHER_SHOP_LABEL;
  return (
    <ExternalLink
      href={url}
      className="inline-flex min-h-9 items-center gap-1 justify-self-start font-medium text-proxy-ink text-sm underline-offset-2 hover:underline pointer-coarse:min-h-11"
    >
      {t(`Open in ${isNamed ? marketplace : "shop"}`, `${isNamed ? marketplace : "শপে"} দেখুন`)}
      <ArrowUpRight size={14} aria-hidden="true" />
    </ExternalLink>
  );
}

/** Some auctions can also be bought immediately at a fixed price. */
function BuyNowPriceNote({ item }: { item: RequestDraftItem }) {
  const { t } = useLang();
  const { soldOut, buyNowJpy, priceJpy } = item;
  // Worth a note only when the fixed price differs from the price shown. With a bid of 3,000 and a
  // fixed price of 5,000 the note appears; with 5,000 for both, with no fixed price, or once sold,
  // it doesn't.
  if (soldOut || !buyNowJpy || buyNowJpy === priceJpy) return null;
  const price = formatYen(buyNowJpy);
  return (
    <p className="text-sm">
      {t(
        `Price = the current bid (it can still go up). Buy-it-now (即決) is ${price} — write "buy now" in the note if you want it at that price.`,
        `দাম = এখনকার বিড (আরও বাড়তে পারে)। সরাসরি কেনার দাম (即決) ${price} — এই দামে নিতে চাইলে নোটে "buy now" লিখুন।`,
      )}
    </p>
  );
}

function ItemFields({ item, onChange }: ItemPartProps) {
  const { t, named } = useLang();
  // hasChoices only drops "(optional)" from the label of the note; nothing here forces the
  // customer to fill it in. The hint about a guessed category is for items in the ready state,
  // since only those were read from a page.
  const { state, url, priceJpy, isPriceTyped, quantity, category, notes, hasChoices } = item;
  // A price from the shop page is shown as fixed text. isPriceTyped is needed for pages without a
  // price: after the first digit of 12,800 the item already has the price 1, and without the flag
  // the input would turn into plain text at that moment. The price field therefore sets the flag
  // with every change.
  const isPriceRead = state === "ready" && priceJpy !== null && !isPriceTyped;
  // An item without a link may have no known price yet, so a budget is accepted in its place.
  const priceLabel = url
    ? t("Price in Japan", "জাপানে দাম")
    : t("Price or budget (¥)", "দাম বা বাজেট (¥)");
  return (
    <div className="grid items-start gap-4 sm:grid-cols-2">
      <div className="grid grid-cols-[minmax(0,1fr)_auto] gap-4">
        {isPriceRead ? (
          <div className="never-covered">
            <p className="mb-1.5 font-semibold text-sm">{priceLabel}</p>
            <p className="flex h-11 items-center font-semibold tabular-nums">
              {formatYen(priceJpy)}
            </p>
          </div>
        ) : (
          <PriceField
            label={priceLabel}
            priceJpy={priceJpy}
            onChange={(price) => onChange({ priceJpy: price, isPriceTyped: true })}
          />
        )}
        <div>
          <p className="mb-1.5 font-semibold text-sm">{t("Quantity", "পরিমাণ")}</p>
          <QuantityStepper
            value={quantity}
            max={MAX_LINE_QUANTITY}
            labels={{ less: t("One less", "একটি কম"), more: t("One more", "আরেকটি") }}
            onChange={(next) => onChange({ quantity: clampQuantity(next) })}
          />
        </div>
      </div>
      <Select
        label={`${t("Kind of item", "পণ্যের ধরন")} ${t("(sets delivery)", "(ডেলিভারি ঠিক করে)")}`}
        hint={
          state === "ready" &&
          t(
            "Guessed from the item name — change it if it is wrong.",
            "পণ্যের নাম দেখে ধরা হয়েছে — ভুল হলে বদলে দিন।",
          )
        }
        value={category}
        onChange={(category) => onChange({ category })}
        options={PRICING_CATEGORIES.map((key) => [key, named(pricingCategoryLabel(key))] as const)}
      />
      <div className="sm:col-span-2">
        <TextField
          label={
            hasChoices
              ? t("Size, colour or note", "সাইজ, রং বা নোট")
              : `${t("Size, colour or note", "সাইজ, রং বা নোট")} ${t("(optional)", "(ঐচ্ছিক)")}`
          }
          placeholder={t("e.g. Black, size M", "যেমন কালো, সাইজ M")}
          maxLength={1_000}
          value={notes}
          onChange={(notes) => onChange({ notes })}
        />
      </div>
    </div>
  );
}

type PriceFieldProps = {
  label: string;
  /**
   * Used for the first text only; see the state below.
   */
  priceJpy: number | null;
  /**
   * Gets null when the text gives no price, so the item goes back to having none.
   */
  onChange: (priceJpy: number | null) => void;
};

/** Keeps the text as typed, such as "¥12,800". */
function PriceField({ label, priceJpy, onChange }: PriceFieldProps) {
  // Read once, when the field is first rendered: 900 starts as "900" and null as an empty field. A
  // later change of priceJpy from outside doesn't rewrite the text.
  const [text, setText] = useState(priceJpy?.toString() ?? "");
  return (
    <TextField
      label={label}
      inputMode="numeric"
      placeholder="¥"
      value={text}
      onChange={(text) => {
        // Text and number go separate ways: the field keeps "12,800" while the item gets 12800.
        // Showing the parsed number instead would remove the comma under the customer's fingers
        // and could move the cursor.
        setText(text);
        onChange(parseYen(text));
      }}
    />
  );
}
