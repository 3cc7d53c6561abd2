import { collection } from "firebase/firestore";
import { useCallback, useEffect, useState } from "react";
import { listWalletWithdrawals } from "../../../account/change-wallet";
import type { DeskWithdrawal } from "../../../account/operations";
import { useLatestAnswer } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";

/**
 * All withdrawals. Loads again when a customer or colleague changes one, and keeps the old list
 * if that fails.
 */
export function useWithdrawals() {
  const [rows, setRows] = useState<DeskWithdrawal[] | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const ask = useLatestAnswer();
  const load = useCallback(async () => {
    const isNews = ask();
    setProblem("");
    const answer = await listWalletWithdrawals();
    if (!isNews()) return;
    if (answer.ok) setRows(answer.data.rows);
    else setProblem(answer.reason);
  }, [ask]);

  const { rows: changes, loading } = useLiveQuery(
    collection(db, "v4WalletWithdrawals"),
    (withdrawal) => withdrawal.id,
    { tag: "[wallet desk] changes could not be followed:" },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list means a change.
  useEffect(() => {
    if (!loading) load();
  }, [load, changes, loading]);
  return { rows, problem, load };
}
