/*
 * Shows one product request as a card, with the ways to answer it and, for those who may manage
 * requests, buttons to change or delete it. Each change goes through `change`, which blocks the
 * buttons while it runs and hands a refusal to the page. The words, the e-mail and the link come
 * from visitors, so they are encoded before they go into an address, and the typed link is shown
 * through `ExternalLink`.
 */
import { Trash2 } from "lucide-react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { cutText, encodeTyped } from "../../../lib/words";
import { deleteRequest, setRequestStatus } from "../../../picks/live-product-requests";
import type { ProductRequest } from "../../../picks/product-request";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN } from "../../../staff/kit/pill-colors";
import { QUEUE_ACTIONS_CLASS, QueueCard } from "../../../staff/kit/QueueCard";
import { ExternalLink } from "../../../widgets/ExternalLink";

const shortLink = (link: string): string => link.replace(/^https?:\/\/(www\.)?/i, "").slice(0, 48);

type RequestRowProps = {
  request: ProductRequest;
  /**
   * The page passes the time in, so all rows reckon their age from the same moment.
   */
  now: number;
  canManage: boolean;
  /** Receives the reason for a refusal; empty when a new try starts. */
  onProblem: (problem: Sentence) => void;
};

export function RequestRow({ request, now, canManage, onProblem }: RequestRowProps) {
  const { id, searchTerm, status, createdAt, email, link } = request;
  // Shared by both buttons, so a request can't be deleted from here while its status is being
  // changed.
  const { busy, run } = useBusy();
  // Any status but "done" is treated as new, so the button then offers "Done".
  const isDone = status === "done";

  const change = (work: () => Promise<Result>) =>
    run(async () => {
      // Clears the message of an earlier try first. Otherwise an old refusal would still be on the
      // page after this one succeeds.
      onProblem("");
      const changed = await work();
      // Success needs no message and no local update, as the row is drawn from the live list.
      if (!changed.ok) onProblem(changed.reason);
    });

  return (
    <QueueCard isPicked={false}>
      <div className="wrap-anywhere grid grid-cols-1 gap-1 lg:gap-0">
        <h2 className="flex flex-wrap items-center gap-2 text-base text-console-heading">
          {searchTerm ? `“${searchTerm}”` : "—"}
          {isDone && <Pill label="Done" {...GREEN} />}
        </h2>
        <p className="text-console-muted">
          {timeAgo(createdAt, now)} · {email || "no email"}
          {link && (
            <>
              {" · "}
              <ExternalLink href={link} className="font-semibold text-proxy underline">
                {shortLink(link)}
              </ExternalLink>
            </>
          )}
        </p>
      </div>
      <div className={`${QUEUE_ACTIONS_CLASS} empty:hidden`}>
        {link && (
          <Link
            to={withQuery(consolePaths.quotations, { email })}
            title="Open the Quotation Studio — paste the link there"
            className={BUTTON_SECONDARY_CLASS}
          >
            Make a quotation
          </Link>
        )}
        {email && (
          <a href={letterTo(email, searchTerm)} className={BUTTON_SECONDARY_CLASS}>
            Email
          </a>
        )}
        {canManage && (
          <>
            <Button
              disabled={busy}
              onClick={() => change(() => setRequestStatus(id, isDone ? "new" : "done"))}
            >
              {isDone ? "Back to new" : "Done"}
            </Button>
            <Button
              aria-label={`Delete "${searchTerm}"`}
              disabled={busy}
              onClick={() => {
                // The button has only an icon and deleting can't be taken back here, so the
                // question repeats the words of the request.
                if (confirm(`Delete the request "${searchTerm}"?`)) change(() => deleteRequest(id));
              }}
            >
              <Trash2 size={15} aria-hidden="true" />
            </Button>
          </>
        )}
      </div>
    </QueueCard>
  );
}

/** Visitors typed both texts, so encode them: they must not add other fields to the e-mail. */
function letterTo(email: string, searchTerm: string): string {
  const to = encodeTyped(email).replace("%40", "@");
  // The words are shortened before they are encoded. Cutting afterwards could split a code such as
  // "%3F" in the middle.
  const subject = `Zemora — about "${cutText(searchTerm, 60)}"`;
  return `mailto:${to}?subject=${encodeTyped(subject)}`;
}
