import { Wallet } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded as taka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { Panel } from "../../widgets/Panel";
import { RadioChoice } from "../../widgets/RadioChoice";
import type { AffiliateAccount, PayoutMethod } from "../account";
import type { AffiliateConfig } from "../affiliate-config";
import { withdrawAffiliate } from "../call-affiliate";
import { maskPhone, withdrawBlockReason } from "../payouts";

const DONE: Record<PayoutMethod, (amount: string) => string> = {
  wallet: (amount) => `${amount} added to your Zem Wallet.`,
  bkash: (amount) => `${amount} payout asked. Zemora will send it to your bKash and tell you.`,
};

type WithdrawPanelProps = {
  affiliate: AffiliateAccount;
  config: AffiliateConfig;
  reload: () => Promise<void>;
};

/** Takes out all that is ready. */
export function WithdrawPanel({ affiliate, config, reload }: WithdrawPanelProps) {
  const { payableBdt, requestedBdt, bkash } = affiliate;
  const [method, setMethod] = useState(affiliate.payoutMethod);
  const [done, setDone] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const obstacle = withdrawBlockReason(payableBdt, method, bkash, config);
  const withdraw = () =>
    run(async () => {
      setDone("");
      setProblem("");
      const answer = await withdrawAffiliate(method);
      if (answer.ok) setDone(DONE[method](taka(answer.data.amountBdt)));
      else setProblem(answer.reason);
      // Of a withdrawal whose answer was lost, the figures tell.
      await reload();
    });
  return (
    <Panel title="Withdraw" aside={<Wallet size={20} aria-hidden="true" className="text-accent" />}>
      <RadioChoice
        legend="Pay me by"
        choices={[
          { value: "wallet", label: "Zem Wallet", note: "At once" },
          {
            value: "bkash",
            label: "bKash",
            note: bkash ? maskPhone(bkash) : "Add number in My details",
          },
        ]}
        value={method}
        onChange={setMethod}
      />
      <BusyButton busy={busy} disabled={obstacle !== ""} onClick={withdraw} className="mt-4 w-full">
        Withdraw {taka(Math.max(0, payableBdt))}
      </BusyButton>
      {obstacle && <p className="mt-2 text-muted text-sm">{obstacle}</p>}
      {payableBdt < 0 && (
        <p className="mt-2 text-muted text-sm">
          An order came back after it was paid to you: {taka(-payableBdt)} comes off your next
          earnings.
        </p>
      )}
      {requestedBdt > 0 && (
        <Notice tone="info" className="mt-3">
          {taka(requestedBdt)} on the way to your bKash.
        </Notice>
      )}
      {done && (
        <Notice tone="success" role="status" className="mt-3">
          {done}
        </Notice>
      )}
      <Problem text={problem} className="mt-3" />
    </Panel>
  );
}
