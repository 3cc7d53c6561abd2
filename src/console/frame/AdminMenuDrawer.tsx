/*
 * Puts the sidebar into a modal for small screens, always as the full list, and closes it as soon
 * as a page or desk is chosen.
 */
import { X } from "lucide-react";
import type { ComponentProps } from "react";
import { Modal } from "../../widgets/Modal";
import { AdminSidebar } from "./AdminSidebar";

/**
 * The drawer sets onOpen itself. Without the two rail props the sidebar falls back to the full
 * list and has no collapse button.
 */
type AdminMenuDrawerProps = Omit<
  ComponentProps<typeof AdminSidebar>,
  "rail" | "onToggleRail" | "onOpen"
> & { open: boolean; onClose: () => void };

export const AdminMenuDrawer = ({
  open,
  onClose,
  onPickDesk,
  ...sidebar
}: AdminMenuDrawerProps) => (
  <Modal
    open={open}
    onClose={onClose}
    title="Admin menu"
    place="screen"
    className="max-w-[min(20rem,calc(100vw-3rem))]! bg-console!"
  >
    <div className="relative h-dvh">
      <button
        type="button"
        aria-label="Close menu"
        onClick={onClose}
        className="absolute top-3 right-3 z-10 flex size-11 items-center justify-center rounded-card text-white hover:bg-console-hover"
      >
        <X size={20} aria-hidden="true" />
      </button>
      <AdminSidebar
        {...sidebar}
        onOpen={onClose}
        onPickDesk={(key) => {
          // The drawer closes even if the desk picked is already the current one.
          onClose();
          onPickDesk(key);
        }}
      />
    </div>
  </Modal>
);
