import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { previewOf, titleOf, type InboxMessage } from '@/community/records/messages';
import { navigate } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { SUNSET, SUNSET_5 } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

/** A row of the inbox. In edit mode it can be selected, but not opened. */
export function MessageItem({ message }: { message: InboxMessage }) {
  const isEditing = useStore((state) => state.inboxMessages.editMode);
  const title = titleOf(message);
  return (
    <TouchableOpacity
      accessible={!isEditing}
      accessibilityRole={isEditing ? undefined : 'button'}
      activeOpacity={isEditing ? 1 : 0.8}
      onPress={isEditing ? undefined : () => navigate('MessageDetail', { message })}
      style={styles.row}
    >
      {isEditing && <SelectionBox message={message} label={title} />}
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          {!message.isMessageRead && <View testID="unread" style={styles.dot} />}
          <BaseText numberOfLines={1} style={styles.title}>
            {title}
          </BaseText>
        </View>
        <BaseText numberOfLines={2} style={styles.preview}>
          {previewOf(message)}
        </BaseText>
        <BaseText style={styles.date}>{message.messageDate}</BaseText>
      </View>
      {!isEditing && <Image source={require('@assets/images/arrow_next.png')} style={styles.icon} />}
      <View style={[styles.line, isEditing && styles.shortLine]} />
    </TouchableOpacity>
  );
}

function SelectionBox({ message, label }: { message: InboxMessage; label: string }) {
  const isSelected = useStore(({ inboxMessages }) =>
    inboxMessages.selectedMessageList.some(({ messageId }) => messageId === message.messageId),
  );
  const toggle = () =>
    dispatch(createAction('inboxMessages/updateSelectMessageList')({ isSelect: !isSelected, message }));
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isSelected}
      onPress={toggle}
      style={styles.box}
    >
      <Image
        source={
          isSelected
            ? require('@assets/images/progressive/check.png')
            : require('@assets/images/progressive/unCheck.png')
        }
        style={styles.icon}
      />
    </TouchableOpacity>
  );
}

const side = theme.spacing[16];
const boxWidth = side + scaleSize(24) + theme.spacing[12];

const styles = StyleSheet.create({
  row: { height: scaleSize(124), flexDirection: 'row', alignItems: 'center', paddingRight: side },
  box: { width: boxWidth, height: '100%', justifyContent: 'center', paddingLeft: side, marginRight: -side },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  texts: { flex: 1, gap: scaleSize(6), paddingLeft: side },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  dot: {
    width: scaleSize(12),
    height: scaleSize(12),
    borderWidth: scaleSize(2),
    borderColor: SUNSET_5,
    borderRadius: scaleSize(6),
    backgroundColor: SUNSET,
  },
  title: { flex: 1, ...theme.P1, color: theme.secondaryFontColor },
  preview: { ...theme.P3, color: theme.secondaryFontColor },
  date: { ...regular(12), color: theme.description },
  line: { position: 'absolute', left: side, right: side, bottom: 0, height: 1, backgroundColor: theme.greyBorder },
  shortLine: { left: boxWidth },
});
