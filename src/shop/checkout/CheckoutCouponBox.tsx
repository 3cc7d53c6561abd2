/*
 * Lets a buyer add and remove coupon codes, and shows what they are worth. The parent owns the
 * list of codes; this component asks for changes through `onCodesChange` and passes the list to
 * `useCouponPreview`. The answer comes back through `onAnswer`, which reports the discounts to the
 * parent or takes rejected codes out again. Typed codes and offers both go through `enter`, so the
 * same checks apply to them. Only the typed text and the message are kept here.
 */
import { X } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { formatTaka } from "../../lib/money";
import { inBoth, type Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { ServiceStripe } from "../../widgets/ServiceStripe";
import { TextField } from "../../widgets/TextField";
import { normalizeCouponCode } from "../coupon";
import { MAX_COUPON_CODES } from "../coupon-rules";
import { describeCouponDiscount } from "../coupon-texts";
import type { AppliedCoupon, CheckoutItem, CouponPreview } from "../operations";
import { CouponOfferRow } from "./CouponOfferRow";
import { COUPON_SCOPES } from "./coupon-scopes";
import { useCouponPreview } from "./use-coupon-preview";

type CheckoutCouponBoxProps = {
  items: CheckoutItem[];
  codes: string[];
  onCodesChange: (codes: string[]) => void;
  /** Receives the discounts; null while they are unknown. */
  onPreview: (preview: CouponPreview | null) => void;
};

/** The coupons of a checkout: typed codes, and offers for its items. */
export function CheckoutCouponBox({
  items,
  codes,
  onCodesChange,
  onPreview,
}: CheckoutCouponBoxProps) {
  const { t } = useLang();
  const [typed, setTyped] = useState("");
  // Empty when there is nothing to say. Entering or removing a code clears it, but a later answer
  // without rejections doesn't, so the reason for a rejection stays readable after the code has
  // left the list.
  const [message, setMessage] = useState<Sentence>("");

  const { answer, checking, unavailable } = useCouponPreview({
    items,
    codes,
    onAnswer(preview) {
      const rejected = preview?.rejected ?? [];
      // With a rejected code the discounts count as unknown, because the list of codes is about to
      // change. The parent gets null rather than sums for a list that no longer holds.
      onPreview(rejected.length > 0 ? null : preview);
      if (rejected.length === 0) return;
      // Puts the first rejected code back into the field for correction, unless the buyer has
      // begun to type something else. The callback form reads the text as it is now, not as it was
      // when the check began.
      setTyped((text) => text || (rejected[0]?.code ?? ""));
      // Builds the message in both languages, so it follows a later change of language. Two
      // rejected codes give "A1: reason B2: reason".
      setMessage(
        inBoth((say) => rejected.map(({ code, reason }) => `${code}: ${say(reason)}`).join(" ")),
      );
      // Keeps the accepted codes. With A1, B2 and C3 entered and B2 rejected, the parent receives
      // A1 and C3.
      onCodesChange(codes.filter((code) => !rejected.some((refused) => refused.code === code)));
    },
  });

  function enter(text: string) {
    // Normalized first, because the comparison with `codes` is exact. A text that normalizes to
    // nothing is ignored and leaves the message alone.
    const code = normalizeCouponCode(text);
    if (!code) return;
    setMessage("");
    // Checked before the limit, so that repeating a code in a full list is called a repeat. In
    // both cases the typed text stays in the field.
    if (codes.includes(code))
      return setMessage({ en: `${code} is already applied.`, bn: `${code} আগেই যোগ করা হয়েছে।` });
    if (codes.length >= MAX_COUPON_CODES) {
      return setMessage({
        en: `You can use up to ${MAX_COUPON_CODES} codes.`,
        bn: `সর্বোচ্চ ${MAX_COUPON_CODES}টি কোড দিতে পারবেন।`,
      });
    }
    // The code is added before it is known to be valid. If the answer rejects it, `onAnswer` takes
    // it out and can refill the field, which is emptied here.
    onCodesChange([...codes, code]);
    setTyped("");
  }

  function remove(code: string) {
    setMessage("");
    onCodesChange(codes.filter((entered) => entered !== code));
  }

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    enter(typed);
  }

  // Applied rows come from the answer and not from `codes`, so a new code gets its row once an
  // answer lists it. Without an answer both lists are empty, and the text about having no offers
  // also waits for one, so it doesn't appear during a check.
  const applied = answer?.applied ?? [];
  const offers = answer?.available ?? [];
  return (
    <section
      aria-labelledby="coupons"
      className="overflow-hidden rounded-card border border-line text-sm"
    >
      <ServiceStripe />
      <div className="grid gap-3 p-4">
        <div className="flex items-baseline justify-between">
          <h3 id="coupons" className="text-base">
            {t("Coupons & offers", "কুপন ও অফার")}
          </h3>
          <span role="status" className="text-muted">
            {checking && t("Checking…", "দেখা হচ্ছে…")}
          </span>
        </div>
        <form onSubmit={submit} className="flex gap-2">
          <TextField
            className="min-w-0 grow"
            aria-label={t("Coupon code", "কুপন কোড")}
            placeholder={t("Enter coupon code", "কুপন কোড")}
            value={typed}
            onChange={(text) => setTyped(text.toUpperCase())}
            maxLength={40}
            autoComplete="off"
            autoCapitalize="characters"
            spellCheck={false}
          />
          <button
            type="submit"
            disabled={!typed.trim() || unavailable}
            className={`${buttonClass("plain")} shrink-0`}
          >
            {t("Apply", "যোগ করুন")}
          </button>
        </form>
        {unavailable && (
          <p className="text-muted">
            {t(
              "Coupons can’t be checked right now. You can still place your order at the normal price.",
              "এখন কুপন দেখা যাচ্ছে না। চাইলে নিয়মিত দামে অর্ডার করতে পারেন।",
            )}
          </p>
        )}
        <Problem text={message} />
        {applied.length > 0 && (
          <ul ref={ignoreDoubleTaps} className="grid gap-2">
            {applied.map((coupon) => (
              <AppliedRow key={coupon.code} coupon={coupon} onRemove={remove} />
            ))}
          </ul>
        )}
        {offers.length > 0 && (
          <div>
            <h4 className="mb-2 font-semibold">
              {t("Offers for your cart", "আপনার কার্টের জন্য অফার")}
            </h4>
            <ul className="grid max-h-[300px] gap-2 overflow-y-auto">
              {offers.map((offer) => (
                <CouponOfferRow
                  key={`${offer.sellerId}/${offer.code}`}
                  offer={offer}
                  onApply={enter}
                />
              ))}
            </ul>
          </div>
        )}
        {!checking && answer && applied.length === 0 && offers.length === 0 && (
          <p className="text-muted">
            {t(
              "No offers for this cart right now. Have a code? Enter it above.",
              "এই কার্টের জন্য এখন কোনো অফার নেই। কোড থাকলে উপরে লিখুন।",
            )}
          </p>
        )}
        <p className="text-muted text-xs">
          {t(
            "One Zemora coupon per order, plus one store coupon per seller.",
            "এক অর্ডারে একটি Zemora কুপন, আর প্রতি বিক্রেতার একটি করে স্টোর কুপন দেওয়া যায়।",
          )}
        </p>
      </div>
    </section>
  );
}

