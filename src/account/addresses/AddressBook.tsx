/*
 * Shows a customer's saved addresses as cards and opens one dialog for both adding and editing.
 * The rows come from `useV4Addresses`, so a saved change reaches the list through that hook and
 * not through a callback of the dialog. `open` decides whether the dialog is there and for which
 * address; `problem` holds the last error that a card reported, shown above the list. The heading
 * and the skeleton are exported as well, so a page can show the same frame before the user is
 * known.
 */
import { MapPin } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { AddressDialog } from "../AddressDialog";
import type { DeliveryAddress } from "../address";
import { useV4Addresses } from "../live-addresses";
import { AddressCard } from "./AddressCard";

/**
 * Shared by the list and its skeleton, so the columns stay the same when the rows arrive.
 */
const GRID = "grid gap-3 lg:grid-cols-2";

export function AddressBook({ uid }: { uid: string }) {
  const { t } = useLang();
  const addresses = useV4Addresses(uid);
  // "new" opens the dialog without an address, an address opens it for editing, and null closes
  // it. For an edit only the id of the object kept here counts: the dialog receives the row with
  // that id from the current `rows`, not the copy taken at the click.
  const [open, setOpen] = useState<DeliveryAddress | "new" | null>(null);
  // One message for all cards; a card clears it when it starts its next change.
  const [problem, setProblem] = useState<Sentence>("");
  const add = () => setOpen("new");
  return (
    <>
      <AddressesHeading onAdd={add} />
      <Problem text={problem} className="mb-4" />
      <WhenLoaded
        of={addresses}
        skeleton={<AddressesSkeleton />}
        empty={
          <EmptyState
            icon={<MapPin size={32} aria-hidden="true" />}
            title={t("No saved delivery addresses", "কোনো ডেলিভারি ঠিকানা সেভ করা নেই")}
            text={t(
              "Add an address to make future Zem Shop checkouts and eligible Zemora deliveries faster.",
              "একবার ঠিকানা দিলে পরের অর্ডার আরও তাড়াতাড়ি করতে পারবেন।",
            )}
          >
            <AddButton onAdd={add} />
          </EmptyState>
        }
      >
        <ul ref={ignoreDoubleTaps} className={GRID}>
          {addresses.rows.map((address) => (
            <AddressCard
              key={address.id}
              address={address}
              onEdit={() => setOpen(address)}
              onProblem={setProblem}
            />
          ))}
        </ul>
      </WhenLoaded>
      {open && (
        <AddressDialog
          userId={uid}
          address={addresses.rows.find(({ id }) => open !== "new" && id === open.id)}
          onClose={() => setOpen(null)}
        />
      )}
    </>
  );
}

type AddProps = {
  /** Omitted until the user is known. */
  onAdd?: () => void;
};

/**
 * Without `onAdd` the button is shown but disabled, so it keeps its place in the heading while the
 * user is still being determined.
 */
function AddButton({ onAdd }: AddProps) {
  const { t } = useLang();
  return (
    <button type="button" disabled={!onAdd} onClick={onAdd} className={buttonClass()}>
      {t("+ Add New Address", "+ নতুন ঠিকানা দিন")}
    </button>
  );
}

export function AddressesHeading({ onAdd }: AddProps) {
  const { t } = useLang();
  return (
    <>
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div>
          <h1 className="text-xl">{t("Delivery Addresses", "ডেলিভারি ঠিকানা")}</h1>
          <p className="text-muted text-sm">
            {t(
              "Save Bangladesh delivery addresses for faster checkout.",
              "ঠিকানা সেভ রাখুন, তাড়াতাড়ি অর্ডার করুন।",
            )}
          </p>
        </div>
        <AddButton onAdd={onAdd} />
      </div>
      <Notice tone="info" className="my-4">
        <b>{t("Historical Order Protection Notice", "আগের অর্ডার বদলাবে না")}</b>
        <p>
          {t(
            "Changes to saved addresses apply to future checkouts only. Previous orders continue to display the delivery information recorded when each order was placed.",
            "এখানে ঠিকানা বদলালে শুধু পরের অর্ডারে কাজে লাগবে। আগের অর্ডারে তখনকার ঠিকানাই থাকবে।",
          )}
        </p>
      </Notice>
    </>
  );
}

export const AddressesSkeleton = () => (
  <div aria-busy="true">
    <LoadingStatus en="Loading delivery addresses…" />
    <div className={GRID}>
      <Skeleton className="h-48" />
      <Skeleton className="h-48" />
    </div>
  </div>
);
