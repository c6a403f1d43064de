import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** Styles for the cards that show a payment and its receipts, and for the headings between the cards. */
export const receiptCardStyles = StyleSheet.create({
  card: {
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  heading: {
    marginTop: Theme.PADDING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
});
