import { useLang } from "../base/lang";
import { useBusy } from "../lib/hooks";
import { Modal } from "../widgets/Modal";
import { AddressForm } from "./AddressForm";
import type { DeliveryAddress } from "./address";

type AddressDialogProps = {
  userId: string;
  /** The address to edit; omit it for a new one. */
  address?: DeliveryAddress;
  onSaved?: (id: string) => void;
  onClose: () => void;
};

/** A dialog to add or edit a delivery address. Render it only while it is open. */
export function AddressDialog({ onSaved, onClose, ...form }: AddressDialogProps) {
  const { t } = useLang();
  const saving = useBusy();
  return (
    <Modal
      open
      onClose={() => {
        if (!saving.busy) onClose();
      }}
      title={form.address ? t("Edit Address", "ঠিকানা বদলান") : t("Add New Address", "নতুন ঠিকানা")}
    >
      <AddressForm
        {...form}
        saving={saving}
        onCancel={onClose}
        onSaved={(id) => {
          onSaved?.(id);
          onClose();
        }}
      />
    </Modal>
  );
}
