import { X } from "lucide-react";
import { Notice } from "../../../widgets/Notice";

type WeighedNoticeProps = { text: string; onClose: () => void };

/** What came of the last weighing: its card has gone, and the list may be scrolled far down. */
export const WeighedNotice = ({ text, onClose }: WeighedNoticeProps) => (
  <Notice tone="success" role="status" className="sticky top-bar z-30">
    <div className="flex items-start gap-3">
      <p className="min-w-0 grow">{text}</p>
      <button
        type="button"
        aria-label="Close"
        onClick={onClose}
        className="-m-3 flex size-11 shrink-0 items-center justify-center"
      >
        <X size={16} aria-hidden="true" />
      </button>
    </div>
  </Notice>
);
