/*
 * Shows live children in a card above their code text; nothing checks that the two agree.
 */
import type { ReactNode } from "react";
import { AdminCard } from "../AdminCard";

export function Sample({ code, children }: { code: string; children: ReactNode }) {
  return (
    <AdminCard className="min-w-0 p-4">
      {children}
      <code className="mt-3 block whitespace-pre-wrap text-console-muted text-xs">{code}</code>
    </AdminCard>
  );
}
