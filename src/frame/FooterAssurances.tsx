/*
 * Lists four short promises, each with an icon, a title and a sentence in both languages. The
 * texts are constant data outside the component, which only picks the language through `say` and
 * lays them out.
 */
import { Banknote, type LucideIcon, MapPinCheck, PackageCheck, PlaneTakeoff } from "lucide-react";
import { useLang } from "../base/lang";
import type { Bilingual } from "../lib/sentence";

/**
 * The English title is also the React key of the entry, so no two entries may share one. `Icon`
 * holds the component itself, not an element, so that the list below can set its size.
 */
const FOOTER_ASSURANCES: { Icon: LucideIcon; title: Bilingual; text: Bilingual }[] = [
  {
    Icon: PackageCheck,
    title: { en: "Checked in Japan", bn: "জাপানে যাচাই করা" },
    text: {
      en: "Weighed and photographed at Zemora Japan before it flies.",
      bn: "ফ্লাইটের আগে জাপানে আমরা পণ্য ওজন করি ও ছবি তুলি।",
    },
  },
  {
    Icon: Banknote,
    title: { en: "Price in Taka first", bn: "আগেই টাকায় দাম" },
    text: {
      en: "Item, fee and delivery shown before you pay.",
      bn: "পে করার আগেই পণ্য, ফি ও ডেলিভারির খরচ দেখবেন।",
    },
  },
  {
    Icon: PlaneTakeoff,
    title: { en: "Japan to your door", bn: "জাপান থেকে আপনার দরজায়" },
    text: { en: "Japan orders arrive in about 25–30 days.", bn: "জাপানের অর্ডার প্রায় ২৫–৩০ দিনে পৌঁছায়।" },
  },
  {
    Icon: MapPinCheck,
    title: { en: "Track every step", bn: "প্রতিটি ধাপ ট্র্যাক করুন" },
    text: {
      en: "Bought, arrived, flown, delivered — with alerts.",
      bn: "কেনা থেকে ডেলিভারি, প্রতি ধাপে নোটিফিকেশন।",
    },
  },
];

/** The shop's promises, on every page. */
export function FooterAssurances() {
  // `say` takes a whole `Bilingual` pair, which suits texts kept as data. Below the `lg` width the
  // list has two columns, so the four entries make two rows; from there on they fit in one row.
  const { say } = useLang();
  return (
    <ul className="mx-auto grid max-w-content grid-cols-2 gap-x-4 gap-y-6 px-4 py-8 md:px-6 lg:grid-cols-4 lg:gap-x-8">
      {FOOTER_ASSURANCES.map(({ Icon, title, text }) => (
        <li key={title.en} className="flex flex-col gap-2 lg:flex-row lg:gap-3">
          <span className="flex size-10 shrink-0 items-center justify-center rounded-full bg-accent-surface text-accent">
            <Icon size={20} aria-hidden="true" />
          </span>
          <div>
            <p className="font-display font-bold text-sm">{say(title)}</p>
            <p className="mt-0.5 text-muted text-sm">{say(text)}</p>
          </div>
        </li>
      ))}
    </ul>
  );
}
