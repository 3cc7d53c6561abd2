/*
 * Connects a price form to SavedCard: the document name and reader given by the caller go to
 * savePrices, and the texts and children pass through to the card. The right to manage the pricing
 * section decides whether saving is possible.
 */
import type { ReactNode } from "react";
import { type PriceDocument, savePrices } from "../../../older/pricing/save-prices";
import type { Report } from "../../../staff/kit/DeskNotice";
import { useSectionAccess } from "../../../staff/section-access";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

export type PriceCardProps = { report: Report };

/**
 * T ties the reader, the form and the default prices to one shape, so defaults of another document
 * don't compile.
 */
type Props<T extends object> = PriceCardProps & {
  name: PriceDocument;
  /** Converts the stored document to the form's values. */
  read: (stored: unknown) => T;
  title?: string;
  text?: string;
  form: StoredForm<T>;
  saveText: string;
  savedText: string;
  /** Default prices. */
  standard?: { text: string; value: T };
  children: ReactNode;
};

/** Edits one of the older price documents. */
export function PriceCard<T extends object>({ name, read, form, standard, ...card }: Props<T>) {
  // Whoever lacks this right still sees the card and its values.
  const { canManage } = useSectionAccess("pricing");
  return (
    <SavedCard
      {...card}
      isLong
      form={form}
      canSave={canManage}
      busyText="SAVING..."
      save={(edit) => savePrices(name, read, edit)}
      restore={standard && { text: standard.text, run: () => form.change(standard.value) }}
    />
  );
}
