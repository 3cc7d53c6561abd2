/*
 * Lists payouts one per line, with the facts of each on the left and its amount and status on the
 * right. An empty array still gives the panel, with an empty list inside.
 */
import { useLang } from "../../base/lang";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { formatTakaRounded } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { Panel } from "../../widgets/Panel";
import { type AffiliatePayout, maskPhone } from "../payouts";

/**
 * Stands in for every status without an entry in STATUS_WORDS, so a payout that is neither paid
 * nor rejected reads as on the way.
 */
const ON_THE_WAY = { word: { en: "On the way", bn: "পাঠানো হচ্ছে" }, color: "text-info" };

const STATUS_WORDS = {
  paid: { word: { en: "Paid", bn: "পেয়েছেন" }, color: "text-success" },
  rejected: { word: { en: "Not sent", bn: "পাঠানো যায়নি" }, color: "text-live" },
};

export function PayoutsList({ payouts }: { payouts: readonly AffiliatePayout[] }) {
  const { t } = useLang();
  return (
    <Panel title={t("Payouts", "তোলা টাকা")}>
      <ul className="divide-y divide-line text-sm">
        {payouts.map((payout) => (
          <PayoutRow key={payout.id} payout={payout} />
        ))}
      </ul>
    </Panel>
  );
}

function PayoutRow({ payout }: { payout: AffiliatePayout }) {
  const { bn, t, say } = useLang();
  const { createdAtMs, method, bkash, trxId, reason, amountBdt, status } = payout;
  // Empty facts are filtered out before joining. A wallet payout with no trxId and no reason thus
  // shows just the date and "Zem Wallet". Any method other than "wallet" is treated as bKash, with
  // the number masked.
  const facts = [
    formatDhakaDate(createdAtMs, bn),
    method === "wallet" ? "Zem Wallet" : `${t("bKash", "বিকাশ")} ${maskPhone(bkash)}`,
    trxId && `TrxID ${trxId}`,
    reason,
  ];
  const { word, color } = ownValue(STATUS_WORDS, status) ?? ON_THE_WAY;
  return (
    <li className="flex items-baseline justify-between gap-4 py-2.5">
      <p className="min-w-0 text-muted">{facts.filter(Boolean).join(" · ")}</p>
      <p className="shrink-0 text-right">
        <b className="tabular-nums">{formatTakaRounded(amountBdt)}</b>{" "}
        <span className={`font-semibold ${color}`}>{say(word)}</span>
      </p>
    </li>
  );
}
