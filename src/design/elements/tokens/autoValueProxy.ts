import type { Leaf } from './leaf';

/** A token tree, or a group of it, in which every token reads as its value. */
export type ValueView<Group> = {
  readonly [Key in keyof Group]: Group[Key] extends Leaf<infer Value>
    ? Value
    : Group[Key] extends object
      ? ValueView<Group[Key]>
      : Group[Key];
};

export function autoValueProxy<Group extends object>(group: Group): ValueView<Group> {
  return new Proxy(group, {
    get(target, key, receiver) {
      const member: unknown = Reflect.get(target, key, receiver);
      if (typeof member !== 'object' || member === null) return member;
      // Only a record with both members is a token; a group may well hold a key named `value`.
      return 'value' in member && 'type' in member ? member.value : autoValueProxy(member);
    },
  }) as ValueView<Group>;
}
