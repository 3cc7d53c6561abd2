import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useAuthUser } from "../../platform/session";
import type { ChatOrderLink } from "../operations";
import { getChatOrderLink } from "../v4-chat-orders";

/** The orders behind a link, asked for again whenever somebody signs in or out. */
export function useChatOrderLink(token: string) {
  const { user, loading } = useAuthUser();
  const [link, setLink] = useState<ChatOrderLink | null>(null);
  const [reason, setReason] = useState("");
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

  return { link, reason, load, isSignedIn: user !== null };
}
