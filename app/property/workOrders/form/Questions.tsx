import { Text, View } from 'react-native';
import type { WorkOrderOption } from '@core/api/types';
import { TextSwitch } from '@/components/buttons/TextSwitch';
import { DropDown } from '@/components/fields/DropDown';
import { appStyles } from '@/theme';
import { type Answers, getCategories, getCategoryValue, type OptionControlState, typed } from './questions';
import { CategoryPicker } from './CategoryPicker';
import { InputBox } from './InputBox';
import { questionStyles } from './questionStyles';

type Props = {
  options: readonly WorkOrderOption[];
  questions: readonly OptionControlState[];
  disabled: boolean;
  onAnswer: (answers: Answers) => void;
};

export const Questions = (props: Props) =>
  props.questions
    .filter(({ controlVisible }) => controlVisible)
    .map((question) => <Question key={question.name} {...props} question={question} />);

function Question({
  question,
  questions,
  options,
  disabled,
  onAnswer,
}: Props & { question: OptionControlState }) {
  const { name, displayName, controlType, selectOptions, answer } = question;
  const value = answer?.name ?? '';
  switch (controlType) {
    case 'category':
      return (
        <CategoryPicker
          title={displayName}
          value={getCategoryValue(question, options, questions)}
          categories={getCategories(question, options)}
          disabled={disabled}
          onSelect={onAnswer}
        />
      );
    case 'text':
      return (
        <InputBox
          label={displayName}
          value={value}
          disabled={disabled}
          onChangeText={(text) => onAnswer({ [name]: typed(text) })}
        />
      );
    case 'toggle': {
      const isOn = value === 'true';
      return (
        <View style={styles.row}>
          <Text style={[questionStyles.title, styles.label]}>{displayName}</Text>
          <TextSwitch
            narrow
            text={isOn ? 'Yes' : 'No'}
            accessibilityLabel={displayName}
            value={isOn}
            disabled={disabled}
            onPress={() => onAnswer({ [name]: typed(String(!isOn)) })}
          />
        </View>
      );
    }
    default:
      return (
        <DropDown
          nested
          title={displayName}
          defaultText="Select one"
          value={value}
          options={selectOptions}
          disabled={disabled}
          onSelect={(choice) => onAnswer({ [name]: choice })}
        />
      );
  }
}

const styles = {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: appStyles.space.m,
    width: 0.8 * appStyles.dimension.fullWidth,
  },
  label: { flex: 1 },
} as const;
