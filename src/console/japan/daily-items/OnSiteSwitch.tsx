/*
 * Shows whether an item is visible on the site. The position follows `isShown`, so the parent must
 * update that after `onClick`.
 */
import { ToggleSwitch } from "../../../staff/kit/ToggleSwitch";

type OnSiteSwitchProps = {
  name: string;
  isShown: boolean;
  disabled: boolean;
  onClick: () => void;
};

export const OnSiteSwitch = ({ name, isShown, disabled, onClick }: OnSiteSwitchProps) => (
  <ToggleSwitch
    label={`Show ${name} on the site`}
    title={isShown ? "Visible on site" : "Hidden from site"}
    isOn={isShown}
    disabled={disabled}
    onChange={onClick}
  />
);
