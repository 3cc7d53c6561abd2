import { useEffect, useState } from "react";
import { checkJapanItem } from "../japan-items";
import type { JapanItemCheck } from "../operations";

/** The seller's page couldn't be read. */
const FAILED_PICK_CHECK: JapanItemCheck = {
  state: "unknown",
  checkedAtMs: 0,
  priceChanged: false,
  conditions: [],
};

/** Asks the seller in Japan once for each opening of an item's page; null until there is an answer. */
export function usePickAvailabilityCheck(itemId: string): JapanItemCheck | null {
  const [check, setCheck] = useState<JapanItemCheck | null>(null);
  useEffect(() => {
    let isCurrent = true;
    setCheck(null);
    checkJapanItem({ pickId: itemId }).then((answer) => {
      if (isCurrent) setCheck(answer.ok ? answer.data : FAILED_PICK_CHECK);
    });
    return () => {
      isCurrent = false;
    };
  }, [itemId]);
  return check;
}
