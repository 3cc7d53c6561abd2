/*
 * Warns a customer that the outcome of an order is still unknown.
 */
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { Notice } from "../widgets/Notice";

/**
 * The text promises that trying again can't order twice and that the order opens on this page, so
 * a screen showing it has to keep both promises.
 */
export const INTERRUPTED: Sentence = {
  en: "The connection broke before we could tell you whether your order went through. As soon as we know, your order opens here. You can also try again: nothing is ordered twice.",
  bn: "অর্ডার হয়েছে কি না জানানোর আগেই সংযোগ কেটে গেছে। জানামাত্র অর্ডারটি এখানে খুলবে। চাইলে আবার চেষ্টা করুন, একই অর্ডার দুবার হবে না।",
};

/** Shown while nobody knows whether the order was placed. */
export function InterruptedNotice({ className }: { className?: string }) {
  const { say } = useLang();
  return (
    <Notice tone="warning" role="status" className={className}>
      {say(INTERRUPTED)}
    </Notice>
  );
}
