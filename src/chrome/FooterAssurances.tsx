/*
 * Lists four fixed assurances in a grid, two to a row on small windows and four from the `lg`
 * breakpoint. One small component lays out each entry, so a change to its classes reaches them all
 * alike.
 */
import { Banknote, type LucideIcon, MapPinCheck, PackageCheck, PlaneTakeoff } from "lucide-react";
import { useLang } from "../app/lang";

/**
 * `Icon` has a capital because JSX takes a lower-case tag for an HTML element.
 */
type AssuranceProps = { Icon: LucideIcon; title: string; text: string };

/**
 * The icon is hidden from screen readers, as the title beside it says enough. `shrink-0` keeps the
 * circle round when long text stands next to it in the row layout.
 */
const Assurance = ({ Icon, title, text }: AssuranceProps) => (
  <li className="flex flex-col gap-2 lg:flex-row lg:gap-3">
    <span className="flex size-10 shrink-0 items-center justify-center rounded-full bg-accent-surface text-accent">
      <Icon size={20} aria-hidden="true" />
    </span>
    <div>
      <p className="font-display font-bold text-sm">{title}</p>
      <p className="mt-0.5 text-muted text-sm">{text}</p>
    </div>
  </li>
);

/** What the shop promises, on every page. */
export function FooterAssurances() {
  // `t` comes from a hook, so the texts have to be picked while rendering and can't move to a
  // constant outside the component.
  const { t } = useLang();
  return (
    <ul className="mx-auto grid max-w-content grid-cols-2 gap-x-4 gap-y-6 px-4 py-8 lg:grid-cols-4 lg:gap-x-8">
      <Assurance
        Icon={PackageCheck}
        title={t("Checked in Japan", "জাপানে যাচাই করা")}
        text={t(
          "Weighed and photographed at Zemora Japan before it flies.",
          "ফ্লাইটের আগে Zemora জাপানে ওজন করা ও ছবি তোলা হয়।",
        )}
      />
      <Assurance
        Icon={Banknote}
        title={t("Price in Taka first", "আগেই টাকায় দাম")}
        text={t(
          "Item, fee and delivery shown before you pay.",
          "পে করার আগেই পণ্য, ফি ও ডেলিভারির খরচ দেখবেন।",
        )}
      />
      <Assurance
        Icon={PlaneTakeoff}
        title={t("Japan to your door", "জাপান থেকে আপনার দরজায়")}
        text={t("Japan orders arrive in about 25–30 days.", "জাপানের অর্ডার প্রায় ২৫–৩০ দিনে পৌঁছায়।")}
      />
      <Assurance
        Icon={MapPinCheck}
        title={t("Track every step", "প্রতিটি ধাপ ট্র্যাক করুন")}
        text={t(
          "Bought, arrived, flown, delivered — with alerts.",
          "কেনা, পৌঁছানো, ফ্লাইট, ডেলিভারি — অ্যালার্টসহ।",
        )}
      />
    </ul>
  );
}
