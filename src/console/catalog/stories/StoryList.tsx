/*
 * Shows all stories as rows with a thumbnail, a short line of facts, a status pill and buttons to
 * edit or delete. The parent supplies the stories together with their loading state, and
 * `WhenLoaded` chooses between the list, the failure text and the empty text. Rows change nothing
 * themselves: edit hands the whole story to the parent, and a confirmed delete hands over its id.
 */
import { Trash2 } from "lucide-react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import type { LiveState } from "../../../platform/live";
import type { StaffStory } from "../../../site/operations";
import { storyPerson } from "../../../site/stories/StoryCard";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

/**
 * Everything except `state` and `stories` is passed on to each row unchanged.
 */
type StoryListProps = {
  /**
   * Kept apart from `stories` because an empty array alone cannot tell "still loading" or "failed"
   * from "there are none".
   */
  state: LiveState;
  stories: readonly StaffStory[];
  busy: boolean;
  /**
   * Guards deletion alone. A member without it can still open a story.
   */
  canManage: boolean;
  onEdit: (story: StaffStory) => void;
  onRemove: (id: string) => Promise<void>;
};

/**
 * The rest parameter gathers the props that rows share, so a prop added to `StoryListProps`
 * reaches `StoryRow` without a change here. The story id is the React key, which keeps a row's
 * open delete confirmation with its own story when the list changes.
 */
export function StoryList({ state, stories, ...row }: StoryListProps) {
  return (
    <AdminCard className="overflow-hidden">
      <h2 className="px-4 py-3 text-base text-console-heading">All stories</h2>
      <WhenLoaded
        of={state}
        failure="Could not load the stories."
        isEmpty={stories.length === 0}
        empty={
          <EmptyState text="No stories yet. Load a delivered order above to make the first one." />
        }
      >
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line border-line border-t">
          {stories.map((story) => (
            <StoryRow key={story.id} story={story} {...row} />
          ))}
        </ul>
      </WhenLoaded>
    </AdminCard>
  );
}

/**
 * Derived from the list's props, so the two cannot drift apart; the row swaps the list and its
 * state for a single story.
 */
type StoryRowProps = Omit<StoryListProps, "state" | "stories"> & { story: StaffStory };

function StoryRow({ story, busy, canManage, onEdit, onRemove }: StoryRowProps) {
  const { id, kind, title, photos, orderRef, status } = story;
  // An order reference is optional. If it is blank, the entry is falsy and `filter(Boolean)` drops
  // it before joining, so no stray dot remains. A video story with reference "A12" reads "Video
  // review", the person, then "#A12".
  const facts = [
    kind === "video" ? "Video review" : "Delivered story",
    storyPerson(story),
    orderRef && `#${orderRef}`,
  ];
  // The first photo is the thumbnail, and a story without photos has no image at all. Each status
  // other than "published" is shown as a draft. Deleting takes a second press on the confirm
  // button.
  return (
    <li className="flex flex-wrap items-center gap-x-3 gap-y-2 px-4 py-3">
      {photos[0] && (
        <img
          src={dailyItemImageSrc(photos[0])}
          alt=""
          loading="lazy"
          className="size-12 shrink-0 rounded-[9px] bg-image-surface object-cover"
        />
      )}
      <div className="min-w-0 flex-1 basis-52">
        <p className="truncate font-semibold text-console-heading">{title || "Untitled"}</p>
        <p className="truncate text-console-muted text-xs">{facts.filter(Boolean).join(" · ")}</p>
      </div>
      <div className="flex flex-wrap items-center gap-2">
        {status === "published" ? (
          <Pill label="Public" {...GREEN} />
        ) : (
          <Pill label="Draft" {...GREY} />
        )}
        <Button disabled={busy} onClick={() => onEdit(story)}>
          Edit
        </Button>
        <ConfirmButton
          aria-label="Delete story"
          look={BUTTON_SECONDARY_CLASS}
          confirmLook={BUTTON_RED_CLASS}
          disabled={busy || !canManage}
          confirmText="Delete for good"
          keepText="Keep"
          onConfirm={() => onRemove(id)}
        >
          <Trash2 size={16} aria-hidden="true" />
        </ConfirmButton>
      </div>
    </li>
  );
}
