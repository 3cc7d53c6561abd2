/*
 * Loads the messages of one conversation when the component mounts and, if the summary is stale,
 * asks for a new one at the same time. Neither request waits for the other, so slow summarizing
 * doesn't hold up the messages.
 */
import { useEffect, useEffectEvent, useState } from "react";
import {
  fetchMessengerMessages,
  type MessengerConversation,
  type MessengerMessage,
  summarizeMessengerConversation,
} from "./ask-messenger";

/** Messages of a conversation. It must not change while the component is mounted. */
export function useConversation({ id, summary, summaryStale }: MessengerConversation) {
  /** Null until they have loaded. */
  const [messages, setMessages] = useState<MessengerMessage[] | null>(null);
  // Null shows the summary that came with the conversation, "asked" means a new one is on its way,
  // and an object holds the new one. A failed or empty answer goes back to null, and so to the
  // older summary.
  const [fresh, setFresh] = useState<{ summary: string } | "asked" | null>(null);

  const read = useEffectEvent(async () => {
    if (summaryStale) {
      setFresh("asked");
      summarizeMessengerConversation(id).then((answer) => {
        const next = answer.ok && answer.data.summary;
        setFresh(next ? { summary: next } : null);
      });
    }
    const answer = await fetchMessengerMessages(id);
    // A failure also ends as an empty list, because null would still mean loading.
    setMessages((answer.ok && answer.data.history) || []);
  });
  useEffect(() => {
    read();
  }, []);

  return {
    messages,
    summary: fresh && fresh !== "asked" ? fresh.summary : summary,
    isSummarizing: fresh === "asked",
    add: (text: string) =>
      setMessages((before) => [...(before ?? []), { role: "assistant", text }]),
  };
}
