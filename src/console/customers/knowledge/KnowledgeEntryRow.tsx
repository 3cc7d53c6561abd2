/*
 * Shows one knowledge entry as a card with its status, text, waiting change, tags and earlier
 * versions. The entry's status and draft, together with the viewer's rights, decide which buttons
 * appear. Editing is handed to the parent through onEdit, while the other writes run here through
 * one function that shares a busy state and an outcome line across the card. The card keeps no
 * copy of the entry, so a change shows up when new props arrive.
 */
import { useState } from "react";
import {
  makeKnowledgeLive,
  rollbackKnowledgeEntry,
  setKnowledgeArchived,
} from "../../../chat/inbox/change-knowledge";
import { type KnowledgeEntry, proposedContent } from "../../../chat/inbox/knowledge";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { Pill } from "../../../staff/kit/Pill";
import { panelClass } from "../../../staff/kit/panel-class";
import { AMBER, GREEN, GREY } from "../../../staff/kit/pill-colors";
import { QueueCard } from "../../../staff/kit/QueueCard";
import type { EditorStart } from "./KnowledgeEntryEditor";
import type { KnowledgeRights } from "./knowledge-rights";

/**
 * Keeps the line breaks that were typed and lets a long word or link break, so that it can't widen
 * the card.
 */
const TEXT_CLASS = "wrap-anywhere whitespace-pre-line";

type KnowledgeEntryRowProps = {
  entry: KnowledgeEntry;
  /**
   * Passed in by the parent, so that the rows measure ages from the same moment.
   */
  now: number;
  rights: KnowledgeRights;
  onEdit: (start: EditorStart) => void;
};

/**
 * The title falls back to the draft's when the entry itself has none. The main text comes from the
 * draft for an entry that was never live, and from the entry otherwise; a live entry then shows
 * its proposed text in a separate amber box, so both can be compared.
 */
export function KnowledgeEntryRow({ entry, now, rights, onEdit }: KnowledgeEntryRowProps) {
  const { id, status, draft, history, tags } = entry;
  // canManage opens Edit, and isMaster opens Make live, Versions and Archive or Restore. An
  // archived entry offers no Edit, but a master still sees Make live on it if it has a draft.
  const { canManage, isMaster, handle } = rights;
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  // Closed at first. The button needs a master and at least one earlier version, so an entry
  // without history offers nothing to open.
  const [showsVersions, setShowsVersions] = useState(false);
  // Also passed as the wanted archived state. The button is hidden for drafts, so true archives a
  // live entry and false restores an archived one.
  const isLive = status === "active";

  // Takes a function and not a started promise, so the write begins inside run, after the old
  // message is cleared. Its buttons are disabled while busy, including those of the version list.
  const change = (work: () => Promise<Result>) =>
    run(async () => {
      setOutcome({ ok: true, text: "" });
      // A failure shows its own reason; `Done.` is used for success alone.
      setOutcome(toMessage(await work(), "Done."));
    });

  return (
    <QueueCard isPicked={false}>
      <div className="flex flex-wrap items-center gap-2">
        <h2 className="wrap-anywhere text-base text-console-heading">
          {entry.title || draft?.title}
        </h2>
        <StatusPills entry={entry} />
      </div>
      <p className={`${TEXT_CLASS} line-clamp-4`}>
        {status === "draft" && draft ? draft.body : entry.body}
      </p>
      {isLive && draft && (
        <div className={panelClass("amber")}>
          <p className="font-semibold text-xs">
            Proposed change by {draft.by} · {timeAgo(draft.at, now)}
          </p>
          <p className={`${TEXT_CLASS} line-clamp-4`}>{draft.body}</p>
        </div>
      )}
      {tags.length > 0 && (
        <p className="wrap-anywhere text-console-muted text-xs">Tags: {tags.join(", ")}</p>
      )}
      <div className="flex flex-wrap gap-2 empty:hidden">
        {canManage && status !== "archived" && (
          <Button
            onClick={() =>
              onEdit({ entryId: id, content: proposedContent(entry), questionId: null })
            }
          >
            Edit
          </Button>
        )}
        {isMaster && (status === "draft" || draft) && (
          <Button
            primary
            disabled={busy}
            onClick={() => change(() => makeKnowledgeLive(entry, handle))}
          >
            Make live
          </Button>
        )}
        {isMaster && history.length > 0 && (
          <Button aria-expanded={showsVersions} onClick={() => setShowsVersions(!showsVersions)}>
            Versions
          </Button>
        )}
        {isMaster && status !== "draft" && (
          <Button disabled={busy} onClick={() => change(() => setKnowledgeArchived(id, isLive))}>
            {isLive ? "Archive" : "Restore"}
          </Button>
        )}
      </div>
      <OutcomeText outcome={outcome} />
      {isMaster && showsVersions && (
        <ul className="grid grid-cols-1 gap-3 border-line border-t pt-3 empty:hidden">
          {history.map(({ version, at, body }) => (
            <li key={version} className="grid grid-cols-1 justify-items-start gap-1">
              <p className="text-console-muted text-xs">
                v{version} · {formatDateTime(at)}
              </p>
              <p className={`${TEXT_CLASS} line-clamp-3`}>{body}</p>
              <Button
                disabled={busy}
                onClick={() => change(() => rollbackKnowledgeEntry(id, version, handle))}
              >
                Put this version back
              </Button>
            </li>
          ))}
        </ul>
      )}
    </QueueCard>
  );
}

/**
 * A live entry with a draft gets two pills, such as `Live · v3` and `Change waiting`. The version
 * number is shown for live entries only.
 */
const StatusPills = ({ entry: { status, version, draft } }: { entry: KnowledgeEntry }) => (
  <>
    {status === "active" && <Pill label={`Live · v${version}`} {...GREEN} />}
    {status === "active" && draft && <Pill label="Change waiting" {...AMBER} />}
    {status === "draft" && <Pill label="Draft" {...AMBER} />}
    {status === "archived" && <Pill label="Archived" {...GREY} />}
  </>
);
