/*
 * Shows reasons to trust the shop, a link to the reviews and the ways to get in touch, in the
 * visitor's language. The reasons are a fixed list in this module, while the contact details come
 * from the shared CONTACT_INFO. The component takes no props, so it looks the same beside whatever
 * text it is placed.
 */
import { Camera, type LucideIcon, MessageCircle, ShieldCheck, Star, Truck } from "lucide-react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import type { Bilingual } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";

/**
 * Each text needs both languages, as the type Bilingual demands. The English one is also the React
 * key, so no two may be equal.
 */
const REASONS: { Icon: LucideIcon; text: Bilingual }[] = [
  {
    Icon: Camera,
    text: {
      en: "Japan orders are checked, weighed and photographed at the Zemora Japan office.",
      bn: "জাপানের অর্ডার Zemora-র জাপান অফিসে দেখা হয়, ওজন করা হয়, ছবি তোলা হয়।",
    },
  },
  {
    Icon: ShieldCheck,
    text: {
      en: "You see the full price in Taka before you pay. You pay Zemora, or the courier with cash on delivery.",
      bn: "পেমেন্টের আগেই টাকায় পুরো দাম দেখবেন। টাকা দেবেন Zemora-কে, ক্যাশ অন ডেলিভারিতে কুরিয়ারকে।",
    },
  },
  {
    Icon: Truck,
    text: {
      en: "Every order has a tracking page and email updates at each step.",
      bn: "প্রতিটি অর্ডার ট্র্যাক করা যায়, প্রতি ধাপে ইমেইলে আপডেট পাবেন।",
    },
  },
];

/**
 * The visible numbers and their link addresses are separate values, so a changed number needs both
 * updated. A contact without a value gets no line, as each is tested before its link is drawn.
 */
const { email, bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;

/**
 * Lines are 36 pixels high for a mouse and 44 for touch at the usual root font size, so fingers
 * don't hit the neighbouring link. An email address has no spaces, so wrap-anywhere lets it break
 * in the narrow column.
 */
const CONTACT_LINK =
  "flex min-h-9 items-center gap-2 text-sm wrap-anywhere underline hover:no-underline pointer-coarse:min-h-11";

/** The sidebar of articles and delivery stories. */
export const TrustSidebar = () => {
  // Two ways to the same end: t takes both texts in place, while say takes a ready pair such as
  // those in REASONS.
  const { t, say } = useLang();
  return (
    <section aria-labelledby="trust-h" className="rounded-card border border-line p-5">
      <h2 id="trust-h" className="text-base">
        {t("Why customers trust Zemora", "কাস্টমাররা কেন Zemora-কে বিশ্বাস করেন")}
      </h2>
      <ul className="mt-4 grid gap-4">
        {REASONS.map(({ Icon, text }) => (
          <li key={text.en} className="flex gap-3 text-sm">
            <Icon size={20} aria-hidden="true" className="shrink-0 text-proxy" />
            {say(text)}
          </li>
        ))}
      </ul>
      <Link to={sitePaths.reviews} className={`mt-5 w-full ${buttonClass("plain")}`}>
        <Star size={18} aria-hidden="true" />
        {t("Read customer reviews", "কাস্টমারদের রিভিউ পড়ুন")}
      </Link>
      <div className="mt-5 border-line border-t pt-4">
        <p className="mb-1 font-semibold text-sm">
          {t("Questions? Talk to us", "কিছু জানতে চান? কথা বলুন")}
        </p>
        {jpWhatsApp && (
          <a href={jpWhatsAppHref} target="_blank" rel="noreferrer" className={CONTACT_LINK}>
            <MessageCircle size={16} aria-hidden="true" className="shrink-0" />
            WhatsApp {jpWhatsApp}
          </a>
        )}
        {bdPhone && (
          <a href={bdPhoneHref} className={CONTACT_LINK}>
            {t("Bangladesh", "বাংলাদেশ")} {bdPhone}
          </a>
        )}
        {email && (
          <a href={`mailto:${email}`} className={CONTACT_LINK}>
            {email}
          </a>
        )}
      </div>
    </section>
  );
};
