import { useEffect, useState } from "react";
import { useSearchParams } from "react-router";

/** Until then the card may not be drawn yet. */
const DRAWING_MS = 80;

/** In the middle of the view, or from its head where it is taller than that. */
function scrollToCard(elementId: string): void {
  const card = document.getElementById(elementId);
  const block = card && card.offsetHeight > window.innerHeight ? "start" : "center";
  card?.scrollIntoView({ behavior: "smooth", block });
}

type WantedCard = {
  /** The part of the page's address that names the card's row. */
  param: string;
  /** Shows its cards once it has loaded. */
  list: { rows: readonly { id: string }[]; loading: boolean };
  elementIdOf: (rowId: string) => string;
  /** Has to bring the row into the list. */
  onFound: () => void;
};

/** Leads to the card that the address names, once, as soon as its row has come; answers the row's id. */
export function useWantedCard({ param, list, elementIdOf, onFound }: WantedCard): string | null {
  const wantedId = useSearchParams()[0].get(param);
  const [foundId, setFoundId] = useState<string | null>(null);
  const isHere = !list.loading && list.rows.some(({ id }) => id === wantedId);
  if (isHere && foundId !== wantedId) {
    setFoundId(wantedId);
    onFound();
  }
  const elementId = foundId && elementIdOf(foundId);
  useEffect(() => {
    if (!elementId) return;
    const timer = setTimeout(() => scrollToCard(elementId), DRAWING_MS);
    return () => clearTimeout(timer);
  }, [elementId]);
  return wantedId === foundId ? foundId : null;
}
