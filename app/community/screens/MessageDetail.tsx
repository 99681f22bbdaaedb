import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { separateButtonLink, titleOf, type InboxMessage } from '@/community/records/messages';
import { handleOpenLink } from '@/core/links';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { MissingPage } from '@/kit/BlankPages';
import { ClickableText, CustomButton } from '@/kit/Buttons';
import { LoadingCover } from '@/kit/LoadingPage';
import { getBottomInset } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

/** Shows the message that the member has tapped, or the one that a link has requested. */
export function MessageDetail({ route: { params } }: ScreenProps<'MessageDetail'>) {
  const { request } = params;
  const message = useStore(({ inboxMessages }) => params.message ?? inboxMessages.linkedMessage);
  const status = useStore(({ inboxMessages }) => inboxMessages.linkedMessageStatus);
  const retry = () => request && dispatch(createAction('inboxMessages/getMessageDetail')(request));
  useOnReconnect(!message && status === 'failed', retry);
  if (message) return <Message message={message} />;
  return (
    <Page>
      {status === 'loading' ? <LoadingCover /> : <MissingPage isGone={status === 'notFound'} onPress={retry} />}
    </Page>
  );
}

/** The message's text, with buttons for its links. */
function Message({ message }: { message: InboxMessage }) {
  const { messageId, messageContent, messageDate, messageLink } = message;
  const t = useText();
  const paddingBottom = theme.spacing[16] + getBottomInset(useSafeAreaInsets());
  const { buttonLink, body } = separateButtonLink(messageContent);
  const title = titleOf(message);

  const markRead = useEffectEvent(() => dispatch(createAction('inboxMessages/markMessageRead')({ message })));
  useEffect(() => markRead(), [messageId]);

  const mainLink = buttonLink ?? (messageLink ? { link: messageLink, text: 'inbox.see_more' as const } : undefined);
  return (
    <Page hasBottomInset={false}>
      <ScrollView contentContainerStyle={styles.content}>
        {!!title && (
          <BaseText role="heading" style={styles.title}>
            {title}
          </BaseText>
        )}
        {!!messageDate && <BaseText style={styles.date}>{messageDate}</BaseText>}
        <CustomMarkDown>{body}</CustomMarkDown>
      </ScrollView>
      {mainLink && (
        <View style={[styles.footer, { paddingBottom }]}>
          {buttonLink && messageLink && (
            <ClickableText
              clickable
              text={t('inbox.see_more')}
              onPress={() => handleOpenLink(messageLink)}
              backgroundStyle={styles.seeMore}
              textStyle={styles.seeMoreText}
            />
          )}
          <CustomButton text={mainLink.text} onPress={() => handleOpenLink(mainLink.link)} />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: theme.spacing[12], padding: theme.spacing[16], paddingBottom: theme.spacing[32] },
  title: { ...theme.H3, color: theme.primaryFontColor },
  date: { ...regular(12), color: theme.description },
  footer: { paddingTop: theme.spacing[12], backgroundColor: theme.pageBackgroundColor },
  seeMore: { width: '30%', alignSelf: 'center', alignItems: 'center', paddingVertical: theme.spacing[12] },
  seeMoreText: { ...theme.P1, color: theme.buttonWithoutBorderColor },
});
