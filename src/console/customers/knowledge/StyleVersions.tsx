/*
 * Lists the saved versions of the style notes and offers to put an earlier one back. It writes
 * nothing itself: the chosen text goes up through onPutBack, and the parent reports a running save
 * through busy.
 */
import type { AgentStyleVersion } from "../../../chat/inbox/knowledge";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatDateTime } from "../../../lib/time-text";
import type { LiveList } from "../../../platform/live";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

type StyleVersionsProps = {
  /**
   * Must come newest first, because the first row is marked as live and gets no button.
   */
  versions: LiveList<AgentStyleVersion>;
  canPutBack: boolean;
  /**
   * Also true during a save that was started from the text box, so the buttons here wait for it.
   */
  busy: boolean;
  /**
   * Gets the full text, although the list shows at most three lines of it. A version shown as
   * `(empty)` passes on an empty string, not that label.
   */
  onPutBack: (styleNotes: string) => void;
};

/** Earlier versions of the writing style. */
export const StyleVersions = ({ versions, canPutBack, busy, onPutBack }: StyleVersionsProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4">
    <h2 className="font-body font-bold text-console-heading text-sm">Earlier versions</h2>
    <WhenLoaded of={versions} empty={<p className="text-console-muted">None yet.</p>}>
      <ol ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-3">
        {versions.rows.map(({ id, at, by, styleNotes }, index) => (
          <li
            key={id}
            className="grid grid-cols-1 justify-items-start gap-1 border-line border-t pt-3"
          >
            <p className="wrap-anywhere text-console-muted text-xs">
              {formatDateTime(at)} · {by}
              {index === 0 && " · live"}
            </p>
            <p className="wrap-anywhere line-clamp-3 whitespace-pre-line">
              {styleNotes || "(empty)"}
            </p>
            {canPutBack && index > 0 && (
              <Button disabled={busy} onClick={() => onPutBack(styleNotes)}>
                Put this back
              </Button>
            )}
          </li>
        ))}
      </ol>
    </WhenLoaded>
  </AdminCard>
);
