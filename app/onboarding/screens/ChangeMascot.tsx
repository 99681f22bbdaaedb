import { useEffect, useState, type ReactNode } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation';
import { MASCOT_KEY_BEAR, MASCOT_KEY_PENGUIN } from '@/core/people';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { PRIMARY_GREEN, SECONDARY_WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { showAlert } from '@/platform/alert';

const confirmMascot = (selectedMascot: string) =>
  showAlert({
    title: t('changeTeamConfirmTitle'),
    message: t('changeTeamConfirmContent'),
    buttons: [
      { text: t('account_cancel'), style: 'cancel' },
      { text: t('account_confirm'), onPress: () => dispatch(createAction('users/updateMascot')({ selectedMascot })) },
    ],
  });

/** The member chooses the bear or the penguin, and cannot change that later. */
export function ChangeMascot() {
  const t = useText();
  const [selectedMascot, setSelectedMascot] = useState<string>();
  const isSaving = useStore((state) => 'accountType' in state.users.valuesBeforeChange);
  const isSaved = useStore((state) => state.users.updateUserInfoSuccess);
  useEffect(() => {
    if (isSaved) navigate('MainNavigator', { screen: 'TramexHomeContainer' });
  }, [isSaved]);

  const card = (key: string, name: string, picture: ReactNode) => (
    <Pressable
      role="radio"
      aria-checked={selectedMascot === key}
      onPress={() => setSelectedMascot(key)}
      style={[styles.card, selectedMascot === key && styles.chosen]}
    >
      <View style={styles.mascot}>{picture}</View>
      <BaseText style={styles.name}>{name}</BaseText>
    </Pressable>
  );
  return (
    <Page header={<MainNavBar barExtra={styles.bar} headerLeft={<HeaderLeftBack color={theme.headerText} />} />}>
      <ScrollView contentContainerStyle={styles.content}>
        <BaseText role="heading" style={styles.title}>
          {t('changeTeamTitle')}
        </BaseText>
        <BaseText style={styles.text}>{t('changeTeamContent')}</BaseText>
        <View style={styles.cards}>
          {card(
            MASCOT_KEY_BEAR,
            t('bear'),
            <Image source={require('@assets/images/welcome/mascotBear.png')} style={styles.bear} />,
          )}
          {card(
            MASCOT_KEY_PENGUIN,
            t('penguin'),
            <Image source={require('@assets/images/welcome/mascotPenguin.png')} style={styles.penguin} />,
          )}
        </View>
      </ScrollView>
      <CustomButton
        text="account_confirm"
        disabled={!selectedMascot || isSaving}
        onPress={() => selectedMascot && confirmMascot(selectedMascot)}
        extraContainer={styles.button}
        extraButtonTouchable={[styles.buttonArea, (!selectedMascot || isSaving) && styles.disabledArea]}
        extraButtonText={styles.buttonText}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.primaryHeaderBackgroundColor },
  content: { paddingVertical: theme.spacing[24], paddingHorizontal: scaleSize(15) },
  title: { ...theme.H3, lineHeight: scaleSize(24), textAlign: 'center', color: theme.primaryFontColor },
  text: { marginTop: theme.spacing[8], ...regular(14), textAlign: 'center', color: theme.description },
  cards: { flexDirection: 'row', gap: scaleSize(17), marginTop: theme.spacing[24] },
  card: {
    width: scaleSize(164),
    height: scaleSize(163),
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: theme.spacing[8],
    paddingBottom: theme.spacing[12],
    borderWidth: 2,
    borderRadius: scaleSize(12),
    borderColor: SECONDARY_WHITE,
  },
  chosen: { borderColor: PRIMARY_GREEN },
  mascot: { height: scaleSize(96), justifyContent: 'flex-end' },
  bear: { width: scaleSize(73), height: scaleSize(93) },
  penguin: { width: scaleSize(89), height: scaleSize(96) },
  name: { ...semiBold(16), color: theme.primaryFontColor },
  button: { width: 'auto', alignSelf: 'stretch', marginHorizontal: scaleSize(12), marginBottom: scaleSize(42) },
  buttonArea: { height: scaleSize(48), paddingVertical: 0, backgroundColor: theme.actionButtonColor },
  disabledArea: { backgroundColor: theme.actionButtonDisableColor },
  buttonText: { color: theme.actionButtonTextColor },
});
