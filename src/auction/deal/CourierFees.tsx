import { useLang } from "../../base/lang";
import { useWinnersCourierFee } from "../courier-fees";

/** What the winner has to pay besides the order's price. */
export function CourierFees({ lotId }: { lotId: string }) {
  const { t } = useLang();
  const fee = useWinnersCourierFee(lotId);
  if (!fee) return null;
  return <span>{t(`You pay the courier: ${fee.en}`, `কুরিয়ারকে আলাদা দেবেন: ${fee.bn}`)}</span>;
}
