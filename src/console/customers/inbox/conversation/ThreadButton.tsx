/*
 * Connects a `BusyButton` to the shared actions: the button whose name is running shows as busy,
 * and every such button is disabled meanwhile.
 */
import type { ComponentProps } from "react";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import type { ThreadActions } from "./use-thread-actions";

type ThreadButtonProps = Omit<ComponentProps<typeof BusyButton>, "busy" | "name"> & {
  actions: ThreadActions;
  /**
   * Must match the name passed to `actions.run` or `actions.change`, or the button won't show as
   * busy.
   */
  name: string;
  primary?: boolean;
};

/** A button for an action on the conversation; disabled while another action runs. */
export const ThreadButton = ({
  actions,
  name,
  primary,
  disabled,
  ...button
}: ThreadButtonProps) => (
  <BusyButton
    look={`${primary ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS} shrink-0`}
    {...button}
    busy={actions.running === name}
    disabled={disabled || actions.running !== ""}
  />
);
