import { Check } from "lucide-react";
import { type FormEvent, useEffect, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { digitsOf } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { canReviewItem, type GuestProof } from "../submit-item-review";
import { ItemReviewForm } from "./ItemReviewForm";

/** Opens the review form for visitors who bought the item. */
export function WriteItemReview({ itemId }: { itemId: string }) {
  const [isDone, setIsDone] = useState(false);
  // Set only after canReviewItem accepted it. It lives in this component's state, so a reload asks
  // the guest to prove the order again.
  const [guestProof, setGuestProof] = useState<GuestProof | null>(null);
  const { user, loading } = useAuthUser();
  const onDone = () => setIsDone(true);
  const { t } = useLang();

  // Tested before the session, so the thanks stay even if the visitor signs in or out afterwards.
  if (isDone) {
    return (
      <p role="status" className="flex items-center gap-2 font-semibold text-success">
        <Check size={18} aria-hidden="true" />
        {t("Thanks! Your review is now live.", "ধন্যবাদ! আপনার রিভিউ এখন সবাই দেখতে পাচ্ছেন।")}
      </p>
    );
  }
  // Without this wait, a signed-in member would briefly see the guest box while the session loads.
  if (loading) return <CheckingHistory />;
  // The key remounts the check when the account changes, so an answer for one member is never
  // shown to the next.
  if (user) return <MemberReview key={user.uid} itemId={itemId} onDone={onDone} />;
  return guestProof ? (
    <ItemReviewForm itemId={itemId} guestProof={guestProof} onDone={onDone} />
  ) : (
    <GuestBox itemId={itemId} onProven={setGuestProof} />
  );
}

function CheckingHistory() {
  const { t } = useLang();
  return (
    <p role="status" className="text-muted">
      {t("Checking your order history…", "আপনার অর্ডার দেখছি…")}
    </p>
  );
}

function MemberReview({ itemId, onDone }: { itemId: string; onDone: () => void }) {
  const { t, say } = useLang();
  // Null means that no answer has arrived, which is different from an answer that says no.
  const [answer, setAnswer] = useState<Awaited<ReturnType<typeof canReviewItem>> | null>(null);
  useEffect(() => {
    // Cleared by the cleanup, so an answer that arrives after the item changed or the component
    // left the page is ignored.
    let isCurrent = true;
    canReviewItem(itemId).then((next) => isCurrent && setAnswer(next));
    return () => {
      isCurrent = false;
    };
  }, [itemId]);

  if (!answer) return <CheckingHistory />;
  if (answer.ok) return <ItemReviewForm itemId={itemId} guestProof={null} onDone={onDone} />;
  // A refusal can come with an empty reason. The general sentence then takes its place, so the box
  // is never blank.
  return (
    <Problem
      text={
        say(answer.reason) ||
        t(
          "We couldn't find a qualifying order for this item on your account.",
          "আপনার অ্যাকাউন্টে এই পণ্যের কোনো অর্ডার পাইনি।",
        )
      }
    />
  );
}

const lastDigits = (typed: string): string => digitsOf(typed).slice(0, 4);

type GuestBoxProps = { itemId: string; onProven: (proof: GuestProof) => void };

/** Lets visitors without an account prove that they ordered the item. */
function GuestBox({ itemId, onProven }: GuestBoxProps) {
  const { t } = useLang();
  const [orderNumber, setOrderNumber] = useState("");
  const [phone, setPhone] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  // Checks the fields first and contacts the server only when both can be right. An accepted proof
  // goes to the parent, which replaces this box with the form; a refused one leaves the typed
  // values in place for another try.
  function verify(event: FormEvent) {
    // Stops the browser from submitting the form itself, which would reload the page and lose the
    // state.
    event.preventDefault();
    run(async () => {
      // The order number is trimmed before the test, so one made of spaces counts as empty. The
      // phone part must be exactly four characters: "123" stops here with the hint.
      const proof = { orderNumber: orderNumber.trim(), phone };
      if (!proof.orderNumber || phone.length !== 4) {
        return setProblem({
          en: "Enter your order number and the last 4 digits of your phone.",
          bn: "অর্ডার নম্বর আর ফোনের শেষ ৪টি সংখ্যা লিখুন।",
        });
      }
      // Removes the previous message, so an old refusal doesn't stand beside the new check.
      setProblem("");
      const answer = await canReviewItem(itemId, proof);
      if (answer.ok) onProven(proof);
      else setProblem(answer.reason);
    });
  }

  return (
    <form onSubmit={verify} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <p className="text-sm">
        {t(
          "Only customers who ordered this item can write a review. Enter your order details to verify.",
          "যাঁরা পণ্যটি কিনেছেন, শুধু তাঁরাই রিভিউ দিতে পারেন। আপনার অর্ডারের তথ্য দিন।",
        )}
      </p>
      <TextField
        aria-label={t("Order number", "অর্ডার নম্বর")}
        placeholder={t("Order number (e.g. ZR-ORD-...)", "অর্ডার নম্বর (যেমন ZR-ORD-...)")}
        autoComplete="off"
        value={orderNumber}
        onChange={setOrderNumber}
      />
      <TextField
        aria-label={t("Last 4 digits of phone", "ফোনের শেষ ৪টি সংখ্যা")}
        placeholder={t("Last 4 digits of phone", "ফোনের শেষ ৪টি সংখ্যা")}
        inputMode="numeric"
        autoComplete="off"
        value={phone}
        clean={lastDigits}
        onChange={setPhone}
        className="[&_input:not(:placeholder-shown)]:font-mono [&_input:not(:placeholder-shown)]:tracking-[0.5em]"
      />
      <Problem text={problem} />
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Checking…", "দেখা হচ্ছে…")}
        className="justify-self-start"
      >
        {t("Verify Purchase", "মিলিয়ে দেখুন")}
      </BusyButton>
    </form>
  );
}
