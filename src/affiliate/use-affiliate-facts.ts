import { useEffect, useState } from "react";
import { useAuthUser } from "../platform/session";
import { loadAffiliateFacts } from "./call-affiliate";
import { clearOwnCommissions } from "./membership";
import type { AffiliateFacts } from "./operations";

/**
 * The signed-in user's affiliate data; null while it loads and when that fails. It is cleared
 * when the account changes. A changed `again` loads it again.
 */
export function useAffiliateFacts(again?: unknown): {
  facts: AffiliateFacts | null;
  loading: boolean;
} {
  const { user, loading } = useAuthUser();
  const uid = user?.uid ?? null;
  const [answer, setAnswer] = useState<{ uid: string; facts: AffiliateFacts | null }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: `again` is why.
  useEffect(() => {
    if (!uid) return;
    let isCurrent = true;
    loadAffiliateFacts().then((result) => {
      if (!isCurrent) return;
      if (result.ok && result.data.affiliate?.status === "approved") clearOwnCommissions();
      setAnswer((last) => {
        const before = last?.uid === uid ? last.facts : null;
        return { uid, facts: result.ok ? result.data : before };
      });
    });
    return () => {
      isCurrent = false;
    };
  }, [uid, again]);

  const isOwn = answer !== undefined && answer.uid === uid;
  return { facts: isOwn ? answer.facts : null, loading: loading || (uid !== null && !isOwn) };
}
