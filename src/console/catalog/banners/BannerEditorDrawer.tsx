/*
 * Edits one banner in a drawer. The form's typed values are turned into a draft banner on every
 * render, the field sections read that draft, and they send partial changes back through one
 * shared `onChange`. The upload hook gets the same draft and `onChange`, so its changes end up in
 * the form like typed ones. Saving validates the draft, stores it and then closes the drawer,
 * while cancelling discards the form before closing.
 */
import { fromBannerForm, toBannerForm, validateBanner } from "../../../banners/banner-draft";
import { cleanBannerLink } from "../../../banners/banner-link";
import { saveBanner } from "../../../banners/change-banners";
import { bannerHasMedia, HERO_BANNER, type HeroBanner } from "../../../banners/hero-banner";
import { HOME_BANNER_PLACEMENT } from "../../../banners/placements";
import { useRecordForm } from "../../../base/use-record-form";
import { useBusy } from "../../../lib/hooks";
import { list } from "../../../lib/record-table";
import { asNumber } from "../../../lib/records";
import { formatDateTime } from "../../../lib/time-text";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { BusyButton } from "../../../widgets/BusyButton";
import { BannerLookFields } from "./BannerLookFields";
import { BannerMediaFields } from "./BannerMediaFields";
import { BannerPreview } from "./BannerPreview";
import { BannerTimeFields } from "./BannerTimeFields";
import { BannerWordFields, WORDS } from "./BannerWordFields";
import { BANNER_KIND_LABELS } from "./banner-kinds";
import { useBannerUploads } from "./use-banner-uploads";

/**
 * The value arrives untyped, so it is read as a list of banners before their kinds are looked up.
 * Several entries are joined with a bare comma, and an empty list gives an empty string.
 */
const nameOfPicture = (pictures: unknown): string =>
  list(HERO_BANNER)(pictures)
    .map(({ kind }) => `another one (${BANNER_KIND_LABELS[kind].label})`)
    .join();

/**
 * An empty text from the formatter becomes "no time", so the message never shows a blank value.
 */
const showTime = (ms: unknown): string => formatDateTime(asNumber(ms)) || "no time";

/**
 * Labels for the notice about a colleague's changes. An entry is either a plain label or a pair of
 * label and function that turns the value into text. The word labels come from `WORDS`, so they
 * stay equal to those beside the inputs.
 */
const NAMES = {
  picture: ["Picture or film", nameOfPicture],
  phonePicture: ["Picture for phones", () => "another one"],
  ...Object.fromEntries(WORDS.map(({ name, label }) => [name, label])),
  ctaHref: "Link",
  startAt: ["Show from", showTime],
  endAt: ["Until", showTime],
  durationSec: "Seconds on screen",
  active: "Show this banner",
  order: "Place on the page",
  fit: "How the picture fits",
  tone: "Text colour",
  focus: "Keep in view",
  overlay: "Shade behind the words",
} as const;

type BannerEditorDrawerProps = {
  banner: HeroBanner;
  /**
   * Decides the title, the name the form is kept under, and whether saving passes an edit or null.
   */
  isNew: boolean;
  /** Name of the page that shows the banner. */
  pageLabel: string;
  onClose: () => void;
};

/** Creates or edits a banner. Changes go live only after saving. */
export function BannerEditorDrawer({ banner, isNew, pageLabel, onClose }: BannerEditorDrawerProps) {
  // The name is "banner new" for an unsaved banner and "banner " plus the ID for an existing one,
  // so two existing banners don't share a name.
  const form = useRecordForm(toBannerForm(banner), `banner ${isNew ? "new" : banner.id}`);
  // Derived from the form and not kept as state, so there is no second copy to keep in step.
  const draft = fromBannerForm(form.typed);
  // Merges into the form's current values, not into `draft` from this render. A change that
  // arrives late, such as the end of an upload, therefore doesn't undo what was typed meanwhile.
  // For example, `{ tone: "dark" }` replaces the tone and leaves the other fields as they are now.
  const onChange = (fields: Partial<HeroBanner>) =>
    form.changeBy((now) => toBannerForm({ ...fromBannerForm(now), ...fields }));
  const uploads = useBannerUploads(draft, onChange);
  const { busy, run } = useBusy();
  const { message, setMessage } = uploads;

  // Runs inside `run`, whose `busy` flag disables the fields and Cancel until the work ends.
  const save = () =>
    run(async () => {
      // Just the first problem is shown, and nothing is sent while there is one.
      const [problem] = validateBanner(draft);
      if (problem) {
        setMessage({ isProblem: true, text: problem });
        return;
      }
      // Clears the message of an earlier attempt, so an old error doesn't stay visible during this
      // one.
      setMessage(null);
      // The save runs inside the upload hook's wrapper. A new banner passes null in place of the
      // edit, because there is no stored record to change.
      const result = await uploads.whileSaving(() =>
        form.save((edit) => saveBanner(draft, isNew ? null : edit)),
      );
      // Calls `onClose` directly because `close` would discard the form first. After a failure the
      // drawer stays open with the typed values and the reason.
      if (result.ok) onClose();
      else setMessage({ isProblem: true, text: String(result.reason) });
    });

  const close = () => {
    // Cancel is disabled while busy, but the drawer's own close control also calls this, so the
    // check is needed here too.
    if (busy) return;
    // Closing deletes the uploaded files, so the draft can't be restored.
    form.discard();
    onClose();
  };

  return (
    <AdminDrawer
      open
      onClose={close}
      title={`${isNew ? "New" : "Edit"} banner · ${pageLabel}`}
      footer={
        <div className="grid gap-2">
          <ChangedByColleague form={form} names={NAMES} />
          <div className="flex gap-2">
            <BusyButton
              busy={busy}
              disabled={uploads.progress !== null}
              look={BUTTON_PRIMARY_CLASS}
              onClick={save}
            >
              Save banner
            </BusyButton>
            <Button disabled={busy} onClick={close}>
              Cancel
            </Button>
          </div>
          {message?.text && (
            <p
              role={message.isProblem ? "alert" : "status"}
              className={`font-medium ${message.isProblem ? "text-live" : "text-success"}`}
            >
              {message.text}
            </p>
          )}
        </div>
      }
    >
      <fieldset disabled={busy} className="grid min-w-0 grid-cols-1 gap-6">
        {bannerHasMedia(draft) && (
          <BannerPreview
            isInert
            banners={[{ ...draft, ctaHref: cleanBannerLink(draft.ctaHref) }]}
            variant={draft.placement === HOME_BANNER_PLACEMENT ? "home" : "category"}
          />
        )}
        <BannerMediaFields draft={draft} onChange={onChange} uploads={uploads} />
        <BannerWordFields draft={draft} onChange={onChange} />
        <BannerLookFields draft={draft} onChange={onChange} />
        <BannerTimeFields draft={draft} onChange={onChange} />
      </fieldset>
    </AdminDrawer>
  );
}
