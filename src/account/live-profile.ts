/*
 * Keeps a user's profile live, read through `PROFILE`; the id may still be missing while the
 * sign-in loads.
 */
import { documentRefOrNull, type LiveDocument, useLiveDocument } from "../platform/live";
import { PROFILE, type UserProfile } from "./profile";

export const useV4UserProfile = (uid: string | null | undefined): LiveDocument<UserProfile> =>
  useLiveDocument(documentRefOrNull("v4Users", uid), (document) => PROFILE(document.data()), {
    tag: "[v4 auth] useV4UserProfile failed:",
  });
