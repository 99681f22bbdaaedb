import { useState } from 'react';
import { PickerSheet, WheelPicker } from '@/kit/WheelPicker';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type DatePickModalProps = {
  showModal: boolean;
  /** Receives the first day of the chosen month, or nothing if the member cancels. */
  dismiss: (date?: Date) => void;
};

const offeredYears = 100;
const getYears = () => {
  const now = new Date().getFullYear();
  return Array.from({ length: offeredYears }, (_, index) => now - offeredYears + index);
};
const monthKeys = Array.from({ length: 12 }, (_, index) => `month_${index + 1}` as TextKey);
/** The indices of January and of last year in the two pickers. */
const firstChoice = { month: 0, year: offeredYears - 1 };

export function DatePickModal({ showModal, dismiss }: DatePickModalProps) {
  const t = useText();
  const [years] = useState(getYears);
  const [chosen, setChosen] = useState(firstChoice);
  const title = t('account_birth_month_year');
  return (
    <PickerSheet
      visible={showModal}
      title={title}
      onCancel={() => {
        setChosen(firstChoice);
        dismiss();
      }}
      onDone={() => dismiss(new Date(years[chosen.year], chosen.month, 1))}
    >
      <WheelPicker
        label={title}
        items={monthKeys.map((key) => t(key))}
        selected={chosen.month}
        onChange={(month) => setChosen((before) => ({ ...before, month }))}
      />
      <WheelPicker
        label={title}
        items={years.map(String)}
        selected={chosen.year}
        onChange={(year) => setChosen((before) => ({ ...before, year }))}
      />
    </PickerSheet>
  );
}
