import type { Id, OptionChoice, PmsOption, WorkOrderOption } from '@core/api/types';
import { sameId } from '@core/utils/sameId';

// The property defines the questions of a work order. `readQuestions` derives each question's state from all questions
// and answers; the form, the validation and the request use the result.

export type OptionValue = { name: string; id: Id };

/** The resident's answers by `option_name`, without default answers. */
export type Answers = Readonly<Record<string, OptionValue | undefined>>;

export type OptionControlState = {
  name: string;
  displayName: string;
  controlType: string;
  controlVisible: boolean;
  /** The choices that are left after the answers to other questions. */
  selectOptions: readonly OptionChoice[];
  /** The resident's answer, else the default. `undefined` if it is no longer among the choices. */
  answer?: OptionValue;
  /** Required, but not answered. */
  isMissing: boolean;
};

const drawnTypes = ['select', 'text', 'toggle', 'category'];
const isTyped = (type: string) => type === 'text' || type === 'toggle';
export const typed = (text: string): OptionValue => ({ name: text, id: text });

/** The choices that depend on the parent question's answer. */
export const getOptions = (choices: readonly OptionChoice[] = [], parentAnswer?: string) =>
  choices.filter(({ dependent_value }) => !dependent_value || dependent_value === parentAnswer);

function findChoice(
  choices: readonly OptionChoice[],
  fits: (choice: OptionChoice) => boolean,
): OptionChoice | undefined {
  for (const choice of choices) {
    const found = fits(choice) ? choice : findChoice(choice.next_level ?? [], fits);
    if (found) return found;
  }
  return undefined;
}

/** A choice that only groups others is no answer. */
const toAnswer = ({ name, id }: OptionChoice): OptionValue | undefined => (id ? { name, id } : undefined);

type Place = Pick<OptionControlState, 'controlType' | 'controlVisible' | 'selectOptions'>;

/** Answers to a category question hold the name in place of the id. */
const isAnsweredBy = (answer: OptionValue, isCategory: boolean) => (choice: OptionChoice) =>
  choice.name === answer.name && (isCategory || sameId(choice.id, answer.id));

const isOffered = (answer: OptionValue, { controlType, selectOptions }: Place) =>
  !!findChoice(selectOptions, isAnsweredBy(answer, controlType === 'category'));

/** Some properties ask for a choice but offer none. If that counted as missing, residents couldn't submit the form. */
const canBeAnswered = ({ controlType, selectOptions }: Place) =>
  isTyped(controlType) || !!findChoice(selectOptions, ({ id }) => controlType === 'category' || !!id);

function getDefault(option: WorkOrderOption, place: Place): OptionValue | undefined {
  const isNo = place.controlType === 'toggle' && option.option_required; // an untouched switch shows "No"
  const given = String(option.option_default ?? '') || (isNo ? 'false' : '');
  if (!given || !place.controlVisible) return undefined;
  if (isTyped(place.controlType)) return typed(given);
  const isCategory = place.controlType === 'category';
  const choice = findChoice(
    place.selectOptions,
    ({ name, id }) => (isCategory || !!id) && (name === given || String(id) === given),
  );
  return choice && (isCategory ? typed(choice.name) : toAnswer(choice));
}

/** The resident's answer if it is still among the choices, else the default. A cleared text stays empty. */
function getAnswer(option: WorkOrderOption, held: OptionValue | undefined, place: Place) {
  if (held && isTyped(place.controlType)) return held.id ? held : undefined;
  return held && isOffered(held, place) ? held : getDefault(option, place);
}

function isAsked(option: WorkOrderOption, choices: readonly OptionChoice[], parentAnswer?: string): boolean {
  if (!option.dependent_on) return true;
  if (parentAnswer === undefined) return false;
  return option.dependent_value ? option.dependent_value === parentAnswer : choices.length > 0;
}

function getControlState(
  option: WorkOrderOption,
  held: OptionValue | undefined,
  parentAnswer: string | undefined,
): OptionControlState {
  const controlType = option.mobile_type || option.option_type || 'select';
  const selectOptions = getOptions(option.next_level, parentAnswer);
  const applies = isAsked(option, selectOptions, parentAnswer);
  const controlVisible = applies && drawnTypes.includes(controlType);
  const place = { controlType, controlVisible, selectOptions };
  const answer = applies ? getAnswer(option, held, place) : undefined;
  return {
    ...place,
    name: option.option_name,
    displayName: option.option_display_name ?? '',
    answer,
    isMissing: controlVisible && !!option.option_required && !answer && canBeAnswered(place),
  };
}

export function readQuestions(options: readonly WorkOrderOption[], answers: Answers): OptionControlState[] {
  const known = new Map<WorkOrderOption, OptionControlState | undefined>();
  function read(option: WorkOrderOption): OptionControlState | undefined {
    if (known.has(option)) return known.get(option);
    known.set(option, undefined); // ends the recursion if questions depend on each other in a circle
    const { option_name, dependent_on } = option;
    const parent = dependent_on && options.find(({ next_level_name }) => next_level_name === dependent_on);
    const state = getControlState(
      option,
      answers[option_name],
      parent ? read(parent)?.answer?.name : undefined,
    );
    known.set(option, state);
    return state;
  }
  return options.flatMap((option) => read(option) ?? []);
}

export const getPmsOptions = (questions: readonly OptionControlState[]): PmsOption[] =>
  questions.flatMap(({ name, answer }) => (answer ? [{ name, id: answer.id }] : []));

/** One selection answers both the category and the sub-category question. */
export type CategoryEntry = { name: string; answers: Answers; entries: readonly CategoryEntry[] };

export function getCategories(
  { name, selectOptions }: OptionControlState,
  options: readonly WorkOrderOption[],
) {
  const subCategory = getSubCategoryOption(name, options);
  return selectOptions.map((category): CategoryEntry => {
    const answerWith = (held?: OptionValue): Answers => ({
      [name]: typed(category.name),
      ...(subCategory && { [subCategory.option_name]: held }),
    });
    const toEntry = (choice: OptionChoice): CategoryEntry => ({
      name: choice.name,
      answers: answerWith(toAnswer(choice)),
      entries: choice.id ? [] : (choice.next_level ?? []).map(toEntry),
    });
    const inside =
      subCategory?.next_level?.filter(({ dependent_value }) => dependent_value === category.name) ?? [];
    return { name: category.name, answers: answerWith(), entries: inside.map(toEntry) };
  });
}

function getSubCategoryOption(category: string, options: readonly WorkOrderOption[]) {
  const levelName = options.find(({ option_name }) => option_name === category)?.next_level_name;
  return levelName ? options.find(({ dependent_on }) => dependent_on === levelName) : undefined;
}

/** "Plumbing - Leak" */
export function getCategoryValue(
  category: OptionControlState,
  options: readonly WorkOrderOption[],
  questions: readonly OptionControlState[],
) {
  const subCategory = getSubCategoryOption(category.name, options)?.option_name;
  const held = questions.find(({ name }) => name === subCategory);
  return [category, held].flatMap((question) => question?.answer?.name ?? []).join(' - ');
}
