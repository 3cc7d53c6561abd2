import { useEffect, useEffectEvent } from "react";
import { asRecord } from "../../../../lib/records";

const OFFER = "zm-inbox-draft";

type ReplyOffer = { threadId: string; text: string };

/** Puts a prepared text into the conversation's reply field, if that conversation is open. */
export const insertReply = (offer: ReplyOffer): boolean =>
  window.dispatchEvent(new CustomEvent(OFFER, { detail: offer }));

/** Receives the texts from `insertReply` for this conversation. */
export function useInsertedReplies(threadId: string, take: (text: string) => void): void {
  const hear = useEffectEvent((event: Event) => {
    const offer = asRecord((event as CustomEvent).detail);
    if (offer.threadId === threadId && typeof offer.text === "string") take(offer.text);
  });
  useEffect(() => {
    const listener = (event: Event) => hear(event);
    window.addEventListener(OFFER, listener);
    return () => window.removeEventListener(OFFER, listener);
  }, []);
}
