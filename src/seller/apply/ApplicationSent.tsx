/*
 * Confirms that a seller application was sent and explains what happens next. On mounting, the
 * panel takes focus and scrolls into view, because it replaces a form whose focused button has
 * gone. The steps come from a fixed list, and the phone number is shown as the caller passes it.
 */
import { CircleCheck } from "lucide-react";
import { useEffect, useRef } from "react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { SELLER_REVIEW_WORKING_DAYS } from "../seller-application";

/**
 * The order matters, since the step numbers come from the position in this list. The English
 * titles are also the React keys, so they must differ.
 */
const NEXT: (readonly [title: Bilingual, text: Bilingual])[] = [
  [
    { en: "Zemora reviews", bn: "Zemora দেখবে" },
    {
      en: `Within ${SELLER_REVIEW_WORKING_DAYS} working days, the team checks your details and NID.`,
      bn: `${SELLER_REVIEW_WORKING_DAYS} কর্মদিবসের মধ্যে আমাদের টিম আপনার তথ্য ও NID যাচাই করবে।`,
    },
  ],
  [
    { en: "You get approved", bn: "অনুমোদন পাবেন" },
    {
      en: "A notification and email when your seller account is ready.",
      bn: "বিক্রেতা অ্যাকাউন্ট চালু হলে নোটিফিকেশন ও ইমেইল পাবেন।",
    },
  ],
  [
    { en: "List and sell", bn: "পণ্য দিন, বিক্রি করুন" },
    {
      en: "Add products in Seller Center — one by one or from Excel.",
      bn: "Seller Center-এ একটি একটি করে বা Excel থেকে পণ্য যোগ করুন।",
    },
  ],
];

/** Replaces the form after it was sent. */
export function ApplicationSent({ phone }: { phone: string }) {
  const { t, say } = useLang();
  const panel = useRef<HTMLElement>(null);
  // Runs once, after the panel is in the document. The panel's tabIndex of -1 lets code focus it
  // without adding a stop to the Tab order.
  useEffect(() => {
    // Focusing would normally make the browser jump to the panel at once. Preventing that leaves
    // the movement to the smooth scroll below.
    panel.current?.focus({ preventScroll: true });
    panel.current?.scrollIntoView({ behavior: "smooth", block: "center" });
  }, []);
  // The list position starts at 0, so one is added: the first card reads "Step 1".
  return (
    <section
      ref={panel}
      tabIndex={-1}
      aria-labelledby="application-sent"
      className="rounded-card border border-success-line bg-success-tint p-5 outline-none md:p-8"
    >
      <CircleCheck size={32} aria-hidden="true" className="text-success" />
      <h3 id="application-sent" className="mt-2 text-lg">
        {t("Application submitted", "আবেদন পাঠানো হয়েছে")}
      </h3>
      <p className="mt-2 max-w-3xl">
        {t(
          "Thank you! Zemora will check your details and documents. We may call or WhatsApp you on",
          "ধন্যবাদ! Zemora আপনার তথ্য ও কাগজপত্র দেখবে। দরকার হলে ফোন বা WhatsApp করব এই নম্বরে:",
        )}{" "}
        <b>{phone}</b>
        {t(
          ". You’ll get a notification as soon as your seller account is approved.",
          "। আপনার বিক্রেতা অ্যাকাউন্ট চালু হলেই নোটিফিকেশন পাবেন।",
        )}
      </p>
      <ol className="mt-5 grid gap-3 md:grid-cols-3">
        {NEXT.map(([title, text], at) => (
          <li key={title.en} className="rounded-card border border-line bg-white p-4">
            <p className="text-muted text-sm">
              {t("Step", "ধাপ")} {at + 1}
            </p>
            <h4 className="mt-1 font-semibold">{say(title)}</h4>
            <p className="mt-1 text-sm">{say(text)}</p>
          </li>
        ))}
      </ol>
    </section>
  );
}
