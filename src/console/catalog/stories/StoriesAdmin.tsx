/*
 * Lets staff write, publish and remove customer stories, with the editor on top and the saved ones
 * below. `start` holds what the form began from and `form` the typing on top of it. `begin`
 * replaces both whenever another story, an order or a blank form is opened. Loading, saving and
 * removing run through `step`, which shares one busy state and one message. After a save or
 * removal the list is requested again.
 */
import { useDraftState } from "../../../base/use-draft-state";
import { useRecordForm } from "../../../base/use-record-form";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { useRequest } from "../../../platform/use-request";
import {
  draftFromOrder,
  loadStories,
  removeStory,
  saveStory,
} from "../../../site/stories/call-story-admin";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice, toMessage, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { useSectionAccess } from "../../../staff/section-access";
import { OrderPicker } from "./OrderPicker";
import { StoryEditor } from "./StoryEditor";
import { StoryList } from "./StoryList";
import {
  BLANK_STORY_FORM,
  formFromOrder,
  formFromStory,
  STORY_FORM,
  type StoryForm,
  storyIn,
  toFormConflicts,
} from "./story-form";

/** Staff write customer stories, which the customers have agreed to. */
export function StoriesAdmin() {
  const { canManage } = useSectionAccess("marketing");
  // `value` is taken out so that the rest, with the load state and `retry`, can go to `StoryList`.
  const { value, ...stories } = useRequest("all", loadStories);
  const start = useDraftState("story-start", STORY_FORM);
  // Looks for the saved version of the story in the form; undefined for a new one or before the
  // list has loaded.
  const listed = value?.stories.find(({ id }) => id === start.value.id);
  // A listed story takes its base from the list, so a reload brings in what is saved now. The
  // photos are the exception: they stay those of `start`.
  const form = useRecordForm(
    listed ? { ...formFromStory(listed), photos: start.value.photos } : start.value,
    "story",
  );
  const [message, report] = useDeskMessage();
  const { busy, run } = useBusy();

  /** Runs one action at a time. If it fails, shows the reason and keeps the form. */
  const step = <T,>(work: () => Promise<Result<T>>, onDone: (answer: T) => string | null) =>
    run(async () => {
      // Removes the message of the previous action, so it cannot be taken for the result of this
      // one.
      report(null);
      const answer = await work();
      // A failed answer gets "", which lets its reason be reported. `onDone` may return null for
      // success without a message.
      const done = answer.ok ? onDone(answer.data) : "";
      if (done !== null) report(toMessage(answer, done));
    });

  // Unsaved typing is discarded first; it belongs to the old story and would otherwise lie over
  // the new one.
  function begin(next: StoryForm) {
    form.discard();
    start.set(() => next);
  }

  const loadOrder = (ref: string) =>
    step(
      () => draftFromOrder(ref),
      ({ draft }) => {
        // Runs after the order has been found, so a mistyped number leaves the current story
        // untouched.
        begin(formFromOrder(draft));
        const { orderRef, status, quote } = draft;
        return `Loaded order #${orderRef} (${status}). ${quote ? "Their review text is filled in." : "No review on this order — paste the customer’s own words from their message."}`;
      },
    );

  const save = (publish: boolean) =>
    step(
      () =>
        form.save(async ({ was }) => {
          const { id, orderId, orderRef } = form.typed;
          // `before` is the typed form with the values in `was` laid over it. It therefore differs
          // from `story` just where `was` holds something else, and the server gets both to
          // compare.
          const [story, before] = [storyIn(form.typed), storyIn({ ...form.typed, ...was })];
          // Translates the answer into conflicts the form can show, as the form and the saved
          // story are shaped differently.
          return toFormConflicts(
            await saveStory({ id, orderId, orderRef, story, before, publish }),
          );
        }),
      ({ id }) => {
        // Keeps the id from the answer. For a new story this makes the next save go to the same
        // one, and lets `listed` find it after the reload.
        start.set(() => ({ ...form.typed, id }));
        stories.retry();
        return publish
          ? "Published — it is on the blog and the reviews page now."
          : "Saved as a draft (not public).";
      },
    );

  const remove = (id: string) =>
    step(
      () => removeStory(id),
      () => {
        // If the removed story is the one being edited, the form is emptied; otherwise the next
        // save would carry the id of a removed story.
        if (form.typed.id === id) begin(BLANK_STORY_FORM);
        stories.retry();
        // No message: the story vanishing from the list shows the result.
        return null;
      },
    );

  // Needs no request, so it does not go through `step` and has to clear the message itself.
  const startNew = () => {
    begin(BLANK_STORY_FORM);
    report(null);
  };

  return (
    <AdminFrame title="Customer stories">
      <AdminPageHeader
        title="Customer stories"
        subtitle="Real deliveries and short video reviews for the blog and the reviews page. Start from an order number. Publish only after the customer said yes — only their first name and city are shown."
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      <StoryEditor editor={form} busy={busy} canManage={canManage} onSave={save}>
        <OrderPicker busy={busy} onLoad={loadOrder} onNew={startNew} />
      </StoryEditor>
      <StoryList
        state={stories}
        stories={value?.stories ?? []}
        busy={busy}
        canManage={canManage}
        onEdit={(story) => {
          // Replaces whatever is being typed in the editor, then scrolls up, because the editor
          // stands above the list.
          begin(formFromStory(story));
          window.scrollTo({ top: 0, behavior: "smooth" });
        }}
        onRemove={remove}
      />
    </AdminFrame>
  );
}
