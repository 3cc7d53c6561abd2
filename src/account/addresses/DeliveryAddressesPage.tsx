/*
 * Puts the address book into the member frame, which receives content for three cases. While
 * loading, that is the heading without `onAdd`, hence with a disabled button, above the skeleton;
 * signed out, it is the request to sign in; signed in, the `uid` goes on to `AddressBook`, which
 * loads the addresses itself.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { AddressBook, AddressesHeading, AddressesSkeleton } from "./AddressBook";

export function DeliveryAddressesPage() {
  const { t } = useLang();
  return (
    <MemberFrame
      active="addresses"
      current={t("Delivery Addresses", "ডেলিভারি ঠিকানা")}
      loading={
        <>
          <PrivateHead
            title="Loading Delivery Addresses — Zemora"
            description="Loading your delivery addresses."
          />
          <AddressesHeading />
          <AddressesSkeleton />
        </>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your delivery addresses."
          text={t("Sign in to manage your delivery addresses.", "ডেলিভারি ঠিকানা দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead
            title="Delivery Addresses — Zemora"
            description="Manage your saved Zemora delivery addresses for faster Zem Shop checkout."
          />
          <AddressBook uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}
