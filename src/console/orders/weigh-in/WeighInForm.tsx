/*
 * Takes the weight, box sides and photo of a parcel, and saves them in one or two submits. The
 * first submit asks the server what the weight would change; if there is an extra charge or a
 * refund, the form shows it as a question and the second submit saves. Without such an effect the
 * first submit saves at once. Typed figures are kept as a draft until a save succeeds, and then
 * the result text takes the place of the form.
 */
import { type FormEvent, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { latinDigits } from "../../../lib/numbers";
import { inEnglish, type Sentence } from "../../../lib/sentence";
import { orderShortRef } from "../../../order/order-ref";
import type { WeighInResult } from "../../../order/weigh-in";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { STICKY_ROW_CLASS } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { TextField } from "../../../widgets/TextField";
import { TakePhoto } from "./TakePhoto";
import { NO_PHOTO, previewWeighIn, saveWeighIn, toPhotoUrl } from "./weigh-in-actions";

/**
 * The keys must match those in `NO_FIGURES`, as they are used to read and write the typed texts.
 */
const SIDES = [
  { key: "lengthCm", label: "Length", example: "40" },
  { key: "widthCm", label: "Width", example: "30" },
  { key: "heightCm", label: "Height", example: "20" },
] as const;

/**
 * Figures stay texts while they are typed, so a half-finished “1.” isn't lost. They become numbers
 * only through `toFigure`.
 */
const NO_FIGURES = { weight: "", lengthCm: "", widthCm: "", heightCm: "" };

/**
 * Drops characters that don't belong to a number. Some keyboards type a comma for the point, and
 * Japanese ones may type "２．５".
 */
const figureText = (typed: string): string =>
  latinDigits(typed.normalize("NFKC"))
    .replace(",", ".")
    .replace(/[^\d.]/g, "");

/** Null unless the text is a number above 0. */
function toFigure(typed: string): number | null {
  // An empty text gives 0 and “1.4.” gives NaN, so both end as null. The finite check also stops a
  // row of digits so long that it becomes Infinity.
  const figure = Number(typed);
  return Number.isFinite(figure) && figure > 0 ? figure : null;
}

function weighInResultText({ outcome, amountBdt, credited }: WeighInResult): string {
  const amount = formatTakaRounded(amountBdt);
  if (outcome === "extra") {
    return `Saved — ${amount} more to collect. The customer was asked to pay; it can't be shipped until it's paid.`;
  }
  if (outcome === "same") return "Saved — no change in delivery. The customer was told.";
  // Only a refund is left at this point. `credited` decides whether the money is already in the
  // wallet or staff still have to send it.
  return credited
    ? `Saved — ${amount} back to the customer (Zem Wallet credit, done).`
    : `Saved — ${amount} back to the customer — no account: send it by bKash and record the refund.`;
}

/** An extra charge this high is probably a misplaced decimal point, so ask first. */
const LARGE_BDT = 5_000;

/** Explains the effect of a weight before it is saved; empty if there is none. */
function questionText(weightKg: number, { outcome, amountBdt }: WeighInResult): string {
  if (outcome === "same") return "";
  const amount = formatTakaRounded(amountBdt);
  // The limit itself counts: 5,000 brings the extra question, 4,999 doesn't. It applies to refunds
  // too, since a point in the wrong place can also make a parcel too light.
  const really = amountBdt >= LARGE_BDT ? `Is it really ${weightKg} kg? ` : "";
  return outcome === "extra"
    ? `${really}The delivery of ${weightKg} kg costs ${amount} more than quoted. The customer is asked to pay it before the parcel flies.`
    : `${really}The delivery of ${weightKg} kg costs ${amount} less than quoted. The customer gets it back.`;
}

type WeighInFormProps = {
  orderId: string;
  /** The wrong weight that this one corrects. */
  correctsKg?: number;
  onDone?: (text: string) => void;
};

/** Records the weight of a packed parcel in Japan. */
export function WeighInForm({ orderId, correctsKg, onDone }: WeighInFormProps) {
  const { busy, run } = useBusy();
  /**
   * Separate from saving: a phone needs time for a large photo, but the parcel must be weighed
   * only once.
   */
  const photographing = useBusy();
  const { typed, type: typeText, forget } = useDraftTexts(`weigh-in ${orderId}`, NO_FIGURES);
  const [photo, setPhoto] = useState<string | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const [question, setQuestion] = useState("");
  const [result, setResult] = useState("");
  const weightKg = toFigure(typed.weight);

  function type(texts: Partial<typeof NO_FIGURES>) {
    // Any changed figure withdraws the question. Otherwise “Yes, save it” would confirm a weight
    // whose effect nobody has seen.
    setQuestion("");
    typeText(texts);
  }

  const take = (file: File) =>
    photographing.run(async () => {
      const taken = await toPhotoUrl(file);
      // A file that can't be read leaves the earlier photo in place, as only a readable one
      // replaces it.
      setProblem(taken ? "" : NO_PHOTO);
      if (taken) setPhoto(taken);
    });

  // False without a valid weight, which blocks both preview and save. The sides are optional: an
  // empty one or a 0 is sent as null.
  const weighed = weightKg !== null && {
    weightKg,
    lengthCm: toFigure(typed.lengthCm),
    widthCm: toFigure(typed.widthCm),
    heightCm: toFigure(typed.heightCm),
  };

  async function save() {
    if (!weighed) return;
    // The photo may be null. `correctsKg` is left out entirely for a first weighing, so its
    // presence marks a correction.
    const answer = await saveWeighIn(orderId, {
      ...weighed,
      photo,
      ...(correctsKg !== undefined && { correctsKg }),
    });
    // Withdrawn after a refusal as well, so the next submit works out the effect again instead of
    // saving straight away.
    setQuestion("");
    if (!answer.ok) {
      setProblem(answer.reason);
      // This form closes as soon as a colleague's weight is there.
      if (answer.code === "already-exists") onDone?.(inEnglish(answer.reason));
      return;
    }
    // Only after success, so that a refused save keeps the typed figures for another try.
    forget();
    const text = weighInResultText(answer.data);
    setResult(text);
    onDone?.(text);
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    // A photo that is still being prepared would be missing from the saved record, so submitting
    // waits for it.
    if (!weighed || photographing.busy) return;
    run(async () => {
      setProblem("");
      // With the question on screen, this submit is the answer “yes”, and no second preview is
      // needed.
      if (question) return save();
      const answer = await previewWeighIn(orderId, weighed);
      if (!answer.ok) return setProblem(answer.reason);
      const asked = questionText(weighed.weightKg, answer.data);
      return asked ? setQuestion(asked) : save();
    });
  }

  if (result) {
    return (
      <Notice tone="success" role="status">
        {result}
      </Notice>
    );
  }
  return (
    <form onSubmit={submit} className={panelClass()}>
      <h3 className="font-semibold text-console-heading text-sm">Weigh-in at Zemora Japan</h3>
      <div className="grid grid-cols-3 gap-2 sm:grid-cols-4">
        <div className="col-span-3 sm:col-span-1">
          <TextField
            label="Packed kg"
            optional={false}
            placeholder="1.4"
            inputMode="decimal"
            value={typed.weight}
            onChange={(text) => type({ weight: figureText(text) })}
          />
        </div>
        {SIDES.map(({ key, label, example }) => (
          <TextField
            key={key}
            label={`${label} cm`}
            placeholder={example}
            inputMode="numeric"
            value={typed[key]}
            onChange={(text) => type({ [key]: figureText(text) })}
          />
        ))}
      </div>
      {question && (
        <Notice tone="warning" role="status">
          {question}
        </Notice>
      )}
      <p className="text-console-muted text-xs">
        Marks it “Arrived at Zemora Japan”. Box size counts when it is bigger than the weight (L × W
        × H ÷ 6,000). Under ৳200 difference: no change.
      </p>
      <Problem text={problem} />
      <div className={`flex flex-wrap items-center gap-2 ${STICKY_ROW_CLASS}`}>
        <p className="w-full truncate text-xs lg:hidden">Weigh-in of {orderShortRef(orderId)}</p>
        {photo && (
          <img
            src={photo}
            alt="Parcel to upload"
            className="size-11 rounded-[9px] bg-image-surface object-cover"
          />
        )}
        <TakePhoto busy={photographing.busy} onTake={take}>
          {photo ? "Change photo" : "Photo of the parcel"}
        </TakePhoto>
        <BusyButton
          type="submit"
          busy={busy}
          disabled={weightKg === null || photographing.busy}
          look={BUTTON_PRIMARY_CLASS}
        >
          {question ? "Yes, save it" : "Save weigh-in"}
        </BusyButton>
      </div>
    </form>
  );
}
