import { Problem } from "../../../widgets/FormError";
import { PhotoInput } from "../../../widgets/PhotoInput";
import { SLIP_TYPES } from "../deposit-slip";
import type { useSlip } from "./use-slip";

/** A file field for the picture of a deposit slip. */
export const SlipInput = ({ slip }: { slip: ReturnType<typeof useSlip> }) => (
  <div>
    <p className="mb-1.5 font-semibold text-sm">Upload Deposit Slip *</p>
    <div className="flex flex-wrap items-center gap-3">
      {slip.preview && (
        <img
          src={slip.preview}
          alt="Deposit slip"
          className="size-20 rounded-card border border-line object-cover"
        />
      )}
      <PhotoInput
        single
        accept={SLIP_TYPES.join(",")}
        disabled={slip.percent !== null}
        onPick={([file]) => slip.choose(file)}
      >
        {slip.preview ? "Replace" : "Click to upload slip"}
      </PhotoInput>
    </div>
    {slip.percent !== null && (
      <progress value={slip.percent} max={100} aria-label="Upload" className="mt-2 w-full" />
    )}
    <Problem text={slip.problem} className="mt-2" />
  </div>
);
