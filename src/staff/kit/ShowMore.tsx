import { BUTTON_SECONDARY_CLASS } from "./button-classes";

type ShowMoreProps = { left: number; onClick: () => void };

/** Below a list of which only the first rows are shown. */
export const ShowMore = ({ left, onClick }: ShowMoreProps) =>
  left > 0 && (
    <button
      type="button"
      onClick={onClick}
      className={`justify-self-center ${BUTTON_SECONDARY_CLASS}`}
    >
      Show more ({left} left)
    </button>
  );
