/*
 * Estimates in taka what an item from Japan will cost, starting from a shop link, a typed price or
 * both. A pasted link goes to the reading hook, which hands back the page's price and data; these
 * fill the same state that the visitor can edit, and the quote is worked out again from that state
 * on each render. Submitting carries the link or the price on to the quotation request page. The
 * hook's current reading also decides the messages, and whether the item can be ordered at all.
 */
import { ArrowRight, Link2 } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../../base/lang";
import { proxyPaths, withQuery } from "../../../base/paths";
import { parseTypedYen } from "../../../lib/typed-numbers";
import { proxiedImageUrl } from "../../../platform/proxied-image";
import {
  isPricingCategory,
  PRICING_CATEGORIES,
  pricingCategoryLabel,
} from "../../../pricing/categories";
import { useEffectiveYenRate, useMasterPricing } from "../../../pricing/stored-pricing";
import { guessDraftCategory } from "../../../proxy/guess-category";
import { instantProxyQuote } from "../../../proxy/instant-quote";
import { AmountField } from "../../../widgets/AmountField";
import { Spinner } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { QuoteBox } from "./QuoteBox";
import { useLinkPrice } from "./use-link-price";

/** Estimates the price of an item from Japan, from its link or its price. */
export function ProxyPriceCalculator() {
  const { t, say, named } = useLang();
  const navigate = useNavigate();
  const { pricing } = useMasterPricing();
  // Until the rate is ready there is no quote, and the order button stays disabled.
  const { rate, ready } = useEffectiveYenRate();
  const [link, setLink] = useState("");
  // Kept as typed text, so that commas, a yen sign or a half-finished number stay in the field.
  // The starting value gives the visitor an example quote as soon as the rate is ready.
  const [yen, setYen] = useState("10000");
  const [category, setCategory] = useState("default");
  // The hook gets the field's text to judge whether its last result still applies. It runs this
  // callback once per successful reading, and only if the field still holds that link, so later
  // edits by the visitor are kept.
  const { reading, read } = useLinkPrice(link, (found) => {
    // A page without a price leaves the typed one alone.
    if (found.priceJpy > 0) setYen(String(found.priceJpy));
    // The guessed kind replaces the current choice even when the page gave no price.
    setCategory(guessDraftCategory(pricing, found));
  });

  // Text that is no number, such as "free", becomes 0, which stands for no price both in the quote
  // and on submit.
  const priceJpy = parseTypedYen(yen) ?? 0;
  const found = reading?.found;
  // A quote needs a ready rate, a price above zero and an item that isn't refused. With 10000
  // typed and no link, it is worked out for one piece from price, kind and rate alone; the link
  // and title join in only once a page has been read.
  const quote =
    ready && priceJpy > 0 && !reading?.isUnbuyable
      ? instantProxyQuote(pricing, {
          priceJpy,
          quantity: 1,
          category,
          rate,
          ...(found && { source: reading.link, title: found.title }),
        })
      : null;

  // Pressing Enter in a field also arrives here, though not while the submit button is disabled,
  // since browsers then skip the implicit submit.
  function submit(event: FormEvent) {
    event.preventDefault();
    const typed = link.trim();
    // Only the scheme is tested, in either letter case. A link is sent by itself without the
    // price, because the next page starts from one or the other.
    const isLink = /^https?:\/\//i.test(typed);
    navigate(withQuery(proxyPaths.request, isLink ? { url: typed } : { jpy: priceJpy }));
  }

  // Browser validation is off because the link field has the type url, and the browser would
  // otherwise block plain words there, which submit accepts.
  return (
    <form
      noValidate
      onSubmit={submit}
      className="min-w-0 rounded-card border border-proxy-line bg-white p-4 md:p-6 lg:col-span-5"
    >
      <h2 className="text-lg md:text-xl">{t("What will it cost in Taka?", "টাকায় কত পড়বে?")}</h2>
      <p className="mt-1 text-muted text-sm">
        {t("Same price rules and today’s rate as your quotation", "কোটেশনের একই নিয়ম আর আজকের রেট")}
      </p>

      <TextField
        label={t("Japanese product link", "জাপানি পণ্যের লিংক")}
        optional
        type="url"
        inputMode="url"
        autoComplete="off"
        placeholder="https://jp.mercari.com/item/m38412075561"
        value={link}
        onChange={setLink}
        onPaste={({ clipboardData, currentTarget }) => {
          // The clipboard can be read only while the event is being handled, so the text is taken
          // now and used later. The element is passed along so that the hook can check the field's
          // live value when the answer comes. Leaving the field afterwards reads the same link
          // again, which the hook ignores.
          const pasted = clipboardData.getData("text");
          // The field gets the pasted text only after this event.
          setTimeout(() => read(pasted, currentTarget));
        }}
        onBlur={({ currentTarget }) => read(currentTarget.value, currentTarget)}
        after={reading?.isRunning ? <Spinner /> : <Link2 size={18} aria-hidden="true" />}
        className="mt-5"
      />
      <p aria-live="polite" className="sr-only">
        {reading?.isRunning ? t("Reading the link…", "লিংক পড়া হচ্ছে…") : found?.title}
      </p>
      {found && (
        <div className="mt-2 flex items-center gap-3">
          {found.images[0] && (
            <img
              src={proxiedImageUrl(found.images[0])}
              alt=""
              className="size-10 shrink-0 rounded-lg bg-image-surface object-contain"
            />
          )}
          <p className="line-clamp-2 text-sm">{found.title}</p>
        </div>
      )}
      {reading?.message && (
        <p role="status" className="mt-2 font-medium text-sm text-warning">
          {say(reading.message)}
        </p>
      )}

      <div className="mt-4 grid grid-cols-2 gap-3">
        <AmountField
          id="calc-jpy"
          label={t("Price in the shop (¥)", "দোকানের দাম (¥)")}
          currency="yen"
          value={yen}
          onChange={setYen}
        />
        <Select
          id="calc-cat"
          label={t("Kind of item", "জিনিসের ধরন")}
          value={isPricingCategory(category) ? category : "default"}
          options={PRICING_CATEGORIES.map(
            (key) => [key, named(pricingCategoryLabel(key))] as const,
          )}
          onChange={setCategory}
        />
      </div>

      {!reading?.isUnbuyable && <QuoteBox quote={quote} priceJpy={priceJpy} rate={rate} />}
      <button
        type="submit"
        disabled={!ready || reading?.isUnbuyable}
        className={`${buttonClass("proxy")} mt-4 w-full`}
      >
        <ArrowRight size={18} aria-hidden="true" className="max-sm:hidden" />
        {t("Order this — get my quotation", "অর্ডার করুন — কোটেশন নিন")}
      </button>
      <p className="mt-2 text-center text-muted text-sm">
        {t(
          "Nothing to pay until you accept Zemora’s final quote.",
          "Zemora-এর ফাইনাল কোট মেনে নেওয়ার আগে কিছু দিতে হবে না।",
        )}
      </p>
    </form>
  );
}
