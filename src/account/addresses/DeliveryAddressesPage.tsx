import { PrivateHead } from "../../base/PrivateHead";
import { MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { AddressBook, AddressesHeading, AddressesSkeleton } from "./AddressBook";

/** Where a customer has parcels sent. */
export const DeliveryAddressesPage = () => (
  <MemberFrame
    active="addresses"
    current="Delivery Addresses"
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
        text="Sign in to manage your delivery addresses."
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
