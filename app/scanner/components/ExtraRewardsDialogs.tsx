import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import type { ScanType } from '@/core/features';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CheckboxInput } from '@/kit/CheckboxInput';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';
import { ChoiceTile } from '@/scanner/components/ChoiceTile';
import { selectExtraRewardsType } from '@/scanner/flows/modes';
import { endExtraRewards } from '@/scanner/flows/steps';
import { selectArea } from '@/scanner/records/choices';

const update = createAction('extraRewardsCampaign/updateState');

/** The questions before a record for extra rewards: is the member in the building, and how do they want to record? */
export function ExtraRewardsDialogs() {
  const status = useStore((state) => state.extraRewardsCampaign.status);
  const building_name = useStore((state) => state.extraRewardsCampaign.bonusCampaign?.locationName);
  if (status === 'confirmLocation') return <LocationConfirmation building_name={building_name} />;
  if (status === 'selectRecycling') return <RecyclingSelection building_name={building_name} />;
  return null;
}

type Building = { building_name?: string };

function LocationConfirmation({ building_name }: Building) {
  const t = useText();
  const [isTicked, setIsTicked] = useState(false);
  useEffect(() => logScreen('tessak/location_prompt'), []);
  const confirm = () => dispatch(update({ status: 'selectRecycling', hasAgreedSkipExtraPointsReminder: isTicked }));
  return (
    <Dialog
      picture={require('@assets/images/locationConfirmation.png')}
      pictureStyle={styles.picture}
      isPictureRaised
      title={t('extra_rewards_location_confirming_dialog_title', { building_name })}
      text={t('extra_rewards_location_confirming_dialog_content')}
      button={{ text: t('extra_rewards_location_confirming_dialog_button_yes'), onPress: confirm }}
      secondButton={{ text: t('extra_rewards_location_confirming_dialog_button_no'), onPress: endExtraRewards }}
    >
      <View style={styles.tick}>
        <CheckboxInput
          text={t('extra_rewards_location_confirming_dialog_checkbox')}
          isChecked={isTicked}
          onPress={() => setIsTicked(!isTicked)}
        />
      </View>
    </Dialog>
  );
}

const pictures: Partial<Record<ScanType, number>> = {
  RECYCLING: require('@assets/images/scanner/takePhotoExtra.png'),
  BARCODE: require('@assets/images/scanner/scanBarcodeExtra.png'),
};

function RecyclingSelection({ building_name }: Building) {
  const t = useText();
  useEffect(() => logScreen('tessak/earn_lfp_method'), []);
  const select = (type: ScanType) => {
    dispatch(update({ status: type === 'RECYCLING' ? 'photoTaking' : 'barcode' }));
    selectExtraRewardsType(type);
  };
  return (
    <Sheet title={t('extra_rewards_recycling_selection_popup_title')} onClose={endExtraRewards}>
      <BaseText style={styles.text}>{t('extra_rewards_recycling_selection_popup_content', { building_name })}</BaseText>
      <View style={styles.tiles}>
        {selectArea.recycling.content.map((choice) => (
          <ChoiceTile
            key={choice.type}
            choice={choice}
            image={pictures[choice.type]}
            onPress={() => select(choice.type)}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: scaleSize(220), height: scaleSize(150) },
  tick: { marginTop: theme.spacing[16] },
  text: { ...theme.P3, color: theme.secondaryFontColor },
  tiles: { flexDirection: 'row', gap: theme.spacing[12], marginTop: theme.spacing[16] },
});
