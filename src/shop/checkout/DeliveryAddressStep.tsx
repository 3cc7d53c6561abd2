/*
 * Shows the delivery address as the first checkout step, either as a short text or as a picker.
 * The selection itself belongs to the caller; the step only remembers whether the buyer is
 * changing it. Choosing in the picker selects at once but leaves it open, while adding an address
 * or confirming closes it.
 */
import { useRef, useState } from "react";
import { addressLine } from "../../account/address";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import type { useAddressSelection } from "../address-selection";
import { AddressPicker } from "../buying/AddressPicker";
import { CheckoutStep } from "./CheckoutStep";

type DeliveryAddressStepProps = { selection: ReturnType<typeof useAddressSelection> };

export function DeliveryAddressStep({ selection }: DeliveryAddressStepProps) {
  const { t, place } = useLang();
  const [isChanging, setIsChanging] = useState(false);
  // The rest goes to AddressPicker unchanged, so it has to match the picker's props.
  const { selected, setSelectedId, ...choice } = selection;
  // Without a selected address the picker is open whatever isChanging says, so the closed view can
  // rely on selected being there.
  const isOpen = isChanging || !selected;
  const content = useRef<HTMLDivElement>(null);
  // The div that takes the focus is rendered in both views, so it is there before and after the
  // switch.
  const turn = (open: boolean) => {
    setIsChanging(open);
    // The pressed button disappears, so the focus needs a new place.
    content.current?.focus({ preventScroll: true });
  };
  return (
    <CheckoutStep
      number={1}
      title={t("Delivery address", "ডেলিভারি ঠিকানা")}
      done={!isOpen}
      action={
        !isOpen && (
          <button
            type="button"
            onClick={() => turn(true)}
            className="min-h-11 rounded-card px-3 font-semibold text-proxy-ink text-sm hover:underline"
          >
            {t("Change", "বদলান")}
          </button>
        )
      }
    >
      <div ref={content} tabIndex={-1} className="outline-none">
        {isOpen ? (
          <>
            <AddressPicker
              {...choice}
              onSelect={setSelectedId}
              onAdded={(id) => {
                // The new address becomes the selected one before the step closes. As long as
                // nothing is selected, isOpen keeps the picker visible.
                setSelectedId(id);
                turn(false);
              }}
            />
            {selected && (
              <button type="button" onClick={() => turn(false)} className={`mt-3 ${buttonClass()}`}>
                {t("Use this address", "এই ঠিকানায় পাঠান")}
              </button>
            )}
          </>
        ) : (
          <address className="not-italic">
            <b>{selected.recipientName}</b>
            {selected.label && ` (${selected.label})`}
            <br />
            {place(addressLine(selected))}
            <br />
            {t("Phone", "ফোন")} {selected.phone}
          </address>
        )}
      </div>
    </CheckoutStep>
  );
}
