import { Button } from "./Button";

type ShowMoreProps = { left: number; onClick: () => void };

/** Below a list of which only the first rows are shown. */
export const ShowMore = ({ left, onClick }: ShowMoreProps) =>
  left > 0 && (
    <Button onClick={onClick} className="justify-self-center">
      Show more ({left} left)
    </Button>
  );
