import { useEffect, useEffectEvent, useState } from "react";
import type { QueueView } from "./use-queue";

/** Time for the card to render. */
const DRAWING_MS = 80;

/** Centres the card, or shows its top if it is taller than the window. */
function scrollToCard(elementId: string): void {
  const card = document.getElementById(elementId);
  const block = card && card.offsetHeight > window.innerHeight ? "start" : "center";
  card?.scrollIntoView({ behavior: "smooth", block });
}

type WantedCard<Filter extends string> = {
  view: Pick<QueueView<Filter>, "wantedId" | "open">;
  /** The cards render once the list has loaded. */
  list: { rows: readonly { id: string }[]; loading: boolean };
  elementIdOf: (rowId: string) => string;
  /** The filter that shows every row. */
  all: Filter;
};

/**
 * Scrolls once to the card that the address links to, as soon as it has loaded. Returns its id.
 */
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
