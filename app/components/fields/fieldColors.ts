import { appStyles } from '@/theme';

/** The theme's colours for form fields. */
export function getFieldColors() {
  const { getErrorText, getText1, getText2, getPrimaryText } = appStyles.theme;
  return {
    outlineColor: getPrimaryText(),
    borderColor: getText2(),
    textColor: getText1(),
    placeholderTextColor: getText2(),
    errorColor: getErrorText(),
    fontFamily: appStyles.font.type.regular,
  };
}
