/*
 * Shows who is signed in at the foot of the sidebar, with a button to sign out. In the rail only
 * the picture or initial and the button remain.
 */
import { LogOut } from "lucide-react";
import { useSignOut } from "../../account/use-sign-out";
import { sitePaths } from "../../base/paths";
import { useAdminContext } from "../../staff/context";

export function StaffCard({ rail }: { rail: boolean }) {
  // The count of finished tasks is shown to team members only; a master sees just the role.
  const { user, isMaster, shortId, doneToday } = useAdminContext();
  // The redirect waits for this promise, so the page is left only after signing out has succeeded.
  const signOut = useSignOut();
  // Load a fresh page: after signing out, the guard would redirect the current one.
  const leave = () => signOut().then(() => location.assign(sitePaths.home));
  // Uses || so that an empty display name is skipped as well as a missing one. Next comes the part
  // of the email before the @, then "Admin".
  const name = user?.displayName || user?.email?.split("@")[0] || "Admin";
  const role = isMaster ? "Master admin" : "Team member";
  return (
    <div
      className={`flex items-center gap-3 border-white/10 border-t p-3 ${rail ? "flex-col" : ""}`}
    >
      {user?.photoURL ? (
        <img src={user.photoURL} alt="" className="size-9 shrink-0 rounded-full object-cover" />
      ) : (
        <span
          aria-hidden="true"
          className="flex size-9 shrink-0 items-center justify-center rounded-full bg-white/15 font-bold"
        >
          {name.charAt(0).toUpperCase() || "A"}
        </span>
      )}
      {!rail && (
        <div className="min-w-0 grow">
          <p className="line-clamp-2 font-semibold">
            {name}
            {shortId && (
              <>
                {" · "}
                <span className="whitespace-nowrap">{shortId}</span>
              </>
            )}
          </p>
          <p className="text-white/60 text-xs">
            {role}
            {!isMaster && ` · ${doneToday} done today`}
          </p>
        </div>
      )}
      <button
        type="button"
        aria-label="Sign out"
        title="Sign out"
        onClick={leave}
        className="flex size-11 shrink-0 items-center justify-center rounded-card text-white/75 hover:bg-console-hover hover:text-white"
      >
        <LogOut size={18} aria-hidden="true" />
      </button>
    </div>
  );
}
