import { focusForm } from "../../../lib/focus";
import { WeighInForm } from "../weigh-in/WeighInForm";

type WeighPanelProps = {
  orderId: string;
  /** Somebody has just opened it; where the parcel lies on the scales it is open from the start. */
  isOpened: boolean;
  /** Somebody has begun to fill it in. */
  onChange: () => void;
  onDone: (result: string) => void;
};

export const WeighPanel = ({ orderId, isOpened, onChange, onDone }: WeighPanelProps) => (
  <div ref={isOpened ? focusForm : null} onChange={onChange} className="grid grid-cols-1 gap-3">
    <p>
      Weigh the packed parcel and take a photo — the customer sees it. Heavier than the estimate
      asks the customer for the extra; lighter gives Zem Wallet credit.
    </p>
    <WeighInForm orderId={orderId} onDone={onDone} />
  </div>
);
