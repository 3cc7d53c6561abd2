type OlderNotice<At> = {
  createdAt: At;
  userId: string;
  type?: string;
  title: string;
  body: string;
  /** A path of the site. */
  linkUrl?: string;
  broadcastId?: string;
};

/** A notice as older pages write it, `notifications/{id}`; the back end passes it on to its reader. */
export const olderNotice = <At>({ linkUrl = "", type = "system", ...notice }: OlderNotice<At>) => ({
  ...notice,
  linkUrl,
  type,
  read: false,
  emailSent: false,
});
