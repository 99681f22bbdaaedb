import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { UpdateButton } from '@/account/components/UpdateButton';
import { createAction, dispatchAndWait, useStore } from '@/core/store';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { ProfileInputField } from '@/kit/ProfileFields';
import { SettingCard } from '@/kit/SettingCard';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';

const shortestPassword = 8;
const isValidPassword = (password: string) =>
  password.length >= shortestPassword && /\d/.test(password) && /[A-Za-z]/.test(password);

/** The field for a new password, with the button that saves it. */
export function PasswordInput({ changePasswordSuccess }: { changePasswordSuccess: () => void }) {
  const t = useText();
  const [password, setPassword] = useState('');
  const [isVisible, setIsVisible] = useState(false);
  const [isInvalid, setIsInvalid] = useState(false);
  const [isSaving, track] = usePendingPromises();

  const isChanged = useStore((state) => state.users.resetPasswordSuccess);
  const wasChanged = useRef(isChanged);
  useEffect(() => {
    if (isChanged && !wasChanged.current) changePasswordSuccess();
    wasChanged.current = isChanged;
  }, [isChanged, changePasswordSuccess]);

  const resetPassword = () => {
    if (isValidPassword(password)) track(dispatchAndWait(createAction('users/resetPassword')({ password })));
    else setIsInvalid(true);
  };

  const rule = t('account_new_password_place_holder');
  return (
    <>
      <SettingCard hasFields>
        <ProfileInputField
          title={t('account_new_password')}
          value={password}
          valueChange={(text) => {
            setPassword(text);
            setIsInvalid(false);
          }}
          placeHolder={rule}
          hint={rule}
          inputError={isInvalid}
          errorMessage={rule}
          isHidden={!isVisible}
          onFocus={() => setIsInvalid(false)}
          button={
            <TouchableImage
              imageResource={
                isVisible
                  ? require('@assets/images/passwordVisible.png')
                  : require('@assets/images/passwordInvisible.png')
              }
              imageStyle={styles.eye}
              accessibilityLabel={t(isVisible ? 'account_hide_password' : 'account_show_password')}
              onPress={() => setIsVisible(!isVisible)}
              testID="passwordVisibility"
            />
          }
        />
      </SettingCard>
      <UpdateButton disabled={!password} isWaiting={isSaving} onPress={resetPassword} />
    </>
  );
}

const styles = StyleSheet.create({
  eye: { width: scaleSize(24), height: scaleSize(24) },
});
