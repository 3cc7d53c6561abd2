import { Clock } from "lucide-react";
import { firstNameOf } from "../../lib/names";
import { buttonClass } from "../../widgets/button-class";
import type { AffiliateAccount } from "../account";
import { maskPhone } from "../payouts";

type PendingViewProps = { affiliate: AffiliateAccount; onEdit: () => void };

/** Staff have still to decide. */
export function PendingView({ affiliate, onEdit }: PendingViewProps) {
  const { name, phone, channelUrl, payoutMethod, bkash } = affiliate;
  const facts = [
    ["Phone", phone],
    ["Page", channelUrl || "—"],
    ["Paid by", payoutMethod === "bkash" ? `bKash ${maskPhone(bkash)}` : "Zem Wallet"],
  ];
  return (
    <div className="max-w-2xl">
      <p className="inline-flex items-center gap-1.5 rounded-full bg-warning-tint px-3 py-1 font-semibold text-sm text-warning">
        <Clock size={16} aria-hidden="true" />
        Waiting for Zemora
      </p>
      <h1 className="mt-3 text-xl">Thanks, {firstNameOf(name)} — we got your request</h1>
      <p className="mt-2 text-muted">
        Zemora checks every request. You will get a message here and by email when it is approved,
        with your own code.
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
        Change my details
      </button>
    </div>
  );
}
