type Values = Readonly<Record<string, unknown>>;

/**
 * The rules of a form. We run them ourselves because the forms rely on two things
 * that validation libraries don't promise: every rule runs, and in the order given.
 */
export type Rule<Value = string> = {
  name?: string;
  message: string;
  /** `fields` holds the whole form, for rules that compare two fields. */
  test: (value: Value, fields: Values) => boolean;
};

export type FieldSchema<Value = string> = {
  /** Gives what was typed, pasted or filled in as it is meant. That is checked, and sent. */
  read?: (given: string) => string;
  /** Leave out white space at both ends before the rules run. It is sent all the same. */
  trim?: boolean;
  rules: readonly Rule<Value>[];
};

/** The fields of one form differ in type, hence `any`. */
export type FormSchema = Readonly<Record<string, FieldSchema<any>>>;

/** One failing rule: the field and the text to show. */
export type ValidationErrorEntry = {
  path: string;
  message: string;
};

export type ValidationError = {
  inner: ValidationErrorEntry[];
};

/** Runs every rule of one field and gives the failing ones in order. A missing value counts as an empty text. */
export function failingRules<Value>(schema: FieldSchema<Value>, value: unknown, fields: Values = {}): Rule<Value>[] {
  const given = value ?? '';
  const tested = (schema.trim && typeof given === 'string' ? given.trim() : given) as Value;
  return schema.rules.filter((rule) => !rule.test(tested, fields));
}

/** The fields as their schemas read them; those without a schema, and what is stored already, as they are. */
export function readFields<Fields extends object>(schema: FormSchema, fields: Fields, stored: Values = {}): Fields {
  const entries = Object.entries(fields).map(([path, value]) => {
    const read = schema[path]?.read;
    return [path, read && typeof value === 'string' && value !== stored[path] ? read(value) : value];
  });
  return Object.fromEntries(entries);
}

/**
 * Gives every failing rule of every field, or nothing when the fields satisfy the schema. A value that is stored
 * already passes: the rules are for what is typed.
 */
export function validate(schema: FormSchema, fields: Values, stored: Values = {}): ValidationError | undefined {
  const isNew = (path: string) => !stored[path] || fields[path] !== stored[path];
  const inner = Object.entries(schema).flatMap(([path, field]) =>
    isNew(path) ? failingRules(field, fields[path], fields).map(({ message }) => ({ path, message })) : [],
  );
  return inner.length > 0 ? { inner } : undefined;
}
