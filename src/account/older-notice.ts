import { serverTimestamp } from "firebase/firestore";

type OlderNotice = {
  userId: string;
  type?: string;
  title: string;
  body: string;
  /** A path of the site. */
  linkUrl?: string;
  broadcastId?: string;
};

/** A notice as older pages write it, `notifications/{id}`; the back end passes it on to its reader. */
export const olderNotice = ({ linkUrl = "", type = "system", ...notice }: OlderNotice) => ({
  ...{ ...notice, linkUrl, type, read: false, emailSent: false },
  createdAt: serverTimestamp(),
});
