/*
 * Renders buttons, a switch and a small form panel live, each above the code text that shows how
 * to write it. The text is a plain string apart from the rendered elements, so a changed prop has
 * to be edited in both. Presses reach only local state or a timer.
 */
import { useState } from "react";
import { TextField } from "../../../widgets/TextField";
import { ActionButton } from "../ActionButton";
import { Button } from "../Button";
import { BUTTON_SECONDARY_CLASS } from "../button-classes";
import { CopyButton } from "../CopyButton";
import { FormButtons } from "../FormButtons";
import { panelClass } from "../panel-class";
import { ToggleSwitch } from "../ToggleSwitch";
import { Sample } from "./Sample";

/**
 * Takes 1.5 seconds and never rejects, so the buttons that call it have a wait to show but no
 * failure.
 */
const work = () => new Promise((resolve) => setTimeout(resolve, 1_500));

export function ButtonSamples() {
  // The field and the form's `onClose` both write this. Closing empties the text instead of
  // removing the panel, so the sample stays on the page.
  const [courier, setCourier] = useState("Pathao");
  // The switch gets its position from here, so `setShown` has to write each change back.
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
      <Sample
        code={'<ToggleSwitch label="Shown on the site" isOn={isShown} onChange={setShown} />'}
      >
        <ToggleSwitch label="Shown on the site" isOn={isShown} onChange={setShown} />
      </Sample>
      <Sample
        code={
          "<form className={panelClass()}>\n  …\n  <FormButtons busy={busy} onClose={close}>Save</FormButtons>\n</form>"
        }
      >
        <div className={panelClass()}>
          <TextField label="Courier" value={courier} onChange={setCourier} />
          <FormButtons busy={false} onClose={() => setCourier("")}>
            Save
          </FormButtons>
        </div>
      </Sample>
    </>
  );
}
