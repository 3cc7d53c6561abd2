/*
 * Confirms to an applicant that the request has arrived and repeats the details given, so that
 * mistakes can be spotted while waiting. It only reads the account; the button hands over to
 * onEdit, with which MemberDashboard opens the application form.
 */
import { Clock } from "lucide-react";
import { useLang } from "../../base/lang";
import { firstNameOf } from "../../lib/names";
import { buttonClass } from "../../widgets/button-class";
import type { AffiliateAccount } from "../account";
import { maskPhone } from "../payouts";

type PendingViewProps = { affiliate: AffiliateAccount; onEdit: () => void };

/** Shown while staff review the application. */
export function PendingView({ affiliate, onEdit }: PendingViewProps) {
  const { t } = useLang();
  const { name, phone, channelUrl, payoutMethod, bkash } = affiliate;
  // Pairs of label and value. The label is also the React key below, so two rows must not share
  // one in either language. The phone is shown in full, while the bKash number is masked. Any
  // payout method other than "bkash" is shown as Zem Wallet, and a missing page as a dash rather
  // than an empty line.
  const facts = [
    [t("Phone", "ফোন"), phone],
    [t("Page", "পেজ"), channelUrl || "—"],
    [
      t("Paid by", "টাকা পাবেন"),
      payoutMethod === "bkash" ? `${t("bKash", "বিকাশ")} ${maskPhone(bkash)}` : "Zem Wallet",
    ],
  ];
  return (
    <div className="max-w-2xl">
      <p className="inline-flex items-center gap-1.5 rounded-full bg-warning-tint px-3 py-1 font-semibold text-sm text-warning">
        <Clock size={16} aria-hidden="true" />
        {t("Waiting for Zemora", "Zemora যাচাই করছে")}
      </p>
      <h1 className="mt-3 text-xl">
        {t(
          `Thanks, ${firstNameOf(name)} — we got your request`,
          `ধন্যবাদ, ${firstNameOf(name)}! আপনার রিকোয়েস্ট পেয়েছি`,
        )}
      </h1>
      <p className="mt-2 text-muted">
        {t(
          "Zemora checks every request. You will get a message here and by email when it is approved, with your own code.",
          "Zemora প্রতিটি রিকোয়েস্ট দেখে। কনফার্ম হলে এখানে ও ইমেইলে মেসেজ পাবেন, সাথে আপনার নিজের কোড।",
        )}
      </p>
      <dl className="mt-5 divide-y divide-line rounded-card border border-line px-4">
        {facts.map(([label, value]) => (
          <div key={label} className="flex gap-4 py-3">
            <dt className="w-20 shrink-0 text-muted">{label}</dt>
            <dd className="min-w-0">{value}</dd>
          </div>
        ))}
      </dl>
      <button type="button" onClick={onEdit} className={`mt-4 ${buttonClass("plain")}`}>
        {t("Change my details", "তথ্য বদলান")}
      </button>
    </div>
  );
}
