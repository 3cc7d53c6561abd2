import { type ReactNode, useState } from "react";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";
import { QueueRows } from "./QueueRows";

const CARDS_AT_ONCE = 30;

type CardListProps<Row> = {
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  card: (row: Row) => ReactNode;
};

/** Cards one below the other; of many, the first ones until more are wanted. */
export function CardList<Row>({ rows, rowKey, card }: CardListProps<Row>) {
  const [limit, setLimit] = useState(CARDS_AT_ONCE);
  return (
    <>
      <QueueRows>
        {rows.slice(0, limit).map((row) => (
          <li key={rowKey(row)}>{card(row)}</li>
        ))}
      </QueueRows>
      {rows.length > limit && (
        <button
          type="button"
          onClick={() => setLimit(limit + CARDS_AT_ONCE)}
          className={`justify-self-center ${BUTTON_SECONDARY_CLASS}`}
        >
          Show more ({rows.length - limit} left)
        </button>
      )}
    </>
  );
}
