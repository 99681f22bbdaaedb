import { useState, type ComponentType } from 'react';
import { ProfileChoiceField, type ProfileChoiceFieldProps } from '@/kit/ProfileFields';
import { PickerSheet, WheelPicker } from '@/kit/WheelPicker';

export const noDistrict = -1;

type Choice = { value: number; label: string };
type CommonDistrictPickerProps = {
  title: string;
  placeholder: string;
  /** The field that opens the picker. */
  Field?: ComponentType<ProfileChoiceFieldProps>;
  items: Choice[];
  /** The chosen district, or `noDistrict`. */
  defaultValue: number;
  /** Called only if the member has chosen another district. */
  onValueChange: (value: number) => void;
};

export function CommonDistrictPicker(props: CommonDistrictPickerProps) {
  const { title, placeholder, Field = ProfileChoiceField, items, defaultValue, onValueChange } = props;
  const [isOpen, setIsOpen] = useState(false);
  const choices = [{ value: noDistrict, label: placeholder }, ...items];
  const current = Math.max(
    choices.findIndex(({ value }) => value === defaultValue),
    0,
  );
  const [pickedValue, setPickedValue] = useState<number>();

  return (
    <>
      <Field
        title={title}
        text={choices[current].label}
        isChosen={current > 0}
        onPress={() => {
          setPickedValue(undefined);
          setIsOpen(true);
        }}
      />
      <PickerSheet
        visible={isOpen}
        title={title}
        onCancel={() => setIsOpen(false)}
        onDone={() => {
          setIsOpen(false);
          if (pickedValue !== undefined && pickedValue !== choices[current].value) onValueChange(pickedValue);
        }}
      >
        <WheelPicker
          // Mounts the wheel again if the districts arrive while it is open.
          key={items.length}
          label={title}
          items={choices.map(({ label }) => label)}
          selected={current}
          onChange={(index) => setPickedValue(choices[index].value)}
        />
      </PickerSheet>
    </>
  );
}
