/*
 * Shows a page to team members who may see it, and a refusal with a link home to the others. Each
 * exported wrapper decides on one condition and hands the result to `Guard`, which chooses what to
 * draw. The wrappers and `Guard` read the same admin context.
 */
import { Lock } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { consolePaths } from "../base/paths";
import { useAdminContext } from "./context";
import { LoadingRing } from "./kit/LoadingRing";
import { hasPermission, type PermissionSection } from "./rules";

type GuardProps = { allowed: boolean; refusal: ReactNode; children: ReactNode };

function Guard({ allowed, refusal, children }: GuardProps) {
  const { loading } = useAdminContext();
  // Has to come before the check of `allowed`: a member with access could otherwise see the
  // refusal while the context is still loading.
  if (loading) return <LoadingRing className="py-24 text-console-faint" />;
  // The children are mounted only from here on, so their effects don't run while access is
  // refused.
  if (allowed) return children;
  return (
    <div className="mx-auto flex max-w-md flex-col items-center gap-3 px-4 py-20 text-center">
      <span className="flex size-12 items-center justify-center rounded-card bg-live/10 text-live">
        <Lock size={22} aria-hidden="true" />
      </span>
      <h1 className="text-console-heading text-lg">No Access</h1>
      <p className="text-console-muted text-sm">{refusal}</p>
      <Link
        to={consolePaths.home}
        className="mt-2 inline-flex min-h-11 items-center rounded-full bg-console px-5 font-semibold text-sm text-white hover:bg-console-hover"
      >
        Back to Overview
      </Link>
    </div>
  );
}

type RequireSectionProps = {
  section: PermissionSection;
  level?: "view" | "manage";
  children: ReactNode;
};

/**
 * Viewing is enough by default. A page that needs the right to manage has to ask for it with
 * `level`.
 */
export function RequireSection({ section, level = "view", children }: RequireSectionProps) {
  const refusal = (
    <>
      You don't have permission to view this section. Ask a master admin to grant access from{" "}
      <code>Team</code>.
    </>
  );
  return (
    <Guard allowed={hasPermission(useAdminContext(), section, level)} refusal={refusal}>
      {children}
    </Guard>
  );
}

/** Lets in owners only. */
export function RequireMaster({ children }: { children: ReactNode }) {
  return (
    <Guard
      allowed={useAdminContext().isMaster}
      refusal="Team management is restricted to master admins."
    >
      {children}
    </Guard>
  );
}

/** Lets in owners and every active member, whatever their rights. */
export function RequireActiveStaff({ children }: { children: ReactNode }) {
  return (
    <Guard
      allowed={useAdminContext().status === "active"}
      refusal="Your team account isn’t active."
    >
      {children}
    </Guard>
  );
}
