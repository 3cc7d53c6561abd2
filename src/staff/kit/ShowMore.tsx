import { Button } from "./Button";

type ShowMoreProps = { left: number; onClick: () => void };

/** Shown below a list that is cut off. */
export const ShowMore = ({ left, onClick }: ShowMoreProps) =>
  left > 0 && (
    <Button onClick={onClick} className="justify-self-center">
      Show more ({left} left)
    </Button>
  );
