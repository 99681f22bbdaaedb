import { useEffect, useState } from 'react';
import { Image, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { goBack, navReplace, useFocusCheck, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, readState, useStore } from '@/core/store';
import { AnimatedCarousel } from '@/kit/AnimatedCarousel';
import { CustomButton } from '@/kit/Buttons';
import { deviceHeight, deviceWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { PageDots } from '@/kit/PageDots';
import { BasePopup } from '@/kit/Popup';
import { Sheet } from '@/kit/Sheet';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';
import { partOne, partTwo } from '@/onboarding/components/steps';
import type { Answers } from '@/onboarding/records/profile';
import { isIos } from '@/platform/phone';
import { keyboardDismissMode } from '@/platform/touch';

const save = createAction('progressive/updateProgressiveData');

/** The questionnaire, with one question on each page. Each answer is saved when the member goes on. */
export function Profilling({ route }: ScreenProps<'Profilling'>) {
  const { fromRegister = false, isPartTwo = false } = route.params ?? {};
  const steps = isPartTwo ? partTwo : partOne;
  const t = useText();
  const isOnTop = useFocusCheck();
  const [answers, setAnswers] = useState<Answers>(() => readState().progressive);
  const [isLeaving, setIsLeaving] = useState(false);
  const [isSubmitting, track] = usePendingPromises();
  /** `page` is where the carousel moves to, `step` where it last came to rest, and `start` where it was mounted. */
  const [{ start, page, step }, setPlace] = useState({ start: 0, page: 0, step: 0 });

  // `shouldScrollToIndex` is a page of the first part until that is complete, and then one of the second part.
  const resumeAt = useStore(({ progressive: { partOneComplete, shouldScrollToIndex } }) =>
    partOneComplete === !isPartTwo ? null : shouldScrollToIndex,
  );
  const [resumedAt, setResumedAt] = useState<number | null>(null);
  if (resumeAt !== resumedAt) {
    setResumedAt(resumeAt);
    if (resumeAt && resumeAt < steps.length && resumeAt > step) {
      setPlace({ start: resumeAt, page: resumeAt, step: resumeAt });
    }
  }

  useEffect(() => logScreen(`progressive_profiling/part_${isPartTwo ? 2 : 1}.${step + 1}`), [isPartTwo, step]);

  const { isAnswered, toSave } = steps[step];
  const canGoOn = isAnswered(answers);
  const isLast = step === steps.length - 1;
  useEffect(() => {
    if (isPartTwo) return;
    // The last page needs the districts. It requests them again if they have not loaded yet.
    if (!isLast || !readState().stores.districts.length) dispatch(createAction('stores/getStoreRegions')());
  }, [isPartTwo, isLast]);

  const handlePageChange = (index: number) => {
    if (index > step) dispatch(save(toSave(answers)));
    setPlace({ start, page: index, step: index });
  };
  /** Also sends earlier answers that could not be saved. The page stays open until the server has them all. */
  const submit = () => {
    const saved = readState().progressive;
    const unsaved = steps
      // Only pages with an answer, so that an empty one overwrites nothing on the server.
      .filter((question) => question.isAnswered(answers))
      .filter((question) => JSON.stringify(question.toSave(answers)) !== JSON.stringify(question.toSave(saved)))
      .map((question) => question.toSave(answers));
    const successAction = () => {
      if (isOnTop()) navReplace('ProfillingSuccessPopup', isPartTwo ? undefined : { fromRegister });
    };
    track(dispatchAndWait(save({ ...Object.assign({}, ...unsaved), ...toSave(answers), successAction })));
  };
  const askToLeave = () => {
    logScreen('progressive_profiling/leave_prompt');
    setIsLeaving(true);
  };
  const leave = () => {
    logContentItem('user_click', 'progressive_profiling_leave_now_button');
    setIsLeaving(false);
    if (fromRegister) navReplace('SignUpCongrats');
    else goBack();
  };

  return (
    <>
      <Sheet
        title={t("progressive.We'd like to understand more")}
        onClose={askToLeave}
        onPressOutside={askToLeave}
        bottomSpace={scaleSize(10)}
        style={styles.sheet}
      >
        <Image source={require('@assets/images/progressive/bear.png')} style={styles.bear} />
        <Image source={require('@assets/images/progressive/paw.png')} style={styles.paw} />
        {/* Not `Carousel`: it mounts its pages again as soon as they can move, and an open picker would close. */}
        <AnimatedCarousel
          // When the questionnaire resumes, a new carousel starts on the right page without an animation.
          key={start}
          data={steps}
          width={deviceWidth}
          page={page}
          onSettle={handlePageChange}
          canSwipe={canGoOn}
          canOverscroll={false}
          style={styles.pages}
          renderPage={({ Page }) => (
            <KeyboardAvoidingView
              behavior={isIos ? 'position' : undefined}
              keyboardVerticalOffset={pagesTop}
              style={styles.page}
              contentContainerStyle={styles.page}
            >
              <ScrollView
                bounces={false}
                overScrollMode="never"
                showsVerticalScrollIndicator={false}
                keyboardDismissMode={keyboardDismissMode}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={styles.content}
              >
                <Page progressive={answers} setProgressive={setAnswers} />
              </ScrollView>
            </KeyboardAvoidingView>
          )}
        />
        <View style={styles.footer}>
          <PageDots count={steps.length} page={step} />
          <CustomButton
            text={isLast ? 'progressive.Submit' : 'progressive.Next'}
            disabled={!canGoOn}
            isWaiting={isSubmitting}
            onPress={isLast ? submit : () => setPlace({ start, page: step + 1, step })}
          />
        </View>
      </Sheet>
      <BasePopup
        visible={isLeaving}
        image={require('@assets/images/leave_form.png')}
        title="progressive.Leave now?"
        content="progressive.leave_now_content"
        firstButtonText="progressive.Yes, leave now"
        firstButtonOnPress={leave}
        secondButtonText="progressive.No, I want to continue"
        secondButtonOnPress={() => setIsLeaving(false)}
        onRequestClose={() => setIsLeaving(false)}
      />
    </>
  );
}

const sheetHeight = scaleSize(595);
/** The top of the pages on the screen, which is below the title of the sheet. */
const pagesTop = deviceHeight - sheetHeight + scaleSize(58);
/** Leaves room for two tiles side by side. */
const margin = (deviceWidth - scaleSize(318)) / 2;

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, height: sheetHeight, paddingHorizontal: margin },
  bear: {
    position: 'absolute',
    top: scaleSize(-67),
    right: scaleSize(36),
    width: scaleSize(92),
    height: scaleSize(68),
  },
  paw: { position: 'absolute', top: scaleSize(-9), right: scaleSize(112), width: scaleSize(26), height: scaleSize(20) },
  pages: { flex: 1, marginHorizontal: -margin },
  page: { flex: 1 },
  content: { paddingHorizontal: margin, paddingBottom: theme.spacing[16] },
  footer: { gap: theme.spacing[16], paddingTop: theme.spacing[8] },
});
