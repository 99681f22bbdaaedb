import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { createAction, createModelApp } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { i18n, type Translate } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const Label = memo(function Label({ t }: { t: Translate }) {
  return <BaseText>{t('campaign_confirm')}</BaseText>;
});
const Page = () => <Label t={useText()} />;

test('memoised components re-render when the language changes', async () => {
  i18n.locale = 'en';
  const settings = { namespace: 'settings', state: { language: null } };
  const app = createModelApp({ models: [settings], onError: console.error });
  const Root = app.start(Page);
  await render(<Root />);
  screen.getByText('Confirm');

  i18n.locale = 'zh-hk';
  await act(() => app.getStore().dispatch(createAction('settings/updateState')({ language: 'zh-hk' })));
  screen.getByText('確認');
});
