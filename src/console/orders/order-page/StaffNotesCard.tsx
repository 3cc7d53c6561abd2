/*
 * Lists the team's notes on an order and lets staff who can manage it add one. The list comes from
 * a live hook, so this card does not insert a new note itself; it sends the "note" action and
 * leaves the list to the hook. The text being typed is kept as a draft.
 */
import { useDraftText } from "../../../base/use-draft-state";
import { formatDateTime } from "../../../lib/time-text";
import { useOrderStaffNotes } from "../../../order/live-orders";
import { MAX_STAFF_NOTE } from "../../../order/staff-actions";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Skeleton } from "../../../widgets/ListStates";
import { TextArea } from "../../../widgets/TextArea";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { StaffOrderActions } from "./use-order-actions";

/**
 * Without canManage the notes can still be read; only the field and its button go away.
 */
type StaffNotesCardProps = { orderId: string; actions: StaffOrderActions; canManage: boolean };

/** The team's internal notes about an order. */
export function StaffNotesCard({ orderId, actions, canManage }: StaffNotesCardProps) {
  // Emptied by the callback given to the action, not by the click, so a click alone does not lose
  // the text.
  const [text, setText] = useDraftText("staff note");
  // The trimmed text is both measured and sent: " a " counts as one character and keeps the button
  // disabled, as it needs two.
  const note = text.trim();
  // Shown in reverse of the stored order. The list is copied for that, because reversing it in
  // place would change the data that the hook returned.
  const notes = useOrderStaffNotes(orderId);
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <h2 className="text-base text-console-heading">Staff notes</h2>
      <WhenLoaded of={notes} skeleton={<Skeleton className="h-10" />} empty={null}>
        <ul className="grid grid-cols-1 gap-3 empty:hidden">
          {notes.value?.notes.toReversed().map(({ text: said, by, at }) => (
            <li key={`${at} ${said}`} className="min-w-0 break-words">
              <p className="whitespace-pre-line">{said}</p>
              <p className="text-console-muted text-xs">
                {by} · {formatDateTime(at)}
              </p>
            </li>
          ))}
        </ul>
      </WhenLoaded>
      {canManage && (
        <>
          <TextArea
            aria-label="New staff note"
            rows={2}
            placeholder="Only Zemora staff see this — e.g. Bought on Mercari, arrives JP warehouse Tue"
            maxLength={MAX_STAFF_NOTE}
            value={text}
            onChange={setText}
          />
          <BusyButton
            busy={actions.isRunning("note")}
            disabled={actions.busy || note.length < 2}
            onClick={() =>
              actions.act("note", { action: "note", text: note }, "Note saved.", () => setText(""))
            }
            look={`${BUTTON_SECONDARY_CLASS} justify-self-start`}
          >
            Add note
          </BusyButton>
        </>
      )}
    </AdminCard>
  );
}
