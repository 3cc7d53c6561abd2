import { type ReactNode, useState } from "react";
import { QueueRows } from "./QueueRows";
import { ShowMore } from "./ShowMore";

const CARDS_AT_ONCE = 30;

type CardListProps<Row> = {
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  card: (row: Row) => ReactNode;
};

/** Shows the first cards of a long list, and a button for more. */
export function CardList<Row>({ rows, rowKey, card }: CardListProps<Row>) {
  const [limit, setLimit] = useState(CARDS_AT_ONCE);
  return (
    <>
      <QueueRows>
        {rows.slice(0, limit).map((row) => (
          <li key={rowKey(row)}>{card(row)}</li>
        ))}
      </QueueRows>
      <ShowMore left={rows.length - limit} onClick={() => setLimit(limit + CARDS_AT_ONCE)} />
    </>
  );
}
