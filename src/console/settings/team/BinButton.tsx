import { Trash2 } from "lucide-react";
import { ActionButton } from "../../../staff/kit/ActionButton";

type BinButtonProps = { word: string; name: string; hasIcon: boolean; onClick: () => unknown };

/** A delete button with an icon or a word. */
export const BinButton = ({ word, name, hasIcon, onClick }: BinButtonProps) => (
  <ActionButton aria-label={`${word} ${name}`} onClick={onClick}>
    {hasIcon ? <Trash2 size={15} aria-hidden="true" /> : word}
  </ActionButton>
);
