import { yupResolver } from '@hookform/resolvers/yup';
import type { FieldErrors, FieldValues, Resolver } from 'react-hook-form';
import type { AnyObjectSchema } from 'yup';

/** For `useForm({ resolver })`. The schema only judges: what is sent are the values as they were entered. */
export function judgeBy<Values extends FieldValues>(schema: AnyObjectSchema): Resolver<Values> {
  return yupResolver(schema, undefined, { raw: true }) as Resolver<Values>;
}

/** The resident is told one thing at a time, in the order of the form. */
export const getFirstError = (errors: FieldErrors): string | undefined =>
  Object.values(errors)
    .find((error) => error?.message)
    ?.message?.toString();
