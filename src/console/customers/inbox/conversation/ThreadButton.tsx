import type { ComponentProps } from "react";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import type { ThreadActions } from "./use-thread-actions";

type ThreadButtonProps = Omit<ComponentProps<typeof BusyButton>, "busy" | "name"> & {
  actions: ThreadActions;
  /** Of the action that it runs. */
  name: string;
  primary?: boolean;
};

/** Does something to a conversation; it waits while anything else is being done to it. */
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
