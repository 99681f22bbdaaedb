import { render, screen } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import { FilterSections } from '@/discovery/components/FilterSections';

const selection = { subCategory: [], brand: [], district: [], searchForReverse: false };

test.each([
  ['hides the sections below a category that has not loaded yet', [], false],
  ['shows the sections below a category that the server does not have', [{ id: 1 }], true],
])('while the catalogue loads, the filter %s', async (_, storeCategories, isShown) => {
  fakeServer(() => new Promise(() => undefined));
  const { app } = startTestApp({
    stores: { storeCategories, storeBrands: [{ id: 2, name: 'Tramex' }], districts: [{ id: 3, name: 'Sha Tin' }] },
  } as never);
  const Root = app.start(() => (
    <FilterSections filterType="Green shopping" selection={selection} onPress={jest.fn()} />
  ));
  await render(<Root />);
  expect(!!screen.queryByText('Tramex')).toBe(isShown);
  expect(!!screen.queryByText('Sha Tin')).toBe(isShown);
});
