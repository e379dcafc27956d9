import type { graphql } from '@/services/graphql/programme';
import { capitalize } from '@/shared/format/text';
import { createStateMachine, type Submit } from '@/shared/forms/createStateMachine';
import { birthdayValidation, nameValidation, zipCodeValidation } from '@/shared/forms/validation';

export type Gender = ReturnType<typeof graphql.scalar<'Gender'>>;

export const GENDER_CHOICES: Gender[] = ['MALE', 'FEMALE', 'OTHER', 'PREFER_NOT_TO_SAY'];

export const spellGender = (gender: Gender) => gender.replaceAll('_', ' ');
export const genderLabel = (gender: Gender) => capitalize(spellGender(gender));

export type PersonalInfo = {
  firstName: string;
  lastName: string;
  gender: Gender;
  /** "MM.DD", or empty. */
  birthday: string;
  zipCode: string;
};

export const personalInfoSchema = {
  firstName: nameValidation,
  lastName: nameValidation,
  birthday: birthdayValidation,
  zipCode: zipCodeValidation,
};

export const createUpdatePersonalInformationFormMachine = (onSubmit: Submit<PersonalInfo>) =>
  createStateMachine<PersonalInfo>({
    name: 'personal_information_form',
    schema: personalInfoSchema,
    initialContext: { fields: { firstName: '', lastName: '', gender: 'UNSPECIFIED', birthday: '', zipCode: '' } },
    onSubmit,
  });
