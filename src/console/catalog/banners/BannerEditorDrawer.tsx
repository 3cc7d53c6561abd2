import { useState } from "react";
import { validateBanner } from "../../../banners/banner-draft";
import { cleanBannerLink } from "../../../banners/banner-link";
import { saveBanner } from "../../../banners/change-banners";
import { bannerHasMedia, type HeroBanner } from "../../../banners/hero-banner";
import { HOME_BANNER_PLACEMENT } from "../../../banners/placements";
import { useBusy } from "../../../lib/hooks";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { BannerLookFields } from "./BannerLookFields";
import { BannerMediaFields } from "./BannerMediaFields";
import { BannerPreview } from "./BannerPreview";
import { BannerTimeFields } from "./BannerTimeFields";
import { BannerWordFields } from "./BannerWordFields";
import { useBannerUploads } from "./use-banner-uploads";

type BannerEditorDrawerProps = {
  initial: HeroBanner;
  /** The stored banner that is edited; null for a new one. */
  opened: HeroBanner | null;
  /** The page that shows it. */
  pageLabel: string;
  onClose: () => void;
};

/** Makes a new banner, or changes one. Nothing is published before it is saved. */
export function BannerEditorDrawer({
  initial,
  opened,
  pageLabel,
  onClose,
}: BannerEditorDrawerProps) {
  const [draft, setDraft] = useState(initial);
  const onChange = (fields: Partial<HeroBanner>) => setDraft((now) => ({ ...now, ...fields }));
  const uploads = useBannerUploads(draft, onChange);
  const { busy, run } = useBusy();
  const { message, setMessage } = uploads;

  const save = () =>
    run(async () => {
      const [problem] = validateBanner(draft);
      if (problem) {
        setMessage({ isProblem: true, text: problem });
        return;
      }
      setMessage(null);
      const result = await uploads.whileSaving(() => saveBanner(draft, opened));
      if (result.ok) onClose();
      else setMessage({ isProblem: true, text: String(result.reason) });
    });

  const close = () => {
    if (!busy) onClose();
  };

  return (
    <AdminDrawer
      open
      onClose={close}
      title={`${opened ? "Edit" : "New"} banner · ${pageLabel}`}
      footer={
        <div className="grid gap-2">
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
