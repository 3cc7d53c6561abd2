/*
 * Draws one button per option and reports the channel of the pressed one. The parent owns the
 * choice: the button whose channel equals value is highlighted and announced as pressed, so
 * channels must be unique.
 */
import { Button } from "../../../staff/kit/Button";

type ChannelChoiceProps<Channel extends string> = {
  value: Channel;
  options: readonly (readonly [channel: Channel, label: string])[];
  onChange: (channel: Channel) => void;
};

/** The channel through which the customer contacted Zemora. */
export const ChannelChoice = <Channel extends string>({
  value,
  options,
  onChange,
}: ChannelChoiceProps<Channel>) => (
  <div className="flex flex-wrap gap-2">
    {options.map(([channel, label]) => (
      <Button
        key={channel}
        primary={channel === value}
        aria-pressed={channel === value}
        onClick={() => onChange(channel)}
      >
        {label}
      </Button>
    ))}
  </div>
);
