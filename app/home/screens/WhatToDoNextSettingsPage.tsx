import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { goBack, useFocusCheck } from '@/core/navigation';
import { createAction, dispatchAndWait, readState } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { SortList } from '@/home/components/SortList';
import { textNameOf } from '@/home/flows/shortcuts';
import type { WhatToDoNextItem } from '@/home/models/whatToDoNext';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const showToast = (icon: number, text: 'error_pin' | 'success') =>
  showCustomToast(icon, t(`home.whatToDoNextSettings.${text}`), undefined, styles.toastIcon);
const showPinErrorToast = () => showToast(require('@assets/images/home/whatToDoNext/pin.png'), 'error_pin');

/** Lets a member sort the home tab's shortcuts. The pinned ones always stay first. */
export function WhatToDoNextSettingsPage() {
  const t = useText();
  const [rows, setRows] = useState(() => readState().whatToDoNext.whatToDoNext);
  const [listHeight, setListHeight] = useState(0);
  const [isSaving, track] = usePendingPromises();
  const isOnTop = useFocusCheck();
  const rowHeight = Math.max(listHeight / rows.length, minRowHeight);

  const move = (from: number, to: number) => {
    if (to < rows.filter(({ is_pinned }) => is_pinned).length) {
      showPinErrorToast();
      return;
    }
    const others = rows.filter((row) => row !== rows[from]);
    setRows([...others.slice(0, to), rows[from], ...others.slice(to)]);
  };
  const save = () => {
    const afterAction = () => {
      showToast(require('@assets/images/home/whatToDoNext/outlinedCompleted.png'), 'success');
      if (isOnTop()) goBack();
    };
    const ids = rows.map(({ id }) => id);
    track(dispatchAndWait(createAction('whatToDoNext/customWhatToDoNext')({ ids, afterAction })));
  };

  return (
    <Page title={t('home.whatToDoNextSettings.title')} style={styles.page}>
      <View style={[styles.card, styles.instruction]}>
        <BaseText style={styles.title}>{t('home.whatToDoNextSettings.instructionTitle')}</BaseText>
        <BaseText style={styles.text}>{t('home.whatToDoNextSettings.instructionContent')}</BaseText>
      </View>
      <ScrollView
        onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}
        style={[styles.card, styles.list]}
      >
        <SortList
          rows={rows}
          rowHeight={rowHeight}
          keyOf={({ key }) => key}
          canMove={({ is_pinned }) => !is_pinned}
          onDrop={move}
          renderRow={(row, index, isDragged) => (
            <Row
              shortcut={row}
              style={[
                { height: rowHeight },
                index < rows.length - 1 && !isDragged && styles.line,
                isDragged && styles.dragged,
              ]}
            />
          )}
        />
      </ScrollView>
      <ThemedButton
        isFullWidth
        text="home.whatToDoNextSettings.update"
        isWaiting={isSaving}
        onPress={save}
        extraContainer={styles.button}
      />
    </Page>
  );
}

function Row({ shortcut: { key, is_pinned }, style }: { shortcut: WhatToDoNextItem; style: object }) {
  const t = useText();
  return (
    <Pressable onLongPress={is_pinned ? showPinErrorToast : undefined} style={[styles.row, style]}>
      <BaseText numberOfLines={1} style={styles.label}>
        {t(`home.whatToDoNextSettings.${textNameOf(key)}`)}
      </BaseText>
      <Image
        source={
          is_pinned
            ? require('@assets/images/home/whatToDoNext/pin.png')
            : require('@assets/images/home/whatToDoNext/handle.png')
        }
        style={styles.icon}
      />
    </Pressable>
  );
}

const minRowHeight = scaleSize(36);

const styles = StyleSheet.create({
  page: { backgroundColor: theme.secondaryBackgroundColor },
  card: {
    marginHorizontal: theme.spacing[16],
    marginBottom: theme.spacing[12],
    borderRadius: theme.spacing[12],
    backgroundColor: theme.primaryBackgroundColor,
  },
  instruction: { gap: theme.spacing[8], padding: theme.spacing[16] },
  title: { ...theme.H4, color: theme.primaryFontColor },
  text: { ...theme.P3, color: theme.secondaryFontColor },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    marginHorizontal: theme.spacing[16],
    borderColor: theme.greyBorder,
    backgroundColor: theme.primaryBackgroundColor,
  },
  line: { borderBottomWidth: 1 },
  dragged: { backgroundColor: theme.secondaryBackgroundColor },
  label: { ...theme.P2, flex: 1, color: theme.secondaryFontColor },
  icon: { width: scaleSize(20), height: scaleSize(20) },
  button: { marginHorizontal: theme.spacing[16], marginBottom: theme.spacing[8] },
  toastIcon: { width: scaleSize(24), height: scaleSize(24), marginLeft: scaleSize(4) },
});
