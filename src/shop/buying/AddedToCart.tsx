import type { useAddToCart } from "./use-add-to-cart";

type AddedToCartProps = {
  /** The result of `useAddToCart`. */
  cart: Pick<ReturnType<typeof useAddToCart>, "added" | "panel" | "closePanel">;
  image?: string;
  title: string;
  /** "Red / M" */
  optionLabel?: string;
};

/** Confirms an item that was just added to the cart. */
export const AddedToCart = ({ cart: { added, panel, closePanel }, ...item }: AddedToCartProps) =>
  panel &&
  added && <panel.AddedToCartPanel open onClose={closePanel} quantity={added.quantity} {...item} />;
