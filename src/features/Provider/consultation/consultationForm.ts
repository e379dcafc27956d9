import { createStateMachine, type Submit } from '@/shared/forms/createStateMachine';
import type { FieldSchema } from '@/shared/forms/schema';
import { emailValidation, phoneNumberValidation, required } from '@/shared/forms/validation';

export type ConsultationFields = Record<'firstName' | 'lastName' | 'email' | 'phoneNumber', string>;

const lettersOnly: FieldSchema = {
  trim: true,
  rules: [{ message: 'Enter letters only.', test: (value) => /^[a-zA-Z ]+$/.test(value) }],
};

/** A form shows the last rule that fails, so the one for an empty field goes to the end. */
const requiredAs = (name: string, field: FieldSchema): FieldSchema => ({
  ...field,
  rules: [...field.rules, { ...required, message: `${name} is a required field.` }],
});

export const RequestConsultationSchema = {
  firstName: requiredAs('First name', lettersOnly),
  lastName: requiredAs('Last name', lettersOnly),
  email: requiredAs('Email', emailValidation),
  phoneNumber: requiredAs('Phone number', phoneNumberValidation),
};

const RequestConsultationInitialContext = { fields: { firstName: '', lastName: '', email: '', phoneNumber: '' } };

export const createRequestConsultationMachine = (onSubmit: Submit<ConsultationFields>) =>
  createStateMachine({
    name: 'request_consultation_form',
    schema: RequestConsultationSchema,
    initialContext: RequestConsultationInitialContext,
    onSubmit,
  });
