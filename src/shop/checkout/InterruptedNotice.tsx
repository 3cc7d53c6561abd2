/*
 * Tells the buyer that the result of an order is unknown and that trying again is the way to find
 * out.
 */
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { Notice } from "../../widgets/Notice";

/**
 * A constant of its own, so the same sentence can be used outside the notice.
 */
export const INTERRUPTED: Sentence = {
  en: "The connection broke before we could tell you whether your order went through. Try again to find out: nothing is ordered twice.",
  bn: "অর্ডার হয়েছে কি না জানানোর আগেই সংযোগ কেটে গেছে। আবার চেষ্টা করলেই জানতে পারবেন, একই অর্ডার দুবার হবে না।",
};

/** Shown after a reload of the checkout while an order was being sent. */
export function InterruptedNotice({ className }: { className: string }) {
  const { say } = useLang();
  return (
    <Notice tone="warning" role="status" className={className}>
      {say(INTERRUPTED)}
    </Notice>
  );
}
