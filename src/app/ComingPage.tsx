import { PageFrame } from "../chrome/PageFrame";
import { ComingNotice } from "./ComingNotice";

/** Stands at every address whose own page is still to be built. */
export const ComingPage = () => (
  <PageFrame>
    <ComingNotice />
  </PageFrame>
);

/** The same in the staff console, which has a frame of its own. */
export const ComingConsolePage = () => (
  <main className="flex min-h-dvh bg-alt">
    <ComingNotice />
  </main>
);
