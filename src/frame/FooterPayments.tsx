import { useLang } from "../base/lang";
import { REPORT_METHODS } from "../order/payment-methods";

const PAYMENT_MARKS: { name: string; src: string; tall?: boolean }[] = [
  ...REPORT_METHODS.flatMap(({ label, mark }) =>
    mark ? { name: label.en, src: mark, tall: true } : [],
  ),
  { name: "Visa", src: "/images/brands/visa.svg" },
  { name: "Mastercard", src: "/images/brands/mastercard.svg", tall: true },
  { name: "JCB", src: "/images/brands/jcb.svg", tall: true },
  { name: "American Express", src: "/images/brands/amex.svg", tall: true },
];

const chipClass = "flex h-9 items-center rounded-md bg-white px-2.5 text-ink";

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
        {PAYMENT_MARKS.map(({ name, src, tall }) => (
          <li key={name} className={chipClass}>
            <img
              src={src}
              alt={name}
              title={name}
              loading="lazy"
              className={`w-auto ${tall ? "h-6" : "h-4"}`}
            />
          </li>
        ))}
        {REPORT_METHODS.filter(({ mark }) => !mark).map(({ key, label }) => (
          <li key={key} className={`${chipClass} font-semibold text-xs`}>
            {say(label)}
          </li>
        ))}
      </ul>
    </div>
  );
}
