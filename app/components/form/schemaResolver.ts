import { yupResolver } from '@hookform/resolvers/yup';
import type { FieldErrors, FieldValues, Resolver } from 'react-hook-form';
import type { AnyObjectSchema } from 'yup';

/** For `useForm({ resolver })`. The schema only validates. Values are submitted as they were entered. */
export const schemaResolver = <Values extends FieldValues>(schema: AnyObjectSchema) =>
  yupResolver(schema, undefined, { raw: true }) as Resolver<Values>;

/** In the order of the form. */
export const getFirstError = (errors: FieldErrors): string | undefined =>
  Object.values(errors)
    .find((error) => error?.message)
    ?.message?.toString();
