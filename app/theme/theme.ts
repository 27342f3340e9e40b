import { browser } from '@core/services/browser';
import { log } from '@core/services/logger';
import { darken, legible, lighten, readableOn } from '@core/styles/colour';
import { color } from './palette';
import { getVariable, setVariables } from './themedStyles';

/** The names by which themed style sheets refer to the theme's values. */
const names = {
  theme: '$theme',
  primaryDark25: '$primaryDark25Color',
  primary: '$primaryColor',
  /** The primary colour for texts and icons. Light colours are darkened to be readable on white. */
  primaryText: '$primaryTextColor',
  /** For texts on the primary colour. */
  onPrimary: '$onPrimaryColor',
  primaryLight75: '$primaryLight75Color',
  primaryLight50: '$primaryLight50Color',
  primaryLight15: '$primaryLight15Color',
  primaryLight5: '$primaryLight5Color',
  accentDark25: '$accentDark25Color',
  accent: '$accentColor',
  accentLight75: '$accentLight75Color',
  accentLight50: '$accentLight50Color',
  accentLight15: '$accentLight15Color',
  heatDark25: '$heatDark25Color',
  heat: '$heatColor',
  heatLight75: '$heatLight75Color',
  cool: '$coolColor',
  coolLight15: '$coolLight15Color',
  coolLight75: '$coolLight75Color',
  text1: '$text1Color',
  text2: '$text2Color',
  line1: '$line1Color',
  line4: '$line4Color',
  repair: '$repairColor',
  dirty: '$dirtyColor',
  line2: '$line2Color',
  line3: '$line3Color',
  background: '$backgroundColor',
  nav: '$navColor',
  topTabText: '$topTabText',
  topTabIndicator: '$topTapIndicator',
  warning: '$warningColor',
  error: '$errorColor',
  /** Dark enough for small text, and for white text on it. */
  errorText: '$errorTextColor',
  success: '$successColor',
  gray58: '$gray58',
  red500: '$red500',
} as const;

type ThemeKey = keyof typeof names;
type Required = 'theme' | 'primary' | 'accent' | 'heat' | 'cool';
type Base = Record<Required, string> & Partial<Record<ThemeKey, string>>;

function generateTheme(base: Base): Partial<Record<ThemeKey, string>> {
  const { primary, accent, heat, cool } = base;
  return {
    primaryText: legible(primary),
    onPrimary: readableOn(primary, base.text1),
    primaryDark25: legible(darken(primary, 10)),
    primaryLight75: lighten(primary, 4),
    primaryLight50: lighten(primary, 8),
    primaryLight15: lighten(primary, 50),
    primaryLight5: lighten(primary, 56),
    accentDark25: legible(darken(accent, 10)),
    accentLight75: lighten(accent, 4),
    accentLight50: lighten(accent, 8),
    accentLight15: lighten(accent, 50),
    heatLight75: lighten(heat, 4),
    heatDark25: darken(heat, 10),
    coolLight15: lighten(cool, 50),
    coolLight75: lighten(cool, 4),
    errorText: darken(base.error ?? color.error, 12),
    line4: color.line4,
    warning: color.warning,
    error: color.error,
    success: color.success,
    gray58: color.gray58,
    red500: color.red500,
    ...base,
  };
}

function apply(base: Base): void {
  const values = generateTheme(base);
  const keys = Object.keys(names) as ThemeKey[];
  setVariables(Object.fromEntries(keys.map((key) => [names[key], values[key]])));
  browser.configure({ iosControls: base.primary, bar: 'white' });
}

export function applyDefaultTheme(): void {
  log('applying default theme');
  apply({
    theme: '',
    primary: color.primary,
    accent: color.accent,
    heat: color.accent,
    cool: color.primary,
    nav: '#ffffff',
    topTabText: color.text2,
    topTabIndicator: color.warning,
    text1: color.text1,
    text2: color.text2,
    line1: color.line1,
    line2: color.line2,
    line3: color.line3,
    line4: color.line4,
    repair: color.repair,
    dirty: color.dirty,
    background: color.background,
    primaryDark25: color.primaryDark25,
    primaryLight75: color.primaryLight75,
    primaryLight50: color.primaryLight50,
    primaryLight15: color.primaryLight15,
    primaryLight5: color.primaryLight5,
    accentDark25: color.accentDark25,
    accentLight75: color.accentLight75,
    accentLight50: color.accentLight50,
    accentLight15: color.accentLight15,
    warning: color.warning,
    red500: color.red500,
  });
}

export type WhiteLabelColors = {
  primary: string;
  accent: string;
  heat: string;
  cool: string;
  error?: string;
};

export function applyWhiteLabelTheme({ primary, accent, heat, cool, error }: WhiteLabelColors): void {
  log('applying white label theme');
  apply({
    theme: primary,
    primary,
    accent,
    heat,
    cool,
    text1: '#000000',
    text2: '#707070',
    line1: '#cccccc',
    repair: '#F697AC',
    dirty: 'rgba(253, 182, 39, 0.5)',
    line2: '#eeeeee',
    line4: color.line4,
    background: '#f5f5f5',
    nav: '#ffffff',
    topTabText: '#707070',
    topTabIndicator: primary,
    warning: darken(accent, 10),
    error: error || color.error,
    success: darken(primary, 10),
  });
}

const value = (key: ThemeKey) => () => getVariable(names[key]) ?? '';

export const theme = {
  ...names,
  /** Whether the app has its default look instead of a property's own. */
  isDefault: () => !getVariable(names.theme),
  getTheme: value('theme'),
  getPrimaryDark25: value('primaryDark25'),
  getPrimary: value('primary'),
  getPrimaryText: value('primaryText'),
  getOnPrimary: value('onPrimary'),
  getPrimaryLight75: value('primaryLight75'),
  getPrimaryLight50: value('primaryLight50'),
  getPrimaryLight15: value('primaryLight15'),
  getPrimaryLight5: value('primaryLight5'),
  getAccentDark25: value('accentDark25'),
  getAccent: value('accent'),
  getAccentLight75: value('accentLight75'),
  getAccentLight50: value('accentLight50'),
  getAccentLight15: value('accentLight15'),
  getHeat: value('heat'),
  getHeatLight75: value('heatLight75'),
  getHeatDark25: value('heatDark25'),
  getCool: value('cool'),
  getCoolLight15: value('coolLight15'),
  getCoolLight75: value('coolLight75'),
  getText1: value('text1'),
  getText2: value('text2'),
  getLine1: value('line1'),
  getRepair: value('repair'),
  getDirty: value('dirty'),
  getLine2: value('line2'),
  getLine3: value('line3'),
  getLine4: value('line4'),
  getBackground: value('background'),
  getNav: value('nav'),
  getTopTabText: value('topTabText'),
  getTopTabIndicator: value('topTabIndicator'),
  getWarning: value('warning'),
  getError: value('error'),
  getErrorText: value('errorText'),
  getSuccess: value('success'),
  getGray58: value('gray58'),
  getRed500: value('red500'),
};
