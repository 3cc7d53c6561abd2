/*
 * Finds banners whose pictures can still be compressed and, on request, compresses them one after
 * another. The list of heavy banners is derived from the `banners` prop, while progress, result
 * and problem are local state that outlives changes to that list. The same card serves the banner
 * page and the dashboard notice.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useAllHeroBanners } from "../../../banners/all-banners";
import { formatFileSize } from "../../../banners/banner-file";
import type { HeroBanner } from "../../../banners/hero-banner";
import { consolePaths } from "../../../base/paths";
import { counted } from "../../../lib/words";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { lightenBanner, slotsToLighten } from "./lighten-banner";

/**
 * `count` is the number of banners with a new size above 0; `before` and `after` are file sizes
 * added up over the run.
 */
type Done = { count: number; before: number; after: number };

type LightenBannersProps = {
  /**
   * May hold banners of any kind, as the heavy ones are picked out here.
   */
  banners: readonly HeroBanner[];
  /** For the dashboard: links to the banner page. */
  compact?: boolean;
};

/** Offers to compress old pictures, because visitors pay for mobile data. */
export function LightenBanners({ banners, compact = false }: LightenBannersProps) {
  // Doubles as the busy flag: an empty string means that nothing is running.
  const [progress, setProgress] = useState("");
  const [done, setDone] = useState<Done | null>(null);
  const [problem, setProblem] = useState("");
  const heavy = banners.filter((banner) => slotsToLighten(banner).length > 0);
  // Compressing can empty the heavy list, so the card also stays while work is running or a result
  // is shown. Otherwise the "Done" message would vanish with the last heavy banner.
  if (heavy.length === 0 && !done && !progress) return null;

  // Works through the list as it was at the click, so "2 of 5" keeps its total even if `banners`
  // changes meanwhile.
  async function lighten() {
    const sum: Done = { count: 0, before: 0, after: 0 };
    let reason = "";
    setProblem("");
    // Waits for one banner before starting the next, which keeps the progress text in step with
    // the work.
    for (const [at, banner] of heavy.entries()) {
      setProgress(`Making banner ${at + 1} of ${heavy.length} lighter…`);
      const result = await lightenBanner(banner);
      if (!result.ok) {
        // The first failure ends the run. Banners finished before it stay in the sum.
        reason = String(result.reason);
        break;
      }
      // Adds 1 if the new size is above 0, else 0. Results of 2,000,000 to 150,000 and 0 to 0 give
      // a count of 1 and a total of 2,000,000 to 150,000.
      sum.count += Number(result.data.after > 0);
      sum.before += result.data.before;
      sum.after += result.data.after;
    }
    setProgress("");
    setProblem(reason);
    // A failure before any success shows the problem alone, and a later one shows the partial
    // result as well. Without a failure, a count of 0 is kept, because it leads to the message
    // that the pictures can't be made lighter.
    setDone(reason && sum.count === 0 ? null : sum);
  }

  return (
    <AdminCard className="grid gap-2 p-4 text-sm">
      {(heavy.length > 0 || progress) && (
        <div className="flex flex-wrap items-center justify-between gap-3">
          {heavy.length > 0 && (
            <div className="min-w-0 flex-1 basis-80">
              <p className="font-bold text-console-heading">
                {counted(heavy.length, "banner")} {heavy.length === 1 ? "is" : "are"} still a
                full-size PNG/JPEG picture
              </p>
              <p>
                Each one can be about 2 MB — slow on mobile data in Bangladesh. Saving them as WebP
                makes them about 10–25 times smaller and they look the same.{" "}
                {compact && (
                  <Link to={consolePaths.banners} className="font-semibold underline">
                    Hero banners
                  </Link>
                )}
              </p>
            </div>
          )}
          <BusyButton
            busy={progress !== ""}
            busyText={progress}
            look={BUTTON_SECONDARY_CLASS}
            onClick={lighten}
          >
            Make them lighter
          </BusyButton>
        </div>
      )}
      {done && (
        <p role="status" className="font-semibold text-success">
          {done.count > 0
            ? `Done: ${counted(done.count, "banner")} went from ${formatFileSize(done.before)} to ${formatFileSize(done.after)}.`
            : "These pictures can’t be made any lighter."}
        </p>
      )}
      <Problem text={problem} />
    </AdminCard>
  );
}

/** For the dashboard. Renders nothing if no picture needs compressing. */
export function LightenBannersNotice() {
  // Passes on every loaded row; the card decides whether there is anything to offer.
  const { rows } = useAllHeroBanners();
  return <LightenBanners compact banners={rows} />;
}
