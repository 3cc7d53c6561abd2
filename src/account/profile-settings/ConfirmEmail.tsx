/*
 * Offers to send a confirmation email while the signed-in user's address is unconfirmed, and
 * otherwise renders nothing. An effect asks for the confirmation state on mount and whenever the
 * user object changes. The button's handler then sends the letter and stores the outcome for the
 * line below it.
 */
import type { User } from "firebase/auth";
import { useEffect, useState } from "react";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { DONE, type Result, refuse } from "../../lib/result";
import { BusyButton } from "../../widgets/BusyButton";
import { hasConfirmedAddress, sendConfirmationLetter } from "../confirmed-address";
import { ResultLine } from "../ResultLine";

/** Sends the email to confirm the user's address. Hidden once it is confirmed. */
export function ConfirmEmail({ user }: { user: User }) {
  const { t } = useLang();
  // Starts as false so that the offer does not flash up before the check has answered. A failed
  // check leaves it unchanged.
  const [isMissing, setIsMissing] = useState(false);
  const [result, setResult] = useState<Result | null>(null);
  const { busy, run } = useBusy();

  // The flag is cleared on cleanup, so an answer that arrives late, after an unmount or for a
  // previous user, is ignored.
  useEffect(() => {
    let isCurrent = true;
    // The email's link returns to this page, which then updates the sign-in.
    hasConfirmedAddress(user).then(
      (isConfirmed) => isCurrent && setIsMissing(!isConfirmed),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [user]);

  const send = () =>
    run(async () => {
      // Removes the outcome of an earlier attempt while the new one runs.
      setResult(null);
      // The profile path is where the letter's link leads back to. An outcome other than "sent" is
      // shown as the same refusal.
      const letter = await sendConfirmationLetter(user, accountPaths.profile);
      setResult(
        letter === "sent"
          ? DONE
          : refuse({
              en: "The email could not be sent. Try again in a minute.",
              bn: "ইমেইল পাঠানো যায়নি। একটু পরে আবার চেষ্টা করুন।",
            }),
      );
    });

  // Has to stay below the hooks, which React expects to run in the same order on each render.
  if (!user.email || !isMissing) return null;
  return (
    <div>
      <p className="mb-2 text-sm">
        {t(
          "This email isn't confirmed yet. Some auction sellers take bids only from members with a confirmed email and a phone number.",
          "এই ইমেইল এখনো কনফার্ম করা হয়নি। নিলামের কিছু বিক্রেতা শুধু তাঁদের বিড নেন, যাঁদের ইমেইল কনফার্ম করা ও ফোন নম্বর দেওয়া আছে।",
        )}
      </p>
      <BusyButton busy={busy} busyText={t("Sending…", "পাঠানো হচ্ছে…")} color="plain" onClick={send}>
        {t("Send Confirmation Email", "কনফার্ম করার ইমেইল পাঠান")}
      </BusyButton>
      <ResultLine
        result={result}
        success={t(
          `We sent an email to ${user.email}. Open the link in it.`,
          `${user.email} ঠিকানায় ইমেইল পাঠানো হয়েছে। তাতে থাকা লিংকে চাপ দিন।`,
        )}
      />
    </div>
  );
}
