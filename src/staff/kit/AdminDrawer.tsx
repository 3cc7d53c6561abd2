import { X } from "lucide-react";
import type { ReactNode } from "react";
import { Modal } from "../../widgets/Modal";
import "./kit.css";

type AdminDrawerProps = {
  open: boolean;
  onClose: () => void;
  title: string;
  children: ReactNode;
  /** Stays in view below the content: the next action. */
  footer?: ReactNode;
};

/** A panel at the right edge, over the page. */
export function AdminDrawer({ open, onClose, title, children, footer }: AdminDrawerProps) {
  return (
    <Modal
      open={open}
      onClose={onClose}
      label={title}
      className="my-0! mr-0! h-dvh max-h-none! w-full! max-w-[520px]! rounded-none! border-0! zm-print-area"
    >
      <div className="flex h-full flex-col text-console-text text-sm">
        <div className="flex items-center gap-3 border-line border-b py-2 pr-2 pl-4">
          <h2 className="min-w-0 grow truncate text-base text-console-heading">{title}</h2>
          <button
            type="button"
            aria-label="Close"
            onClick={onClose}
            className="zm-no-print flex size-11 shrink-0 items-center justify-center rounded-[9px] text-console-muted hover:bg-[#F3F4F6]"
          >
            <X size={18} aria-hidden="true" />
          </button>
        </div>
        <div className="zm-admin-scroll min-h-0 grow overflow-y-auto p-4">{children}</div>
        {footer && (
          <div className="zm-no-print flex flex-wrap items-center gap-2 border-line border-t px-4 py-3">
            {footer}
          </div>
        )}
      </div>
    </Modal>
  );
}
