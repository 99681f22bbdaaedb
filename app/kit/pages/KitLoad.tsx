import { useState, type ComponentType } from 'react';
// eslint-disable-next-line no-restricted-imports -- the benchmark compares BaseText with it
import { StyleSheet, Text, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { RefreshableList } from '@/kit/RefreshableList';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { BUCKET_URL } from '@/core/configuration';

/** For `npm run bench`: shows components in large numbers, as for a member with a long history. */
export function KitLoad() {
  const [shown, show] = useState<keyof typeof parts>();
  const Part = shown && parts[shown];
  return (
    <View style={styles.page}>
      <View style={styles.buttons}>
        {(Object.keys(parts) as (keyof typeof parts)[]).map((name) => (
          <ThemedButton
            key={name}
            buttonSize="small"
            textHandled
            text={name}
            onPress={() => show(name === shown ? undefined : name)}
          />
        ))}
      </View>
      {Part && <Part />}
    </View>
  );
}

/** Alternates between Latin and Chinese. */
const runs = ['Save 25 cups ', '慳返', '25', '個杯，賺', ' 1', ',', '250 ', '分'];
const thousand = Array.from({ length: 1000 }, (_, index) => index);

const MixedTexts = () => thousand.map((key) => <BaseText key={key}>{runs.join('')}</BaseText>);

const PlainTexts = () =>
  thousand.map((key) => (
    <Text key={key}>{runs.map((run, index) => (index % 2 ? run : <Text key={index}>{run}</Text>))}</Text>
  ));

type Coupon = { id: number; name: string; points: number };
const coupons: Coupon[] = thousand.slice(0, 500).map((id) => ({ id, name: `Coffee 咖啡 ${id}`, points: 100 }));

function Rows() {
  const [rows, setRows] = useState(coupons);
  const changeFirst = () => setRows(([first, ...rest]) => [{ ...first, points: first.points + 1 }, ...rest]);
  return (
    <>
      <ThemedButton buttonSize="small" textHandled text="Change the first row" onPress={changeFirst} />
      <RefreshableList pageName="load" dataSource={rows} renderRow={(coupon) => <CouponRow coupon={coupon} />} />
    </>
  );
}

const CouponRow = ({ coupon }: { coupon: Coupon }) => (
  <View testID="row" style={styles.row}>
    <CustomFastImage source={{ uri: `${BUCKET_URL}/campaign-cup.png` }} imageStyle={styles.picture} />
    <View>
      <BaseText style={theme.H5}>{coupon.name}</BaseText>
      <BaseText style={theme.P3}>{`${coupon.points} 分 VI vovavu`}</BaseText>
    </View>
  </View>
);

const parts = { 'Mixed texts': MixedTexts, 'Plain texts': PlainTexts, Rows } satisfies Record<string, ComponentType>;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.pageBackgroundColor },
  buttons: { flexDirection: 'row', gap: theme.spacing[8], padding: theme.spacing[16] },
  row: { flexDirection: 'row', gap: theme.spacing[16], padding: theme.spacing[16] },
  picture: { width: scaleSize(80), height: scaleSize(60) },
});
