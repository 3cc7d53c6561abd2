import type { JapanItem } from "./item";

/** The chosen option that is sold out. A note looks like "Colour: Sky · Size: L". */
export function soldOutOption({ good }: JapanItem, note = ""): string | undefined {
  const chosen = note.split(" · ");
  return Object.entries(good.options ?? {})
    .flatMap(([name, values]) =>
      Object.entries(values).map(([value, stock]) => ({ value, stock, text: `${name}: ${value}` })),
    )
    .find(({ stock, text }) => stock === "out" && chosen.includes(text))?.value;
}
