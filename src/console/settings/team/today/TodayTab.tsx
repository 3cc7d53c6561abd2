/*
 * Shows the team's current day: four summary tiles above a card with the member rows. All data
 * comes from useTeamOverview, which starts loading when the tab mounts. Until a first read has
 * succeeded, the tab shows either a skeleton or the failure with a retry button; after that it
 * keeps the last read on screen while a refresh runs. Tiles and rows are fed from the same
 * overview, so a desk chosen in a row goes out through chooseDesk and comes back as a changed
 * overview.
 */
import { RefreshCw } from "lucide-react";
import { useLang } from "../../../../base/lang";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Button } from "../../../../staff/kit/Button";
import { EmptyState } from "../../../../staff/kit/EmptyState";
import { StatTile } from "../../../../staff/kit/StatTile";
import type { TeamOverview } from "../../../../staff/operations";
import { Problem } from "../../../../widgets/FormError";
import { Skeleton } from "../../../../widgets/ListStates";
import { MemberRows } from "./MemberRows";
import { teamFigures, weekStart } from "./team-figures";
import { useTeamOverview } from "./use-team-overview";

/**
 * Shared by the real tiles and their placeholders, so the columns stay the same when the numbers
 * arrive.
 */
const TILES_CLASS = "grid grid-cols-2 gap-3 lg:grid-cols-4";

export function TodayTab() {
  const { say } = useLang();
  const { read, problem, busy, refresh, chooseDesk } = useTeamOverview();
  // `read` stays null until one load has succeeded, so this branch covers both waiting and a
  // failed first load. On the first render the problem is still empty, which selects the skeleton.
  // During a retry the old problem is still set, and the check of `busy` is what brings the
  // skeleton back.
  if (!read) {
    return problem && !busy ? (
      <AdminCard className="grid justify-items-center gap-3 p-8 text-center">
        <p role="alert">{say(problem)}</p>
        <Button onClick={refresh}>Try again</Button>
      </AdminCard>
    ) : (
      <LoadingTeam />
    );
  }

  // A failed refresh leaves both values as they were, so the problem then stands above the older
  // rows.
  const { overview, at } = read;
  return (
    <>
      <TeamTiles overview={overview} />
      <AdminCard>
        <div className="flex flex-wrap items-center justify-between gap-2">
          <div>
            <h2 className="text-base text-console-heading">Team today</h2>
            <p className="text-console-muted">
              The desk you set here opens on their phone and laptop.
            </p>
          </div>
          <Button disabled={busy} onClick={refresh}>
            <RefreshCw size={14} aria-hidden="true" className={busy ? "animate-spin" : ""} />
            Refresh
          </Button>
        </div>
        <Problem text={problem} className="mt-2" />
        {overview.rows.length > 0 ? (
          <MemberRows overview={overview} readAt={at} onChooseDesk={chooseDesk} />
        ) : (
          <EmptyState text="No team members yet. Add someone in the Members tab — they show up here with their desk and work count." />
        )}
      </AdminCard>
      <p className="max-w-prose text-console-muted text-xs">
        Counted when the work is finished in the admin: payments approved, order steps, weigh-ins,
        photos, Japan buying, Zem Bids, quotations, closed quotations, chat orders, Zem Proxy
        replies and affiliate approvals. A new day starts at midnight Dhaka time and a new week on
        Monday. Owner accounts are not counted.
      </p>
    </>
  );
}

function TeamTiles({ overview }: { overview: TeamOverview }) {
  // `active` is the total in two tiles. With five members, one of them disabled and three of the
  // others with a device, the app tile reads "3 of 4" and asks the rest to install it.
  const { doneToday, doneWeek, active, online, withApp } = teamFigures(overview.rows);
  return (
    <div className={TILES_CLASS}>
      <StatTile label="Done today" value={doneToday} note="whole team" />
      <StatTile
        label="This week"
        value={doneWeek}
        note={`since Monday ${weekStart(overview.week)}`}
      />
      <StatTile label="Online now" value={`${online} of ${active}`} />
      <StatTile
        label="Team app on phone"
        value={`${withApp} of ${active}`}
        note={withApp < active ? "Ask the rest to install it" : "Everyone gets alerts"}
      />
    </div>
  );
}

const LoadingTeam = () => (
  <div aria-busy="true" className="grid grid-cols-1 gap-4">
    <div className={TILES_CLASS}>
      {["today", "week", "online", "app"].map((tile) => (
        <Skeleton key={tile} className="h-20" />
      ))}
    </div>
    <Skeleton className="h-72" />
  </div>
);
