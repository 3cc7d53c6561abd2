/*
 * Fills a card with an icon, a title and a text where a list has nothing to show.
 */
import type { LucideIcon } from "lucide-react";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { EmptyState } from "../../../widgets/ListStates";

/**
 * `Icon` has a capital because JSX reads lower-case names as HTML tags.
 */
type DeskEmptyProps = { Icon: LucideIcon; title: string; text: string };

/** Shown in place of an empty list. */
export const DeskEmpty = ({ Icon, ...texts }: DeskEmptyProps) => (
  <AdminCard>
    <EmptyState icon={<Icon size={28} strokeWidth={1.5} aria-hidden="true" />} {...texts} />
  </AdminCard>
);
