import { useState } from 'react';
import { ProfileChoiceField } from '@/account/components/ProfileFields';
import { PickerSheet, WheelPicker } from '@/kit/WheelPicker';
import { useText } from '@/localisation/useText';

export const noDistrict = -1;

type Choice = { value: number; label: string };
type CommonDistrictPickerProps = {
  items: Choice[];
  /** The chosen entry, or `noDistrict`. */
  defaultValue: number;
  /** Called for the member's own choices only. */
  onValueChange: (value: number) => void;
};

export function CommonDistrictPicker({ items, defaultValue, onValueChange }: CommonDistrictPickerProps) {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  const choices = [{ value: noDistrict, label: t('account_district_placeholder') }, ...items];
  const current = Math.max(
    choices.findIndex(({ value }) => value === defaultValue),
    0,
  );
  const [turnedTo, setTurnedTo] = useState<number>();

  return (
    <>
      <ProfileChoiceField
        title={t('account_district')}
        text={choices[current].label}
        isChosen={current > 0}
        onPress={() => {
          setTurnedTo(undefined);
          setIsOpen(true);
        }}
      />
      <PickerSheet
        visible={isOpen}
        title={t('account_district')}
        onCancel={() => setIsOpen(false)}
        onDone={() => {
          setIsOpen(false);
          if (turnedTo !== undefined && turnedTo !== choices[current].value) onValueChange(turnedTo);
        }}
      >
        <WheelPicker
          // The districts may arrive while it is open.
          key={items.length}
          label={t('account_district')}
          items={choices.map(({ label }) => label)}
          selected={current}
          onChange={(index) => setTurnedTo(choices[index].value)}
        />
      </PickerSheet>
    </>
  );
}
