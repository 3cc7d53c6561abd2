/*
 * Sorts the knowledge entries into live, draft and archived views and shows one view at a time,
 * under tabs that carry the counts. The chosen view is kept in the address; without a valid choice
 * there, the viewer's rights and the waiting drafts decide. The views are filtered again on each
 * render, so counts and rows follow the list. Edit requests from the rows go up through onEdit.
 */
import { useAddressText } from "../../../base/address-choices";
import type { KnowledgeEntry } from "../../../chat/inbox/knowledge";
import { useNow } from "../../../lib/hooks";
import type { LiveList } from "../../../platform/live";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { LoadingQueue, QueueRows } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { EmptyState } from "../../../widgets/ListStates";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { EditorStart } from "./KnowledgeEntryEditor";
import { KnowledgeEntryRow } from "./KnowledgeEntryRow";
import type { KnowledgeRights } from "./knowledge-rights";

const DRAFTS_HINT = "Drafts appear here for a master to check and make live.";

/** An entry that is live and also has a draft appears in both views. */
const VIEWS: {
  /**
   * Doubles as the `show` value in the address, so renaming a key makes saved addresses fall back
   * to the default view.
   */
  key: "live" | "drafts" | "archived";
  label: string;
  holds: (entry: KnowledgeEntry) => boolean;
  empty: string;
  hint: string;
}[] = [
  {
    key: "live",
    label: "Live",
    holds: ({ status }) => status === "active",
    empty: "Nothing live yet",
    hint: 'Add your delivery areas and times, payment steps, return rules and common questions. Tag an entry "always" to give it to the AI in every chat.',
  },
  {
    key: "drafts",
    label: "Drafts to review",
    // Catches new entries by their status and proposed changes by their draft. An archived entry
    // that still has a draft is held here as well as under Archived.
    holds: ({ status, draft }) => status === "draft" || draft !== null,
    empty: "No drafts waiting",
    hint: DRAFTS_HINT,
  },
  {
    key: "archived",
    label: "Archived",
    holds: ({ status }) => status === "archived",
    empty: "Nothing archived",
    hint: DRAFTS_HINT,
  },
];

type KnowledgeEntriesProps = {
  entries: LiveList<KnowledgeEntry>;
  rights: KnowledgeRights;
  onEdit: (start: EditorStart) => void;
};

export function KnowledgeEntries({ entries, rights, onEdit }: KnowledgeEntriesProps) {
  const now = useNow();
  // Each view filters the full list on its own, so the counts can add up to more than the number
  // of entries: one active entry with a draft adds 1 to Live and 1 to Drafts.
  const found = VIEWS.map((view) => ({ ...view, rows: entries.rows.filter(view.holds) }));
  // Drafts wait for an owner, so that is what owners come for.
  const hasDrafts = found.some(({ key, rows }) => key === "drafts" && rows.length > 0);
  // Worked out on each render, so while the address names no view, a master who publishes the last
  // draft is moved to the live view.
  const first = rights.isMaster && hasDrafts ? "drafts" : "live";
  const [chosen, setShown] = useAddressText("show");
  // The address can hold any text. A value such as `old` matches no key and gives the default view
  // instead of an empty page.
  const shown = VIEWS.find(({ key }) => key === chosen)?.key ?? first;
  // The fallbacks are there for the type checker: shown is the key of one of the views, so find
  // succeeds.
  const { rows = [], empty = "", hint = "" } = found.find(({ key }) => key === shown) ?? {};
  return (
    <WhenLoaded of={entries} skeleton={<LoadingQueue text="Loading…" />}>
      <SegmentedTabs
        label="Entries"
        value={shown}
        onChange={setShown}
        options={found.map((view) => ({ ...view, count: view.rows.length }))}
      />
      {rows.length === 0 && (
        <AdminCard>
          <EmptyState title={empty} text={hint} />
        </AdminCard>
      )}
      <QueueRows>
        {rows.map((entry) => (
          <KnowledgeEntryRow
            key={entry.id}
            entry={entry}
            now={now}
            rights={rights}
            onEdit={onEdit}
          />
        ))}
      </QueueRows>
    </WhenLoaded>
  );
}
