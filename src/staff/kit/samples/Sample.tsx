import type { ReactNode } from "react";
import { AdminCard } from "../AdminCard";

/** A piece above the line that draws it. */
export function Sample({ code, children }: { code: string; children: ReactNode }) {
  return (
    <AdminCard className="min-w-0 p-4">
      {children}
      <code className="mt-3 block whitespace-pre-wrap text-console-muted text-xs">{code}</code>
    </AdminCard>
  );
}
