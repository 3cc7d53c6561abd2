/*
 * Renders a link pill that leads from a message to the product or order it is about. The kind
 * decides the label, icon and target, and the reader's side decides which order page opens.
 */
import { Package, Tag } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../../base/lang";
import { accountPaths, sellerPaths, shopPaths } from "../../../base/paths";
import type { ChatRef } from "../direct-chat";

/** A label with the product or order that a message refers to. */
export function RefChip({ chatRef, isSeller }: { chatRef: ChatRef; isSeller: boolean }) {
  const { kind, id, title } = chatRef;
  const isProduct = kind === "product";
  const { t } = useLang();
  // Buyer and seller have separate pages for the same order, so the path depends on who is
  // reading, not on who wrote the message.
  const orderPage = (isSeller ? sellerPaths : accountPaths).order(id);
  const Icon = isProduct ? Tag : Package;
  return (
    <Link
      to={isProduct ? shopPaths.product(id) : orderPage}
      className="inline-flex min-h-8 max-w-full items-center gap-1.5 rounded-full border border-line bg-white px-3 font-medium text-ink text-xs hover:bg-alt pointer-coarse:min-h-11"
    >
      <Icon size={14} aria-hidden="true" className="shrink-0" />
      <span className="truncate">
        {isProduct ? t("Product", "পণ্য") : t("Order", "অর্ডার")}: {title || id}
      </span>
    </Link>
  );
}
