import { Trash2 } from "lucide-react";
import { useState } from "react";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import type { LiveState } from "../../../platform/live";
import type { StaffStory } from "../../../site/operations";
import { storyPerson } from "../../../site/stories/StoryCard";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_RED_CLASS } from "../../../staff/kit/button-classes";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import { BusyButton } from "../../../widgets/BusyButton";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

type StoryListProps = {
  state: LiveState;
  stories: readonly StaffStory[];
  busy: boolean;
  canManage: boolean;
  onEdit: (story: StaffStory) => void;
  onRemove: (id: string) => Promise<void>;
};

export function StoryList({ state, stories, ...row }: StoryListProps) {
  const [asked, ask] = useState<string | null>(null);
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
        <ul className="divide-y divide-line border-line border-t">
          {stories.map((story) => (
            <StoryRow
              key={story.id}
              story={story}
              isAsked={asked === story.id}
              onAsk={(isAsked) => ask(isAsked ? story.id : null)}
              {...row}
            />
          ))}
        </ul>
      </WhenLoaded>
    </AdminCard>
  );
}

type StoryRowProps = Omit<StoryListProps, "state" | "stories"> & {
  story: StaffStory;
  /** True while the row asks for confirmation before deleting. */
  isAsked: boolean;
  onAsk: (isAsked: boolean) => void;
};

function StoryRow({ story, isAsked, onAsk, busy, canManage, onEdit, onRemove }: StoryRowProps) {
  const { id, kind, title, photos, orderRef, status } = story;
  const facts = [
    kind === "video" ? "Video review" : "Delivered story",
    storyPerson(story),
    orderRef && `#${orderRef}`,
  ];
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
        {isAsked ? (
          <>
            <BusyButton
              busy={busy}
              look={BUTTON_RED_CLASS}
              className="ignore-double-tap"
              onClick={() => onRemove(id)}
            >
              Delete for good
            </BusyButton>
            <Button disabled={busy} onClick={() => onAsk(false)}>
              Keep
            </Button>
          </>
        ) : (
          <>
            <Button disabled={busy} onClick={() => onEdit(story)}>
              Edit
            </Button>
            <Button
              aria-label="Delete story"
              disabled={busy || !canManage}
              onClick={() => onAsk(true)}
            >
              <Trash2 size={16} aria-hidden="true" />
            </Button>
          </>
        )}
      </div>
    </li>
  );
}
