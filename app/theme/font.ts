import { styles } from '@core/styles';

const { responsiveFontSize } = styles;

export const font = {
  size: {
    xxxxl: responsiveFontSize(10),
    xxxl: responsiveFontSize(8),
    xxl2: responsiveFontSize(6),
    xxl: responsiveFontSize(4),
    xl2: responsiveFontSize(3.5),
    xl: responsiveFontSize(2.85),
    l: responsiveFontSize(2.4),
    m: responsiveFontSize(2),
    s: responsiveFontSize(1.68),
    xs: responsiveFontSize(1.54),
    xxs: responsiveFontSize(1.37),
    xxxs: responsiveFontSize(1.2),
  },
  type: {
    bold: 'Montserrat-Bold',
    semiBold: 'Montserrat-SemiBold',
    medium: 'Montserrat-Medium',
    regular: 'Montserrat-Regular',
  },
} as const;
