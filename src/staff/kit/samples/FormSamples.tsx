/*
 * Shows form fields, choices and a table in two looks side by side, with the code text for each.
 * Local state holds what is typed or chosen, and `BothLooks` renders the same elements twice, so a
 * change in one copy appears in the other. The code texts are separate strings and must be kept in
 * step with the elements by hand.
 */
import { type ReactNode, useState } from "react";
import { formatTaka } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { AmountField } from "../../../widgets/AmountField";
import { Checkbox } from "../../../widgets/Checkbox";
import { LookContext } from "../../../widgets/look";
import { NumberField } from "../../../widgets/NumberField";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { Select } from "../../../widgets/Select";
import { Table } from "../../../widgets/Table";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { Sample } from "./Sample";

/**
 * The keys are the values that get stored, and the type of the courier state is derived from them,
 * so an entry added here is accepted there without another edit.
 */
const COURIERS = { pathao: "Pathao", redx: "RedX", other: "Another courier" };
/**
 * Without `as const` the first items would widen to `string` and no longer fit the `"yes" | "no"`
 * state that the radio groups set.
 */
const ANSWERS = [
  ["yes", "Yes"],
  ["no", "No"],
] as const;

/**
 * The table's rows are plain id strings, so `rowKey` returns the row itself and the ids must
 * differ. The buyer and total cells ignore their row, so both lines show the same values there.
 */
export const FormSamples = () => (
  <>
    <FieldSamples />
    <ChoiceSamples />
    <Sample
      code={
        '<Table rows={orders} rowKey={({ id }) => id} columns={[{ head: "Order", cell: … }]} empty="No orders yet." />'
      }
    >
      <BothLooks>
        <Table
          rows={["ZM-4100", "ZM-4101"]}
          rowKey={(id) => id}
          columns={[
            { head: "Order", cell: (id) => id },
            { head: "Buyer", cell: () => "Mina" },
            { head: "Total", cell: () => "৳2,450", number: true },
          ]}
        />
      </BothLooks>
    </Sample>
  </>
);

/**
 * Each field is controlled: it gets its value from the state here and hands changes back through
 * the setter, which is what keeps its two copies equal.
 */
function FieldSamples() {
  // Typing exactly “?” brings up the error text; with “??” or an empty field the comparison is
  // false and so is `error`.
  const [name, setName] = useState("");
  const [note, setNote] = useState("");
  // The type includes null besides numbers, so code that reads the weight can't assume that there
  // is one.
  const [grams, setGrams] = useState<number | null>(480);
  // Kept as the typed string and parsed at each render for the line below the field. If parsing
  // gives no number, `?? 0` makes that line show zero taka.
  const [amount, setAmount] = useState("1250.50");
  return (
    <>
      <Sample code={'<TextField label="Name" hint="…" value={name} onChange={setName} />'}>
        <BothLooks>
          <TextField
            label="Name"
            hint="As on the parcel."
            error={name === "?" && "Write a name."}
            value={name}
            onChange={setName}
          />
        </BothLooks>
      </Sample>
      <Sample code={'<TextArea label="Note" optional value={note} onChange={setNote} />'}>
        <BothLooks>
          <TextArea label="Note" optional value={note} onChange={setNote} />
        </BothLooks>
      </Sample>
      <Sample code={'<NumberField label="Weight" unit="g" value={grams} onChange={setGrams} />'}>
        <BothLooks>
          <NumberField label="Weight" unit="g" value={grams} onChange={setGrams} />
        </BothLooks>
      </Sample>
      <Sample
        code={
          '<AmountField label="Amount" value={amount} onChange={setAmount} />\n\nconst amountBdt = parseTypedTaka(amount);'
        }
      >
        <BothLooks>
          <AmountField label="Amount" value={amount} onChange={setAmount} />
          <p>It counts as {formatTaka(parseTypedTaka(amount) ?? 0)}.</p>
        </BothLooks>
      </Sample>
    </>
  );
}

/**
 * The answer feeds two radio groups, plain and `isList`, each in both looks, so one press changes
 * four groups at once.
 */
function ChoiceSamples() {
  const [courier, setCourier] = useState<keyof typeof COURIERS>("pathao");
  const [answer, setAnswer] = useState<"yes" | "no">("yes");
  const [isTicked, setIsTicked] = useState(false);
  return (
    <>
      <Sample
        code={
          '<Select label="Courier" value={courier} options={COURIERS} onChange={setCourier} />\n<Select aria-label="Courier" … /> in a toolbar'
        }
      >
        <BothLooks>
          <Select label="Courier" value={courier} options={COURIERS} onChange={setCourier} />
        </BothLooks>
      </Sample>
      <Sample
        code={
          '<RadioGroup label="Is it fragile?" value={answer} options={ANSWERS} onChange={setAnswer} />\nisList for long names and many choices'
        }
      >
        <BothLooks>
          <RadioGroup
            label="Is it fragile?"
            value={answer}
            options={ANSWERS}
            onChange={setAnswer}
          />
          <RadioGroup
            label="Is it fragile?"
            value={answer}
            options={ANSWERS}
            onChange={setAnswer}
            isList
          />
        </BothLooks>
      </Sample>
      <Sample code={"<Checkbox checked={isTicked} onChange={setIsTicked}>I agree.</Checkbox>"}>
        <BothLooks>
          <Checkbox checked={isTicked} onChange={setIsTicked}>
            I agree.
          </Checkbox>
        </BothLooks>
      </Sample>
    </>
  );
}

/**
 * Puts the same children into two columns, one below the other on narrow screens. The first keeps
 * the look that surrounds it, the second sets `LookContext` to “staff”. Both are separate
 * instances, so anything a child keeps in its own state is not shared; only values passed in as
 * props stay equal.
 */
const BothLooks = ({ children }: { children: ReactNode }) => (
  <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
    <div className="grid content-start gap-4">{children}</div>
    <LookContext value="staff">
      <div className="grid content-start gap-4 text-console-text">{children}</div>
    </LookContext>
  </div>
);
