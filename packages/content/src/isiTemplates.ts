import { CONTENTFUL_BRAND_CODEIDS } from './brands';
import {
  defaultTemplateConfig,
  getCodeIds,
  getContentfulISITemplatesByCodeId,
  type TemplateConfig,
} from './isiMachine';
import type { Brand, ImportantSafetyInformation, RichTextField } from './types';

/** What a safety line shows, and the tray behind it. */
export type IsiTemplateSelection = {
  brands: Brand[];
  isiHeaderTemplate: RichTextField[];
  isiLinkTemplates: RichTextField[];
  combinedUsage?: string;
};

const COMBINED_USAGE = 'The safety and efficacy of these products for combined use have not been studied';

/**
 * Nothing unless every requested brand and every line for them is known: one that leaves something out would pass for
 * the whole truth.
 */
export function getContentfulIsiTemplates(
  isiData: ImportantSafetyInformation | null | undefined,
  brandCodeIds: string[] | null | undefined,
  options?: Partial<TemplateConfig>,
): IsiTemplateSelection | undefined {
  const codeIds = [...new Set(brandCodeIds)];
  const { templatesCollection, longBrandNamesCollection, shortBrandNameCollection } = isiData ?? {};
  if (codeIds.length === 0 || !templatesCollection?.items) return undefined;

  const lines = templatesCollection.items.filter((template) => template?.isiLinkTemplate);
  const hasLine = (id: string) => lines.some((template) => template?.codeId === id);
  const config = { ...defaultTemplateConfig, ...options };
  // The long form of Serevo's line says all that the short one does.
  if (!hasLine(config.serevoOnlyId)) config.serevoOnlyId = defaultTemplateConfig.serevoOnlyId;
  if (!getCodeIds(codeIds, config).codeIds.every(hasLine)) return undefined;
  const templates = getContentfulISITemplatesByCodeId(codeIds, lines, config) ?? [];

  const known =
    longBrandNamesCollection?.items && shortBrandNameCollection?.items
      ? [...longBrandNamesCollection.items, ...shortBrandNameCollection.items].filter((brand) => brand !== null)
      : [];
  const brands = known.filter(
    ({ codeId }, index) =>
      codeId && codeIds.includes(codeId) && index === known.findIndex((other) => other.codeId === codeId),
  );
  if (brands.length !== codeIds.length) return undefined;

  return {
    brands,
    isiHeaderTemplate: templates.flatMap(({ isiHeaderTemplate }) => isiHeaderTemplate ?? []),
    isiLinkTemplates: templates.flatMap(({ isiLinkTemplate }) => isiLinkTemplate ?? []),
    combinedUsage: config.showCombinedUsage && brands.length > 1 ? COMBINED_USAGE : undefined,
  };
}

/**
 * Whether these brands may be named: their safety line can stand beside them, or is still on its way. Whatever names
 * products asks this before it shows them.
 */
export function canNameBrands(
  isiData: ImportantSafetyInformation | null | undefined,
  brandCodeIds: string[] | null | undefined,
): boolean {
  const { templatesCollection, longBrandNamesCollection, shortBrandNameCollection } = isiData ?? {};
  const isArriving = [templatesCollection, longBrandNamesCollection, shortBrandNameCollection].includes(undefined);
  if (isArriving || !brandCodeIds?.length || getContentfulIsiTemplates(isiData, brandCodeIds)) return true;

  // A brand that neither the app nor the editors' lists know, such as the programme's own, has no line to lack.
  if (!longBrandNamesCollection || !shortBrandNameCollection) return false;
  const listed = [...longBrandNamesCollection.items, ...shortBrandNameCollection.items].map((brand) => brand?.codeId);
  return brandCodeIds.every((codeId) => !Object.hasOwn(CONTENTFUL_BRAND_CODEIDS, codeId) && !listed.includes(codeId));
}

/** Those of the brands that may be named beside each other. */
export function nameableBrands<CodeId extends string>(
  isiData: ImportantSafetyInformation | null | undefined,
  brandCodeIds: CodeId[] = [],
): CodeId[] {
  if (canNameBrands(isiData, brandCodeIds)) return brandCodeIds;
  const known = brandCodeIds.filter((codeId) => canNameBrands(isiData, [codeId]));
  return canNameBrands(isiData, known) ? known : [];
}

/** The selection as a record whose members may be missing, for drawing. */
export const useContentfulISITemplates = (
  ...given: Parameters<typeof getContentfulIsiTemplates>
): Partial<IsiTemplateSelection> => ({ ...getContentfulIsiTemplates(...given) });
