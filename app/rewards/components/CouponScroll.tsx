import { useEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { theme } from '@/kit/look/theme';

/** On a small phone, the coupon's code would be below the visible part of the page, so this scrolls to it. */
export function CouponScroll({ ticket, children }: { ticket: ReactNode; children: ReactNode }) {
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const [pageHeight, setPageHeight] = useState(0);
  const [ticketHeight, setTicketHeight] = useState(0);
  useEffect(() => {
    if (pageHeight && ticketHeight > pageHeight) scroll.current?.scrollTo({ y: ticketHeight - pageHeight });
  }, [pageHeight, ticketHeight]);
  return (
    <ScrollView
      ref={scroll}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}
    >
      <View onLayout={({ nativeEvent }) => setTicketHeight(nativeEvent.layout.height)} style={styles.ticket}>
        {ticket}
      </View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ ticket: { paddingBottom: theme.spacing[12] } });
