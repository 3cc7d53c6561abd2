import { useState } from "react";
import { Field } from "../../../widgets/Field";
import { NumberField } from "../../../widgets/NumberField";
import { ActionButton } from "../ActionButton";
import { Button } from "../Button";
import { BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "../button-classes";
import { CopyButton } from "../CopyButton";
import { DeskNumber } from "../DeskNumber";
import { FigureInput } from "../FigureInput";
import { FormButtons } from "../FormButtons";
import { FormText } from "../FormText";
import { panelClass } from "../panel-class";
import { RadioPills } from "../RadioPills";
import { ToggleSwitch } from "../ToggleSwitch";
import { Sample } from "./Sample";

const work = () => new Promise((resolve) => setTimeout(resolve, 1_500));

/** What is pressed and written in. */
export function FormSamples() {
  const [courier, setCourier] = useState("Pathao");
  const [grams, setGrams] = useState<number | null>(480);
  const [answers, setAnswers] = useState("off");
  const [feePct, setFeePct] = useState(8);
  const [isShown, setShown] = useState(true);
  return (
    <>
      <Sample code={"<Button onClick={close}>Close</Button>"}>
        <div className="flex flex-wrap gap-2">
          <Button primary>Open</Button>
          <Button>Close</Button>
          <CopyButton text="ZM-4100">Copy number</CopyButton>
        </div>
      </Sample>
      <Sample code={"<ActionButton primary onClick={save}>Save</ActionButton>"}>
        <div className="flex flex-wrap gap-2">
          <ActionButton primary onClick={work}>
            Save
          </ActionButton>
          <ActionButton onClick={work} busyText="Sending…">
            Send
          </ActionButton>
          <ActionButton disabled onClick={work}>
            Not now
          </ActionButton>
          <a href="#top" className={BUTTON_SECONDARY_CLASS}>
            Open orders
          </a>
        </div>
      </Sample>
      <Sample code={'<RadioPills label="Who answers" value={mode} options={MODES} … />'}>
        <RadioPills
          label="Who answers"
          value={answers}
          options={[
            { value: "off", label: "Nobody" },
            { value: "team", label: "The team" },
          ]}
          onChange={setAnswers}
        />
      </Sample>
      <Sample
        code={'<ToggleSwitch label="Shown on the site" isOn={isShown} onChange={setShown} />'}
      >
        <ToggleSwitch label="Shown on the site" isOn={isShown} onChange={setShown} />
      </Sample>
      <Sample code={'<DeskNumber label="Fee" unit="%" value={feePct} onChange={setFeePct} />'}>
        <DeskNumber label="Fee" unit="%" value={feePct} onChange={setFeePct} />
      </Sample>
      <Sample code={'<FigureInput accept="signed" value={amount} onChange={setAmount} … />'}>
        <FigureInput
          aria-label="Amount"
          accept="signed"
          value={grams}
          onChange={setGrams}
          className={INPUT_CLASS}
        />
      </Sample>
      <Sample
        code={
          '<Field label="Courier">\n  {(ties) => <input {...ties} className={INPUT_CLASS} />}\n</Field>'
        }
      >
        <Field label="Courier">
          {(ties) => <input {...ties} className={INPUT_CLASS} placeholder="Pathao" />}
        </Field>
      </Sample>
      <Sample
        code={
          '<Field label="Weight in grams">\n  {(ties) => <NumberField {...ties} value={grams} onChange={setGrams} className={INPUT_CLASS} />}\n</Field>'
        }
      >
        <Field label="Weight in grams" error={grams === null && "Enter a whole number."}>
          {(ties) => (
            <NumberField {...ties} value={grams} onChange={setGrams} className={INPUT_CLASS} />
          )}
        </Field>
      </Sample>
      <Sample code={'<FormText label="Courier" value={courier} onChange={setCourier} />'}>
        <FormText label="Courier" value={courier} onChange={setCourier} />
      </Sample>
      <Sample
        code={
          "<form className={panelClass()}>\n  …\n  <FormButtons busy={busy} onClose={close}>Save</FormButtons>\n</form>"
        }
      >
        <div className={panelClass()}>
          <FormText label="Courier" value={courier} onChange={setCourier} />
          <FormButtons busy={false} onClose={() => setCourier("")}>
            Save
          </FormButtons>
        </div>
      </Sample>
    </>
  );
}