type AppliedRowProps = { coupon: AppliedCoupon; onRemove: (code: string) => void };

/**
 * One applied coupon with its discount and a button that hands its code to `onRemove`. A coupon
 * without a title is described by its discount instead. The minus sign is written in front of the
 * amount, so `discountBdt` is expected to be positive.
 */
function AppliedRow({ coupon, onRemove }: AppliedRowProps) {
  const { bn, t, say } = useLang();
  const { code, scope, title, discountBdt } = coupon;
  // The scope must be a key of `COUPON_SCOPES`, as the label, icon and colour are read from its
  // entry.
  const { label, Icon, tint } = COUPON_SCOPES[scope];
  return (
    <li className={`flex items-center gap-3 rounded-card py-1 pl-3 ${tint}`}>
      <Icon size={18} aria-hidden="true" className="shrink-0" />
      <span className="min-w-0 flex-1">
        <span className="block">
          <code className="font-bold">{code}</code> · {say(label)}
        </span>
        <span className="block text-ink">{title || describeCouponDiscount(coupon, bn)}</span>
      </span>
      <b className="text-success tabular-nums">−{formatTaka(discountBdt)}</b>
      <button
        type="button"
        aria-label={t(`Remove ${code}`, `বাদ দিন: ${code}`)}
        onClick={() => onRemove(code)}
        className="flex size-11 shrink-0 items-center justify-center rounded-card text-ink hover:bg-white/60"
      >
        <X size={18} aria-hidden="true" />
      </button>
    </li>
  );
}
