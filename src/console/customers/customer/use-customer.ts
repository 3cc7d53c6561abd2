import { useEffect, useReducer, useState } from "react";
import type { Result } from "../../../lib/result";
import type { Customer360 } from "../../../staff/customer-record";
import { adminCustomer360 } from "../../../staff/customer-tools";

type Answer = { key: string; result: Result<Customer360> };

/**
 * Everything about one customer; null until it has come. What is known stays while it is loaded again.
 */
export function useCustomer(key: string): [result: Result<Customer360> | null, reload: () => void] {
  const [attempt, reload] = useReducer((count: number) => count + 1, 0);
  const [answer, setAnswer] = useState<Answer | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks again.
  useEffect(() => {
    if (!key) return;
    let isCurrent = true;
    adminCustomer360(key).then((result) => isCurrent && setAnswer({ key, result }));
    return () => {
      isCurrent = false;
    };
  }, [key, attempt]);
  return [answer?.key === key ? answer.result : null, reload];
}
