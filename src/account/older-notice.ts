type OlderNotice<At> = {
  createdAt: At;
  userId: string;
  type?: string;
  title: string;
  body: string;
  /** A path on this site. */
  linkUrl?: string;
  broadcastId?: string;
};

/**
 * A notification in the format of older pages, `notifications/{id}`. The back end forwards it to
 * the user.
 */
export const olderNotice = <At>({ linkUrl = "", type = "system", ...notice }: OlderNotice<At>) => ({
  ...notice,
  linkUrl,
  type,
  read: false,
  emailSent: false,
});
