import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { startTestApp } from '../../tools/testApp';
import { DropDownPicker, getDropDownHeight } from '@/kit/DropDownPicker';
import { scaleSize } from '@/kit/look/sizes';

const items = ['Apparel', 'Apple', 'apricot', 'Grape', 'A.B Foods', 'axb', 'abab'].map((label, value) => ({
  label,
  value,
  disabled: label === 'Apparel',
}));

const renderPicker = async () => {
  const setValue = jest.fn();
  const setOpen = jest.fn();
  const Root = startTestApp().app.start(() => (
    // 0 is the value of a heading, which does not count as chosen.
    <DropDownPicker open setOpen={setOpen} items={items} value={0} setValue={setValue} filterable />
  ));
  await render(<Root />);
  return {
    setValue,
    setOpen,
    type: (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/Search/), text),
  };
};

test.each([
  ['ap', ['Apple', 'apricot']],
  ['a.b', ['A.B Foods']],
  ['(', []],
  ['', ['Apple', 'apricot', 'Grape', 'A.B Foods', 'axb', 'abab']],
])('the filter "%s" shows %j', async (filterName, labels) => {
  const { type } = await renderPicker();
  await type(filterName);
  const shown = items.filter(({ label }) => screen.queryByText(label) && label !== 'Apparel');
  expect(shown.map(({ label }) => label)).toEqual(labels);
  expect(!!screen.queryByText('Apparel')).toBe(filterName === '');
  expect(!!screen.queryByText(/No results/)).toBe(labels.length === 0);
});

test('a filtered row shows the typed letters in bold and can be chosen', async () => {
  const { type, setValue, setOpen } = await renderPicker();
  await type('AB');
  const fonts = screen.getAllByText('ab').map(({ props }) => StyleSheet.flatten(props.style).fontFamily);
  expect(fonts).toEqual(['ReadexPro-SemiBold', 'ReadexPro-SemiBold']);
  await fireEvent.press(screen.getByText('abab'));
  expect([setValue.mock.calls, setOpen.mock.calls]).toEqual([[[6]], [[false]]]);
});

test('the list is as high as its rows, up to a limit', () => {
  expect(getDropDownHeight(items.slice(1, 4))).toBe(scaleSize(180));
  expect(getDropDownHeight(items.slice(0, 2), true)).toBe(scaleSize(60 + 40 + 84));
  expect(getDropDownHeight(items, true)).toBe(scaleSize(300));
});
