import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { EditHeader } from '@/community/components/EditHeader';
import { MessageItem } from '@/community/components/MessageItem';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { scaleFontSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { RefreshableList } from '@/kit/RefreshableList';
import { useText } from '@/localisation/useText';

const refresh = () => dispatch(createAction('inboxMessages/refreshMessages')());
const loadMore = () => dispatch(createAction('inboxMessages/messageLoadMore')());

/** The inbox. */
export function MessageListContainer() {
  const t = useText();
  // Undefined while loading, so that the list does not say "nothing here" too early. Guests have nothing to load.
  const messages = useStore(({ inboxMessages, users }) =>
    users.isLogin && inboxMessages.pageLink === null ? undefined : inboxMessages.messageList,
  );
  useEffect(() => {
    refresh();
    return () => dispatch(createAction('inboxMessages/changeEditMode')({ editMode: false }));
  }, []);
  return (
    <Page header={<MainNavBar headerLeft={<HeaderLeftBack />} headerRight={<EditHeader />} />} hasBottomInset={false}>
      <BaseText role="heading" style={styles.title}>
        {t('inbox_title')}
      </BaseText>
      <RefreshableList
        pageName="MessageList"
        dataSource={messages}
        keyExtractor={({ messageId }) => String(messageId)}
        renderRow={(message) => <MessageItem message={message} />}
        pullRefreshAction={refresh}
        loadMoreAction={loadMore}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: {
    margin: theme.spacing[16],
    marginBottom: theme.spacing[4],
    fontFamily: theme.fontHeavy,
    fontSize: scaleFontSize(24),
    color: theme.primaryFontColor,
  },
});
