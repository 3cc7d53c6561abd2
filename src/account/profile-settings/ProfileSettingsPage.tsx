/*
 * Shows the signed-in user's stored profile in an editable form. MemberFrame deals with the
 * signed-out and loading states and calls its child function with a user, whose uid StoredProfile
 * needs to read the live profile. WhenLoaded then holds the form back behind a skeleton until the
 * read has settled.
 */
import type { User } from "firebase/auth";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useV4UserProfile } from "../live-profile";
import { ProfileForm } from "./ProfileForm";

export function ProfileSettingsPage() {
  const { t } = useLang();
  return (
    <MemberFrame
      active="profile"
      current={t("Profile Settings", "প্রোফাইল সেটিংস")}
      loading={<LoadingProfile />}
      signedOut={
        <SignInRequired
          description="Sign in is required to view your profile settings."
          text={t("Sign in to manage your profile settings.", "প্রোফাইল দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {(user) => <StoredProfile user={user} />}
    </MemberFrame>
  );
}

/**
 * This is a component of its own because the hook needs a uid, and a hook can't be called inside
 * MemberFrame's child function. A profile that is still missing is passed on to ProfileForm along
 * with the user.
 */
function StoredProfile({ user }: { user: User }) {
  const profile = useV4UserProfile(user.uid);
  return (
    <WhenLoaded of={profile} skeleton={<LoadingProfile />}>
      <PrivateHead
        title="Profile Settings — Zemora"
        description="Update your Zemora profile — name, contact details and delivery preferences."
      />
      {/* Right after registration the profile may still be loading; the new key then fills the form. */}
      <ProfileForm key={profile.value ? "stored" : "missing"} user={user} profile={profile.value} />
    </WhenLoaded>
  );
}

/**
 * Used for both waits, first for the account and then for the profile, so the page looks the same
 * through both.
 */
const LoadingProfile = () => {
  const { t } = useLang();
  return (
    <LoadingAccount
      title="Loading Profile Settings — Zemora"
      description="Loading your profile settings."
      heading={t("Profile Settings", "প্রোফাইল সেটিংস")}
      status="Loading profile settings…"
    >
      <div className="grid gap-4">
        <Skeleton className="h-14" />
        <Skeleton className="h-96" />
        <Skeleton className="h-40" />
      </div>
    </LoadingAccount>
  );
};
