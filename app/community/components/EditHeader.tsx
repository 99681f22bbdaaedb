import { StyleSheet, View } from 'react-native';
import { createAction, dispatch, dispatchAndWait, useStore } from '@/core/store';
import { ClickableText } from '@/kit/Buttons';
import { theme } from '@/kit/look/theme';
import { usePendingPromises } from '@/kit/usePendingPromises';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { showAlert } from '@/platform/alert';

const setEditMode = (editMode: boolean) => dispatch(createAction('inboxMessages/changeEditMode')({ editMode }));

/** The buttons of the inbox that select and delete messages. */
export function EditHeader() {
  const t = useText();
  const isEditing = useStore((state) => state.inboxMessages.editMode);
  const hasMessages = useStore((state) => state.inboxMessages.messageList.length > 0);
  const hasSelected = useStore((state) => state.inboxMessages.selectedMessageList.length > 0);
  const [isDeleting, track] = usePendingPromises();

  const askToDelete = () =>
    showAlert({
      message: t('message_delete_confirm'),
      buttons: [
        {
          text: t('message_delete'),
          onPress: () => track(dispatchAndWait(createAction('inboxMessages/removeSelectedMessages')())),
        },
        { text: t('message_close') },
      ],
    });

  const button = (text: TextKey, isEnabled: boolean, onPress: () => void, isWaiting = false) => (
    <ClickableText
      text={t(text)}
      clickable={isEnabled}
      isWaiting={isWaiting}
      onPress={onPress}
      backgroundStyle={styles.button}
      textStyle={[styles.text, !isEnabled && styles.disabled]}
    />
  );
  if (!isEditing) return <View style={styles.row}>{button('message_edit', hasMessages, () => setEditMode(true))}</View>;
  return (
    <View style={styles.row}>
      {button('message_delete', hasSelected, askToDelete, isDeleting)}
      {button('message_cancel', true, () => setEditMode(false))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginLeft: 'auto', marginRight: theme.spacing[8] },
  button: { paddingVertical: theme.spacing[12], paddingHorizontal: theme.spacing[8] },
  text: { ...theme.P1, color: theme.secondaryHeaderText },
  disabled: { opacity: 0.4 },
});
