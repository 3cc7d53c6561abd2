import type { useAddToCart } from "./use-add-to-cart";

type AddedToCartProps = {
  /** What `useAddToCart` answers. */
  cart: Pick<ReturnType<typeof useAddToCart>, "added" | "panel" | "closePanel">;
  image?: string;
  title: string;
  /** "Red / M" */
  optionLabel?: string;
};

/** Confirms what has just gone into the cart. */
export const AddedToCart = ({ cart: { added, panel, closePanel }, ...item }: AddedToCartProps) =>
  panel &&
  added && <panel.AddedToCartPanel open onClose={closePanel} quantity={added.quantity} {...item} />;
