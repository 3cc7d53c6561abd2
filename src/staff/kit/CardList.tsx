import { type ReactNode, useState } from "react";
import { QueueRows } from "./QueueRows";
import { ShowMore } from "./ShowMore";
import { useFirstOpen } from "./use-first-open";

const CARDS_AT_ONCE = 30;

type CardListProps<Row> = {
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  /** `isFirst` is true for the card to open without a press. */
  card: (row: Row, isFirst: boolean) => ReactNode;
};

/** Shows the first cards of a long list, and a button for more. */
export function CardList<Row>({ rows, rowKey, card }: CardListProps<Row>) {
  const [limit, setLimit] = useState(CARDS_AT_ONCE);
  const first = useFirstOpen(rows.map(rowKey));
  return (
    <>
      <QueueRows>
        {rows.slice(0, limit).map((row) => (
          <li key={rowKey(row)}>{card(row, rowKey(row) === first)}</li>
        ))}
      </QueueRows>
      <ShowMore left={rows.length - limit} onClick={() => setLimit(limit + CARDS_AT_ONCE)} />
    </>
  );
}
