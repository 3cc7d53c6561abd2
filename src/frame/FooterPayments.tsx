/*
 * Shows the accepted payment methods as a row of white chips. They come from the same
 * SHOP_PAYMENT_OPTIONS that the order code exports, so a method added there appears here too.
 */
import { useLang } from "../base/lang";
import { SHOP_PAYMENT_OPTIONS } from "../order/payment-methods";

const chipClass = "flex h-9 items-center rounded-md bg-white px-2.5 text-ink";

/**
 * Only some methods have a `mark`, and the `in` check also tells TypeScript which ones. A mark is
 * drawn as a picture with the label as its `alt`; otherwise the label itself is the chip.
 */
export function FooterPayments() {
  const { t, say } = useLang();
  return (
    <div className="flex flex-col gap-4 border-white/15 border-t pt-6 xl:col-span-2 xl:self-end">
      <div>
        <h2 className="text-sm">{t("We accept", "যেভাবে পেমেন্ট করবেন")}</h2>
        <p className="mt-1 text-sm text-white/65">
          {t(
            "bKash, Nagad and bank transfer are confirmed with you on WhatsApp.",
            "বিকাশ, নগদ বা ব্যাংকে টাকা পাঠালে আমরা WhatsApp-এ কনফার্ম করি।",
          )}
        </p>
      </div>
      <ul aria-label={t("Payment methods", "পেমেন্ট পদ্ধতি")} className="flex flex-wrap gap-2">
        {SHOP_PAYMENT_OPTIONS.map((method) => (
          <li key={method.id} className={`${chipClass} font-semibold text-xs`}>
            {"mark" in method ? (
              <img
                src={method.mark}
                alt={say(method.label)}
                loading="lazy"
                className="h-6 w-auto"
              />
            ) : (
              say(method.label)
            )}
          </li>
        ))}
      </ul>
    </div>
  );
}
