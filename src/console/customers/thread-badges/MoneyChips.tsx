import type { ChatMoneySummary } from "../../../chat/inbox/inbox-thread";
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";

type MoneyChipsProps = {
  /** Null for a customer who has never ordered. */
  money: ChatMoneySummary | null;
  /** Also shows the paid amount and the number of orders. */
  full?: boolean;
};

/** Open and paid amounts of a customer. */
export function MoneyChips({ money, full = false }: MoneyChipsProps) {
  if (!money) return null;
  const { orders, orderedBdt, paidBdt, dueBdt, codBdt } = money;
  const taka = formatTakaRounded;
  return (
    <>
      {dueBdt > 0 && <Pill label={`Due ${taka(dueBdt)}`} {...RED} />}
      {codBdt > 0 && <Pill label={`COD ${taka(codBdt)}`} {...AMBER} />}
      {paidBdt > 0 && <Pill label={full ? `Paid ${taka(paidBdt)}` : "Paid"} {...GREEN} />}
      {full && <Pill label={`${counted(orders, "order")} · ${taka(orderedBdt)}`} {...GREY} />}
      {!full && dueBdt + codBdt + paidBdt <= 0 && <Pill label="Ordered" {...GREY} />}
    </>
  );
}
