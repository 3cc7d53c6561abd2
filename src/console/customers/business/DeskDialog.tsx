/*
 * Gives the desk's dialogs a common frame: the form, a column beside it, and a footer with the
 * result of the last save next to the buttons. `Group` and `DialogPanel` divide the content.
 */
import type { ComponentProps, ReactNode } from "react";
import type { Sentence } from "../../../lib/sentence";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { Modal } from "../../../widgets/Modal";

/**
 * Result of one save. The footer shows it only while there is a text.
 */
export type SaveOutcome = { ok: boolean; text: Sentence };

export const NO_OUTCOME: SaveOutcome = { ok: true, text: "" };

/**
 * The three props left out are set by the dialog itself. As `open` is fixed, a caller closes the
 * dialog by no longer rendering it.
 */
type DeskDialogProps = Omit<ComponentProps<typeof Modal>, "open" | "place" | "className"> & {
  /** Result of the last save, shown beside the buttons. */
  outcome: SaveOutcome;
  /** Shown beside the form; on a phone below it. */
  aside: ReactNode;
};

/** A dialog wide enough for a price sheet and its preview. */
export const DeskDialog = ({ outcome, aside, children, footer, ...dialog }: DeskDialogProps) => (
  <Modal
    {...dialog}
    open
    place="sheet"
    className="text-console-text text-sm max-sm:max-h-[94dvh]! sm:max-w-5xl!"
    footer={
      <>
        {outcome.text && (
          <div className="min-w-0 grow basis-60">
            <OutcomeText outcome={outcome} />
          </div>
        )}
        <div className="ml-auto flex flex-wrap justify-end gap-2">{footer}</div>
      </>
    }
  >
    <div className="grid grid-cols-1 items-start gap-6 lg:grid-cols-[minmax(0,1fr)_20rem]">
      <div className="grid grid-cols-1 gap-6">{children}</div>
      <aside className="grid grid-cols-1 gap-4">{aside}</aside>
    </div>
  </Modal>
);

type GroupProps = { title: ReactNode; children: ReactNode };

/**
 * A set of fields under a legend. Browsers don't let a fieldset shrink below its content, so
 * without `min-w-0` a wide field could push the form out of its column.
 */
export const Group = ({ title, children }: GroupProps) => (
  <fieldset className="min-w-0">
    <legend className="mb-3 font-bold font-display text-base text-console-heading">{title}</legend>
    {children}
  </fieldset>
);

/**
 * The boxed counterpart, with a plain heading instead of a legend.
 */
export const DialogPanel = ({ title, children }: GroupProps) => (
  <section className="grid grid-cols-1 gap-2 rounded-card border border-line bg-alt p-3">
    <h3 className="text-console-heading text-sm">{title}</h3>
    {children}
  </section>
);
