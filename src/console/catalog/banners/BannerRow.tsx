/*
 * Shows one banner in the console's list, with its picture, status, headline, schedule and action
 * buttons. It changes nothing itself: the buttons call back to the parent, which also says which
 * of them are blocked.
 */
import { ArrowDown, ArrowUp, Trash2 } from "lucide-react";
import { bannerPicture, bannerStatus, type HeroBanner } from "../../../banners/hero-banner";
import { formatDateTime } from "../../../lib/time-text";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { BANNER_KIND_LABELS, BANNER_STATUS_PILLS } from "./banner-kinds";

/** "From 5 Mar, 14:05 · until 9 Mar, 00:00 · 7s · edited by sadia" */
function scheduleOf({ startAt, endAt, durationSec, updatedBy }: HeroBanner): string {
  // Keeps the part before the "@". An empty `updatedBy` splits into one empty string, so the
  // "edited by" part is left out.
  const [editor] = updatedBy.split("@");
  // A time of 0 means that it isn't set, and the filter drops it. With no start and an end, just
  // the "until" part remains.
  const times = [
    startAt && `From ${formatDateTime(startAt)}`,
    endAt && `until ${formatDateTime(endAt)}`,
  ].filter(Boolean);
  // "No end date" appears only if both times are missing. A banner with a start but no end shows
  // its start alone.
  return [
    ...(times.length > 0 ? times : ["No end date"]),
    `${durationSec}s`,
    ...(editor ? [`edited by ${editor}`] : []),
  ].join(" · ");
}

type BannerRowProps = {
  banner: HeroBanner;
  /**
   * Blocks "Move up", as `isLast` blocks "Move down", so a move can't leave the list.
   */
  isFirst: boolean;
  isLast: boolean;
  /** True while a change to this banner is being saved. */
  isBusy: boolean;
  /** Disables moving banners up and down. */
  isFixed: boolean;
  /**
   * -1 moves the banner up and 1 moves it down.
   */
  onMove: (step: -1 | 1) => void;
  /**
   * Gets no target state. The button's label follows `active`, so the parent has to reverse the
   * banner's current value.
   */
  onSwitch: () => void;
  onEdit: () => void;
  /**
   * Returns a promise, which is handed to the confirm button along with the call. It runs after
   * the second, confirming step.
   */
  onDelete: () => Promise<unknown>;
};

/**
 * The status pill is worked out from the clock during rendering, so a banner that starts or ends
 * meanwhile shows its new status at the next render. Edit stays enabled while the row is busy or
 * fixed.
 */
export function BannerRow({
  banner,
  isFirst,
  isLast,
  isBusy,
  isFixed,
  onMove,
  onSwitch,
  onEdit,
  onDelete,
}: BannerRowProps) {
  const { kind, headlineEn, headlineBn, ctaHref, active } = banner;
  const { label, icon: KindIcon } = BANNER_KIND_LABELS[kind];
  // If there is no picture address, the icon of the banner's kind fills the box.
  const picture = bannerPicture(banner, false);
  // The English headline wins over the Bangla one. If both are empty, the row says "Picture only".
  const headline = headlineEn || headlineBn;
  return (
    <li className="flex flex-wrap items-center gap-3 p-4">
      <div className="flex aspect-video w-32 shrink-0 items-center justify-center overflow-hidden rounded-[9px] bg-image-surface text-console-faint">
        {picture ? (
          <img src={picture} alt="" loading="lazy" className="size-full object-contain" />
        ) : (
          <KindIcon size={24} aria-hidden="true" />
        )}
      </div>
      <div className="min-w-0 flex-1 basis-56">
        <p className="flex flex-wrap items-center gap-2 text-console-muted text-xs">
          <Pill {...BANNER_STATUS_PILLS[bannerStatus(banner, Date.now())]} />
          <span className="inline-flex items-center gap-1">
            <KindIcon size={14} aria-hidden="true" /> {label}
          </span>
        </p>
        <p className="mt-1 font-semibold text-console-heading">
          {headline || <span className="text-console-muted">Picture only</span>}
          {ctaHref && ` → ${ctaHref}`}
        </p>
        <p className="text-console-muted text-xs tabular-nums">{scheduleOf(banner)}</p>
      </div>
      <div className="flex flex-wrap items-center gap-2">
        <Button aria-label="Move up" disabled={isFirst || isFixed} onClick={() => onMove(-1)}>
          <ArrowUp size={16} />
        </Button>
        <Button aria-label="Move down" disabled={isLast || isFixed} onClick={() => onMove(1)}>
          <ArrowDown size={16} />
        </Button>
        <Button disabled={isBusy} onClick={onSwitch}>
          {active ? "Turn off" : "Turn on"}
        </Button>
        <Button onClick={onEdit}>Edit</Button>
        <ConfirmButton
          aria-label="Delete banner"
          look={BUTTON_SECONDARY_CLASS}
          confirmLook={`${BUTTON_SECONDARY_CLASS} border-live! bg-live! text-white!`}
          disabled={isBusy}
          confirmText="Delete for good"
          keepText="Keep"
          onConfirm={onDelete}
        >
          <Trash2 size={16} />
        </ConfirmButton>
      </div>
    </li>
  );
}
