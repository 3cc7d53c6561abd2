/*
 * A checkbox that mirrors the stored sound setting and saves each change.
 */
import { useState } from "react";
import { CheckboxField } from "../widgets/CheckboxField";
import { isNoticeSoundOn, playNoticeChime, setNoticeSound } from "./notice-sound";

export function NoticeSoundToggle() {
  const [on, setOn] = useState(isNoticeSoundOn);
  return (
    <CheckboxField
      checked={on}
      onChange={({ target }) => {
        setOn(target.checked);
        setNoticeSound(target.checked);
        // Plays a sample when switched on, so that customers hear what they chose.
        if (target.checked) playNoticeChime();
      }}
    >
      Sound for pop-ups while Zemora is open
    </CheckboxField>
  );
}
