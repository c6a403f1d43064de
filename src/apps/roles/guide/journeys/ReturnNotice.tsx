import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { journeyStyles } from './journey_pieces';

// The space in "退 还" belongs to the text.
const NOTICE =
  '会员退单可能导致无法达到已领取奖励的旅程站点，会退回到之前的站点，需要退还相应站点的奖励，请先回收需要退 还奖励再给会员退单';

/** Tells the guide to take back the customer's rewards before an order is returned. */
export const ReturnNotice = ({ children }: { children?: ReactNode }) => (
  <Card title="会员退单奖励回收" color={Theme.DEPUTY_COLOR} bodyStyle={local.body}>
    <Text style={journeyStyles.text}>{NOTICE}</Text>
    {children}
  </Card>
);

const local = StyleSheet.create({ body: { alignItems: 'center', gap: 10, padding: 12 } });
