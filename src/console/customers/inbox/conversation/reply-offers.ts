import { useEffect, useEffectEvent } from "react";
import { asRecord } from "../../../../lib/records";

const OFFER = "zm-inbox-draft";

type ReplyOffer = { threadId: string; text: string };

/** Puts a ready text into the reply box of a conversation, if it is open. */
export const offerReply = (offer: ReplyOffer): boolean =>
  window.dispatchEvent(new CustomEvent(OFFER, { detail: offer }));

/** Hears of the texts that are ready for one conversation; those for others are none of its business. */
export function useReplyOffers(threadId: string, take: (text: string) => void): void {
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
