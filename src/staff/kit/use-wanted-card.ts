import { useEffect, useEffectEvent, useState } from "react";
import type { QueueView } from "./use-queue";

/** Until then the card may not be drawn yet. */
const DRAWING_MS = 80;

/** In the middle of the view, or from its head where it is taller than that. */
function scrollToCard(elementId: string): void {
  const card = document.getElementById(elementId);
  const block = card && card.offsetHeight > window.innerHeight ? "start" : "center";
  card?.scrollIntoView({ behavior: "smooth", block });
}

type WantedCard<Filter extends string> = {
  view: Pick<QueueView<Filter>, "wantedId" | "open">;
  /** Shows its cards once it has loaded. */
  list: { rows: readonly { id: string }[]; loading: boolean };
  elementIdOf: (rowId: string) => string;
  /** The filter that shows every row. */
  all: Filter;
};

/** Leads to the card that the address names, once, as soon as its row has come; answers the row's id. */
export function useWantedCard<Filter extends string>({
  view: { wantedId, open },
  list,
  elementIdOf,
  all,
}: WantedCard<Filter>): string | null {
  const [foundId, setFoundId] = useState<string | null>(null);
  const isHere = !list.loading && list.rows.some(({ id }) => id === wantedId);
  if (isHere && foundId !== wantedId) setFoundId(wantedId);
  const showAll = useEffectEvent(() => open(all));
  const elementId = foundId && elementIdOf(foundId);
  useEffect(() => {
    if (!elementId) return;
    showAll();
    const timer = setTimeout(() => scrollToCard(elementId), DRAWING_MS);
    return () => clearTimeout(timer);
  }, [elementId]);
  return wantedId === foundId ? foundId : null;
}
