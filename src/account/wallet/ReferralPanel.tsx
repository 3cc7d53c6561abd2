/*
 * Invites the customer to share their own code and lets them redeem a friend's code once.
 * ReferralPanel reads both facts from the wallet: its own code goes to OwnCode, and whether a
 * friend's code is already stored goes to FriendsCode. FriendsCode sends the typed code to
 * redeemV4Referral and shows the outcome through ReplyLine. The form goes away when the wallet
 * prop reports a stored code, not when the answer arrives.
 */
import { Check, Copy } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { useCopied } from "../../lib/use-copied";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Panel } from "../../widgets/Panel";
import { TextField } from "../../widgets/TextField";
import { redeemV4Referral } from "../change-wallet";
import type { Wallet } from "../wallet";
import { REFERRAL_REWARD_MONEY_BDT, REFERRAL_WELCOME_LITE_BDT } from "../wallet-rules";
import { ReplyLine, type WalletReply } from "./ReplyLine";

/**
 * The 1.8 seconds handed to useCopied, whose copied flag switches the button to the tick and
 * "Copied".
 */
const COPIED_MS = 1_800;

/** Shows the owner's referral code, and a field for a friend's code. */
export function ReferralPanel({ wallet }: { wallet: Wallet }) {
  const { t } = useLang();
  const welcome = formatTakaRounded(REFERRAL_WELCOME_LITE_BDT);
  const reward = formatTakaRounded(REFERRAL_REWARD_MONEY_BDT);
  return (
    <Panel title={t("Invite friends — earn real money", "বন্ধুকে আমন্ত্রণ — আসল টাকা আয়")}>
      <p className="text-muted text-sm">
        {t(
          `Your friend gets ${welcome} Zem Lite. You get ${reward} Zem Money (withdrawable) when their first order is delivered.`,
          `বন্ধু পাবেন ${welcome} Zem Lite। তাঁর প্রথম অর্ডার ডেলিভারি হলে আপনি পাবেন ${reward} Zem Money (তোলা যায়)।`,
        )}
      </p>
      <p className="mt-1 text-muted text-sm">
        {t(
          "An order from your own shop or for your own home, one paid from a wallet alone, or one for a phone number that has ordered before doesn't count.",
          "আপনার নিজের শপের বা নিজের ঠিকানার অর্ডার, শুধু Wallet দিয়ে পেমেন্ট করা অর্ডার, বা যে ফোন নম্বরে আগে অর্ডার হয়েছে তার অর্ডার এতে ধরা হয় না।",
        )}
      </p>
      {wallet.referralCode && <OwnCode code={wallet.referralCode} />}
      <p className="mt-2 text-muted text-sm">
        {t(
          "This code is also your Zem Wallet ID — friends can send you Zem Lite with it.",
          "এই কোডই আপনার Zem Wallet ID — বন্ধুরা এটি দিয়ে আপনাকে Zem Lite পাঠাতে পারবেন।",
        )}
      </p>
      <FriendsCode isUsed={wallet.referredByCode !== ""} />
    </Panel>
  );
}

function OwnCode({ code }: { code: string }) {
  const { t } = useLang();
  const { copied, copy } = useCopied(COPIED_MS);
  const Icon = copied ? Check : Copy;
  return (
    <div className="mt-3 flex flex-wrap items-center gap-2">
      <p className="select-all rounded-card border border-wallet-line bg-wallet-soft px-4 py-2 font-bold tracking-wider">
        <span className="sr-only">
          {t("Your Zem Wallet ID and referral code", "আপনার Zem Wallet ID ও রেফারেল কোড")}{" "}
        </span>
        {code}
      </p>
      <button type="button" onClick={() => copy(code)} className={buttonClass("plain")}>
        <Icon size={18} aria-hidden="true" />
        {copied ? t("Copied", "কপি হয়েছে") : t("Copy code", "কোড কপি")}
      </button>
    </div>
  );
}

/**
 * Counted after trimming. "zem-x" has 5 characters and keeps Apply disabled, while "zem-rafi33"
 * has 10. It just holds back codes that are plainly too short; the back end decides whether a code
 * is good.
 */
const SHORTEST_CODE = 6;

/**
 * The reply lives here and not inside the form, so the success message stays on the page after
 * isUsed turns true and the form is removed.
 */
function FriendsCode({ isUsed }: { isUsed: boolean }) {
  const { t } = useLang();
  const { busy, run } = useBusy();
  // The capitals in the field come from a CSS class. The code is trimmed before sending, but its
  // case isn't changed here.
  const [code, setCode] = useState("");
  const [reply, setReply] = useState<WalletReply | null>(null);

  const apply = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Clears the last result first, so an old error doesn't stand beside a new attempt.
      setReply(null);
      const result = await redeemV4Referral(code.trim());
      // Two layers can fail: the call itself, or the back end's answer inside a call that worked.
      // Both carry ok and a possible reason, so one check below covers them.
      const answer = result.ok ? result.data : result;
      if (!answer.ok) {
        const unknown = { en: "Could not apply this code.", bn: "কোডটি কাজ করেনি।" };
        // The typed code stays in the field after a failure, so the customer can correct it.
        return setReply({ ok: false, text: answer.reason || unknown });
      }
      setCode("");
      // An answer without an amount is shown as ৳0.
      const credited = formatTakaRounded(answer.creditedBdt ?? 0);
      setReply({
        ok: true,
        text: {
          en: `Done — ${credited} Zem Lite added.`,
          bn: `হয়েছে — ${credited} Zem Lite যোগ হয়েছে।`,
        },
      });
    });
  };

  return (
    <div className="mt-4 grid gap-2">
      {!isUsed && (
        <form onSubmit={apply} className="flex max-w-md gap-2">
          <TextField
            aria-label={t("Friend's code", "বন্ধুর কোড")}
            placeholder={t("Have a friend's code? ZEM-XXXXXX", "বন্ধুর কোড আছে? ZEM-XXXXXX")}
            value={code}
            onChange={setCode}
            autoComplete="off"
            autoCapitalize="characters"
            spellCheck={false}
            maxLength={40}
            className="[&_input]:not-placeholder-shown:uppercase min-w-0 grow"
          />
          <BusyButton type="submit" busy={busy} disabled={code.trim().length < SHORTEST_CODE}>
            {t("Apply", "প্রয়োগ")}
          </BusyButton>
        </form>
      )}
      {/* A stored code was accepted, even if the answer got lost. */}
      <ReplyLine reply={isUsed && !reply?.ok ? null : reply} />
    </div>
  );
}
