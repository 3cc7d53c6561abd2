/*
 * Shows the team overview with each person's desk, finished work, app devices and last time
 * online, as a table on wide screens and as a list on narrow ones. Both layouts walk overview.rows
 * in the given order and share the small components at the end, so wording and colours stay the
 * same. The only input is the desk dropdown, whose choice goes up through onChooseDesk.
 */
import type { ReactNode } from "react";
import { useMediaQuery } from "../../../../lib/hooks";
import { counted } from "../../../../lib/words";
import type { TeamOverview, TeamOverviewRow } from "../../../../staff/operations";
import { type ChooseDesk, DeskSelect } from "./DeskSelect";
import { lastOnline, mostWork } from "./team-figures";

type MemberRowsProps = { overview: TeamOverview; readAt: number; onChooseDesk: ChooseDesk };

/**
 * The order must match the cells in MemberTable, which are written out by hand. The texts are also
 * the React keys, so they have to differ from each other.
 */
const HEADS = ["Person", "Desk", "Today", "Week", "Most work this week", "Team app", "Last online"];

/** The team's day as a table; on a phone as a list. */
export function MemberRows(props: MemberRowsProps) {
  // At the usual browser font size of 16 pixels, 75rem is 1200 pixels. Crossing that width swaps
  // one component for another, so the rows are mounted anew and a dropdown's busy state does not
  // carry over.
  const isWide = useMediaQuery("(min-width: 75rem)");
  return isWide ? <MemberTable {...props} /> : <MemberList {...props} />;
}

/**
 * For a disabled member the word "Disabled" takes the place of the e-mail address; the last column
 * still tells when they were online.
 */
const MemberTable = ({ overview, readAt, onChooseDesk }: MemberRowsProps) => (
  <table className="mt-2 w-full text-left">
    <thead>
      <tr>
        {HEADS.map((head) => (
          <th
            key={head}
            className="whitespace-nowrap px-2 py-2 font-semibold text-console-muted text-xs first:pl-0"
          >
            {head}
          </th>
        ))}
      </tr>
    </thead>
    <tbody>
      {overview.rows.map((row) => (
        <tr key={row.uid} className={`border-line border-t ${dimmed(row)}`}>
          <Cell>
            <Name row={row} />
            <p className="wrap-anywhere text-console-muted text-xs">
              {isDisabled(row) ? "Disabled" : row.email}
            </p>
          </Cell>
          <Cell>
            <div className="min-w-36">
              <DeskSelect row={row} onChoose={onChooseDesk} />
            </div>
          </Cell>
          <Cell>
            <b className="text-console-heading text-lg">{row.doneToday}</b>
          </Cell>
          <Cell>{row.doneWeek}</Cell>
          <Cell>{mostWork(row, overview.labels)}</Cell>
          <Cell>
            <TeamApp devices={row.devices} />
          </Cell>
          <Cell>
            <LastOnline row={row} readAt={readAt} />
          </Cell>
        </tr>
      ))}
    </tbody>
  </table>
);

/**
 * Has the same figures as the table but no headings, so the numbers carry the words "today" and
 * "week". Here "Disabled" takes the place of the last time online, and the address is not shown.
 */
const MemberList = ({ overview, readAt, onChooseDesk }: MemberRowsProps) => (
  <ul className="divide-y divide-line">
    {overview.rows.map((row) => (
      <li key={row.uid} className={`grid grid-cols-1 gap-2 py-3 ${dimmed(row)}`}>
        <div className="flex items-start justify-between gap-3">
          <div className="min-w-0">
            <Name row={row} />
            <p className="text-xs">
              {isDisabled(row) ? "Disabled" : <LastOnline row={row} readAt={readAt} />}
            </p>
          </div>
          <p className="shrink-0 text-right text-console-muted text-xs tabular-nums">
            <b className="block text-console-heading text-lg">{row.doneToday}</b>
            today · {row.doneWeek} week
          </p>
        </div>
        <div className="sm:max-w-64">
          <DeskSelect row={row} onChoose={onChooseDesk} />
        </div>
        <p className="flex flex-wrap justify-between gap-x-4 text-xs">
          <span>{mostWork(row, overview.labels)}</span>
          <TeamApp devices={row.devices} />
        </p>
      </li>
    ))}
  </ul>
);

const isDisabled = ({ status }: TeamOverviewRow): boolean => status === "disabled";
/**
 * Fades the row without locking it: the desk of a disabled member can still be changed.
 */
const dimmed = (row: TeamOverviewRow): string => (isDisabled(row) ? "opacity-50" : "");

const Cell = ({ children }: { children: ReactNode }) => (
  <td className="px-2 py-2.5 tabular-nums first:pl-0">{children}</td>
);

const Name = ({ row }: { row: TeamOverviewRow }) => (
  <p className="wrap-anywhere font-semibold text-console-heading">
    {row.name || row.email.split("@")[0]}
    {row.shortId && (
      <span className="whitespace-nowrap font-normal text-console-muted">
        {" "}
        · <span className="font-mono text-xs">{row.shortId}</span>
      </span>
    )}
  </p>
);

/**
 * Judges by the number of devices alone: 0 reads "Not installed", and anything above it shows the
 * count.
 */
const TeamApp = ({ devices }: { devices: number }) =>
  devices > 0 ? (
    <span className="text-teal-deep">{counted(devices, "device")}</span>
  ) : (
    <span className="text-warning">Not installed</span>
  );

/**
 * The online flag wins over lastSeenMs, which is used only for members who are offline. Their time
 * is worked out against readAt, passed in from above, so that the rows are measured from the same
 * moment and not from whenever each one renders.
 */
const LastOnline = ({ row, readAt }: { row: TeamOverviewRow; readAt: number }) =>
  row.online ? (
    <span className="inline-flex items-center gap-1.5 text-success">
      <span aria-hidden="true" className="size-2 rounded-full bg-success" />
      Online
    </span>
  ) : (
    <span className="text-console-muted">{lastOnline(row.lastSeenMs, readAt)}</span>
  );
