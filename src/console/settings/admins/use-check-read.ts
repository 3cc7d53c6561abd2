import { collection, getDocs, limit, query } from "firebase/firestore";
import { useEffect, useState } from "react";
import { ORDERS } from "../../../order/live-orders";
import { db } from "../../../platform/handles";

type Check = "waiting" | "answered" | "failed";

/** Reads one order. Lists that can't be read count as empty: this read tells a true 0 from theirs. */
export function useCheckRead(): Check {
  const [check, setCheck] = useState<Check>("waiting");
  useEffect(() => {
    let isCurrent = true;
    getDocs(query(collection(db, ORDERS), limit(1))).then(
      () => isCurrent && setCheck("answered"),
      (error) => {
        console.error("[master admin] operational overview canary read failed:", error);
        if (isCurrent) setCheck("failed");
      },
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  return check;
}
