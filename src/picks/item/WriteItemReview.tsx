import { Check } from "lucide-react";
import { type FormEvent, useEffect, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { digitsOf } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { CleanInput } from "../../widgets/CleanInput";
import { fieldClass } from "../../widgets/Field";
import { Problem } from "../../widgets/FormError";
import { canReviewItem, type GuestProof } from "../submit-item-review";
import { ItemReviewForm } from "./ItemReviewForm";

/** Leads whoever has bought the item to the form. */
export function WriteItemReview({ itemId }: { itemId: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [isDone, setIsDone] = useState(false);
  const [guestProof, setGuestProof] = useState<GuestProof | null>(null);
  const { user, loading } = useAuthUser();
  const onDone = () => setIsDone(true);

  if (isDone) {
    return (
      <p role="status" className="flex items-center gap-2 font-semibold text-success">
        <Check size={18} aria-hidden="true" />
        Thanks! Your review is now live.
      </p>
    );
  }
  if (!isOpen) {
    return (
      <div>
        <button type="button" onClick={() => setIsOpen(true)} className={buttonClass("plain")}>
          Write a Review
        </button>
      </div>
    );
  }
  if (loading) return <CheckingHistory />;
  if (user) return <MemberReview key={user.uid} itemId={itemId} onDone={onDone} />;
  return guestProof ? (
    <ItemReviewForm itemId={itemId} guestProof={guestProof} onDone={onDone} />
  ) : (
    <GuestBox itemId={itemId} onProven={setGuestProof} />
  );
}

const CheckingHistory = () => (
  <p role="status" className="text-muted">
    Checking your order history…
  </p>
);

function MemberReview({ itemId, onDone }: { itemId: string; onDone: () => void }) {
  const { say } = useLang();
  const [answer, setAnswer] = useState<Awaited<ReturnType<typeof canReviewItem>> | null>(null);
  useEffect(() => {
    let isCurrent = true;
    canReviewItem(itemId).then((next) => isCurrent && setAnswer(next));
    return () => {
      isCurrent = false;
    };
  }, [itemId]);

  if (!answer) return <CheckingHistory />;
  if (answer.ok) return <ItemReviewForm itemId={itemId} guestProof={null} onDone={onDone} />;
  return (
    <Problem
      text={
        say(answer.reason) || "We couldn't find a qualifying order for this item on your account."
      }
    />
  );
}

const lastDigits = (typed: string): string => digitsOf(typed).slice(0, 4);

type GuestBoxProps = { itemId: string; onProven: (proof: GuestProof) => void };

/** Somebody without an account shows an order of theirs. */
function GuestBox({ itemId, onProven }: GuestBoxProps) {
  const [orderNumber, setOrderNumber] = useState("");
  const [phone, setPhone] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function verify(event: FormEvent) {
    event.preventDefault();
    run(async () => {
      const proof = { orderNumber: orderNumber.trim(), phone };
      if (!proof.orderNumber || phone.length !== 4) {
        return setProblem("Enter your order number and the last 4 digits of your phone.");
      }
      setProblem("");
      const answer = await canReviewItem(itemId, proof);
      if (answer.ok) onProven(proof);
      else setProblem(answer.reason);
    });
  }

  return (
    <form onSubmit={verify} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <p className="text-sm">
        Only customers who ordered this item can write a review. Enter your order details to verify.
      </p>
      <input
        aria-label="Order number"
        placeholder="Order number (e.g. ZR-ORD-...)"
        autoComplete="off"
        value={orderNumber}
        onChange={({ target }) => setOrderNumber(target.value)}
        className={fieldClass}
      />
      <CleanInput
        aria-label="Last 4 digits of phone"
        placeholder="Last 4 digits of phone"
        inputMode="numeric"
        autoComplete="off"
        value={phone}
        clean={lastDigits}
        onChange={setPhone}
        className={`${fieldClass} not-placeholder-shown:font-mono not-placeholder-shown:tracking-[0.5em]`}
      />
      <Problem text={problem} />
      <BusyButton type="submit" busy={busy} busyText="Checking…" className="justify-self-start">
        Verify Purchase
      </BusyButton>
    </form>
  );
}
