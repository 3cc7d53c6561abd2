import { Banknote, type LucideIcon, MapPinCheck, PackageCheck, PlaneTakeoff } from "lucide-react";
import { useLang } from "../base/lang";

type Pair = [en: string, bn: string];

const FOOTER_ASSURANCES: { Icon: LucideIcon; title: Pair; text: Pair }[] = [
  {
    Icon: PackageCheck,
    title: ["Checked in Japan", "জাপানে যাচাই করা"],
    text: [
      "Weighed and photographed at Zemora Japan before it flies.",
      "ফ্লাইটের আগে জাপানে আমরা পণ্য ওজন করি ও ছবি তুলি।",
    ],
  },
  {
    Icon: Banknote,
    title: ["Price in Taka first", "আগেই টাকায় দাম"],
    text: [
      "Item, fee and delivery shown before you pay.",
      "পে করার আগেই পণ্য, ফি ও ডেলিভারির খরচ দেখবেন।",
    ],
  },
  {
    Icon: PlaneTakeoff,
    title: ["Japan to your door", "জাপান থেকে আপনার দরজায়"],
    text: ["Japan orders arrive in about 25–30 days.", "জাপানের অর্ডার প্রায় ২৫–৩০ দিনে পৌঁছায়।"],
  },
  {
    Icon: MapPinCheck,
    title: ["Track every step", "প্রতিটি ধাপ ট্র্যাক করুন"],
    text: [
      "Bought, arrived, flown, delivered — with alerts.",
      "কেনা থেকে ডেলিভারি, প্রতি ধাপে নোটিফিকেশন।",
    ],
  },
];

/** What the shop promises, on every page. */
export function FooterAssurances() {
  const { t } = useLang();
  return (
    <ul className="mx-auto grid max-w-content grid-cols-2 gap-x-4 gap-y-6 px-4 py-8 md:px-6 lg:grid-cols-4 lg:gap-x-8">
      {FOOTER_ASSURANCES.map(({ Icon, title, text }) => (
        <li key={title[0]} className="flex flex-col gap-2 lg:flex-row lg:gap-3">
          <span className="flex size-10 shrink-0 items-center justify-center rounded-full bg-accent-surface text-accent">
            <Icon size={20} aria-hidden="true" />
          </span>
          <div>
            <p className="font-display font-bold text-sm">{t(...title)}</p>
            <p className="mt-0.5 text-muted text-sm">{t(...text)}</p>
          </div>
        </li>
      ))}
    </ul>
  );
}
