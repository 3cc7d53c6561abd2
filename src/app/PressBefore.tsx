import { useLocation } from "react-router";
import { usePress } from "../base/way-back";
import { useModule } from "../lib/hooks";

const loadPress = () => import("../shop/buying/PressGoesOn");

/** Lets the page go on with what a visitor had pressed before signing in. */
export function PressBefore() {
  const { key } = useLocation();
  const press = usePress();
  const module = useModule(loadPress, press !== null);
  return module && press && <module.PressGoesOn key={key} press={press} />;
}
