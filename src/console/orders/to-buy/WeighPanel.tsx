import { focusForm } from "../../../lib/focus";
import { WeighInForm } from "../weigh-in/WeighInForm";

type WeighPanelProps = {
  orderId: string;
  /** True if staff opened the form; a parcel that has arrived shows it from the start. */
  isOpened: boolean;
  /** Left out while the card is folded. */
  isRest: boolean;
  /** Called on the first change. */
  onChange: () => void;
  onDone: (result: string) => void;
};

export const WeighPanel = ({ orderId, isOpened, isRest, onChange, onDone }: WeighPanelProps) => (
  <div
    ref={isOpened ? focusForm : null}
    onChange={onChange}
    className={`grid grid-cols-1 gap-3 ${isRest ? "queue-rest" : ""}`}
  >
    <p>
      Weigh the packed parcel and take a photo — the customer sees it. Heavier than the estimate
      asks the customer for the extra; lighter gives Zem Wallet credit.
    </p>
    <WeighInForm orderId={orderId} onDone={onDone} />
  </div>
);
