/*
 * Lets the owner send Zem Lite to a friend by email address or wallet ID. The typed texts live in
 * one state object together with a request id, and the amount and the problem are worked out from
 * them on each render. `MoneyForm` handles the steps: it opens the summary when there is no
 * problem, calls `send` on confirmation and then returns to the input. `useReview` is held here
 * because an edit of a field has to close the summary.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { TextField } from "../../widgets/TextField";
import { walletLiteSend } from "../change-wallet";
import type { Wallet } from "../wallet";
import {
  LITE_SEND_DAILY_MAX_BDT,
  parseLiteRecipient,
  typedAmount,
  validateLiteSendAmount,
} from "../wallet-rules";
import { MoneyForm, useReview } from "./MoneyForm";
import type { WalletReply } from "./ReplyLine";

type Gift = {
  to: string;
  amount: string;
  /** Reused when the same transfer is tried again, so that it isn't sent twice. */
  requestId: string;
};

/**
 * Passed to `useState` as a function, so the first id is made once and not on each render.
 */
const newGift = (): Gift => ({ to: "", amount: "", requestId: crypto.randomUUID() });

type LiteSendPanelProps = {
  wallet: Pick<Wallet, "liteBdt" | "welcomeBdt">;
  sentTodayBdt: number;
  onClose: () => void;
};

/** The form to send Zem Lite to a friend. */
export function LiteSendPanel({ wallet, sentTodayBdt, onClose }: LiteSendPanelProps) {
  const { t } = useLang();
  const { liteBdt, welcomeBdt } = wallet;
  const welcome = formatTakaRounded(welcomeBdt);
  const most = formatTakaRounded(LITE_SEND_DAILY_MAX_BDT);
  // The same deduction as in the validation, so the hint and the error agree: ৳300 of Zem Lite
  // with ৳100 welcome credit leaves ৳200.
  const sendable = formatTakaRounded(Math.max(0, liteBdt - welcomeBdt));
  const steps = useReview();
  const [{ to, amount, requestId }, setGift] = useState(newGift);
  const [reply, setReply] = useState<WalletReply | null>(null);
  const friend = to.trim();
  const amountBdt = typedAmount(amount);
  // The recipient is checked first, so a wrong amount is reported once the recipient is readable.
  // An empty text means that the form can be reviewed.
  const problem = parseLiteRecipient(to)
    ? (validateLiteSendAmount(amountBdt, liteBdt, sentTodayBdt, welcomeBdt) ?? "")
    : t(
        "Type their email or Zem Wallet ID (ZEM-XXXXXX).",
        "ইমেইল বা Zem Wallet ID (ZEM-XXXXXX) লিখুন।",
      );

  // A changed transfer is a new one: it has to be reviewed again and gets a new id. With the old
  // id it could be taken for a repeat of the earlier attempt.
  const change = (changes: Partial<Gift>) => {
    steps.edit();
    setGift({ to, amount, requestId: crypto.randomUUID(), ...changes });
  };

  async function send() {
    setReply(null);
    const result = await walletLiteSend(friend, amountBdt, requestId);
    // The fields and the id stay as they are after a failure, so confirming again repeats the same
    // request.
    if (!result.ok) return setReply({ ok: false, text: result.reason });
    const sent = formatTakaRounded(amountBdt);
    // Empties the form and replaces the id, so that a second gift to the same friend counts as a
    // separate transfer.
    setGift(newGift());
    setReply({
      ok: true,
      text: {
        en: `Sent ${sent} Zem Lite to ${result.data.to}.`,
        bn: `${result.data.to}-কে ${sent} Zem Lite পাঠানো হয়েছে।`,
      },
    });
  }

  return (
    <MoneyForm
      title={t("Send Zem Lite to a friend", "বন্ধুকে Zem Lite পাঠান")}
      onClose={onClose}
      problem={problem}
      isBegun={to !== "" || amountBdt > 0}
      steps={steps}
      summary={
        <p>
          {t("Send", "পাঠাবো")} <b>{formatTakaRounded(amountBdt)} Zem Lite</b> → <b>{friend}</b>
        </p>
      }
      confirm={t("Send now", "এখনই পাঠান")}
      onConfirm={send}
      reply={reply}
    >
      <p className="text-muted text-sm">
        {t(
          `They need a Zemora account. Instant, free, up to ${most} a day. Zem Lite can only be spent on Zemora.`,
          `তাঁর Zemora অ্যাকাউন্ট লাগবে। সাথে সাথে, ফ্রি, দিনে ${most} পর্যন্ত। Zem Lite শুধু Zemora-এ খরচ করা যায়।`,
        )}
      </p>
      {welcomeBdt > 0 && (
        <p className="text-muted text-sm">
          {t(
            `Your welcome credit of ${welcome} is for your own orders and can't be sent.`,
            `আপনার ${welcome} ওয়েলকাম ক্রেডিট শুধু নিজের অর্ডারের জন্য, অন্যকে পাঠানো যায় না।`,
          )}
        </p>
      )}
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField
          label={t("Their email or Zem Wallet ID", "ইমেইল বা Zem Wallet ID")}
          placeholder="friend@example.com / ZEM-AB12CD"
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          value={to}
          onChange={(to) => change({ to })}
        />
        <TextField
          label={t("Amount", "পরিমাণ")}
          inputMode="numeric"
          autoComplete="off"
          hint={
            welcomeBdt > 0
              ? t(`You can send ${sendable}`, `পাঠাতে পারবেন ${sendable}`)
              : t(`You have ${sendable}`, `আছে ${sendable}`)
          }
          value={amount}
          onChange={(amount) => change({ amount })}
        />
      </div>
    </MoneyForm>
  );
}
