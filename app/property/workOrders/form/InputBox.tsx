import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { questionStyles } from './questionStyles';

type Props = { label: string; value: string; onChangeText: (text: string) => void; disabled?: boolean };

export const InputBox = (props: Props) => (
  <TextInputWithLabel
    {...props}
    multiline
    labelStyle={questionStyles.title}
    testID={testIds.workOrder.DESCRIPTION}
    style={box}
  />
);

const box = { minHeight: 0.17 * appStyles.dimension.fullHeight };
