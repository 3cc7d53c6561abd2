import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useRefresh } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { MINUTE_MS } from "../../lib/time";
import { useAuthUser } from "../../platform/session";
import { getChatOrderLink } from "../chat-orders";
import type { ChatOrderLink } from "../operations";

/**
 * The orders behind a chat-order link. Only the back end may read them, so they are fetched again
 * every minute while the page is visible, and after signing in or out.
 */
export function useChatOrderLink(token: string) {
  const { user, loading } = useAuthUser();
  const [link, setLink] = useState<ChatOrderLink | null>(null);
  const [reason, setReason] = useState<Sentence>("");
  const latest = useRef(0);

  async function load(): Promise<void> {
    const attempt = ++latest.current;
    const answer = await getChatOrderLink(token);
    if (attempt !== latest.current) return;
    if (answer.ok) setLink(answer.data);
    else setReason(answer.reason);
  }

  const start = useEffectEvent(load);
  const uid = user?.uid;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer depends on who asks.
  useEffect(() => {
    if (!loading) start();
  }, [token, loading, uid]);

  useRefresh(() => {
    if (!loading) load();
  }, MINUTE_MS);

  return { link, reason, load, isSignedIn: user !== null };
}
