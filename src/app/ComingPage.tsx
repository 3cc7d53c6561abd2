import { PageFrame } from "../frame/PageFrame";
import { ComingNotice } from "./ComingNotice";

/** Stands at every address whose own page is still to be built. */
export const ComingPage = () => (
  <PageFrame>
    <ComingNotice />
  </PageFrame>
);
