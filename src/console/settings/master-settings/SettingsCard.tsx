/*
 * Frames a group of settings as a card with a heading, an optional explanation and the controls
 * passed in as children.
 */
import type { ReactNode } from "react";
import { AdminCard } from "../../../staff/kit/AdminCard";

type SettingsCardProps = { title: string; text?: string; children: ReactNode };

export const SettingsCard = ({ title, text, children }: SettingsCardProps) => (
  <AdminCard>
    <h2 className="text-base text-console-heading">{title}</h2>
    {text && <p className="mt-1 mb-3 max-w-prose text-console-muted">{text}</p>}
    {children}
  </AdminCard>
);
