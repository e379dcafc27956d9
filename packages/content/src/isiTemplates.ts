import { defaultTemplateConfig, getContentfulISITemplatesByCodeId, type TemplateConfig } from './isiMachine';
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
 * Nothing unless every requested brand is known: a line that leaves one out would pass for the whole
 * truth.
 */
export function getContentfulIsiTemplates(
  isiData: ImportantSafetyInformation | null | undefined,
  brandCodeIds: string[] | null | undefined,
  options?: Partial<TemplateConfig>,
): IsiTemplateSelection | undefined {
  const codeIds = [...new Set(brandCodeIds)];
  const { templatesCollection, longBrandNamesCollection, shortBrandNameCollection } = isiData ?? {};
  if (codeIds.length === 0 || !templatesCollection?.items) return undefined;

  const config = { ...defaultTemplateConfig, ...options };
  const templates = getContentfulISITemplatesByCodeId(codeIds, templatesCollection.items, config) ?? [];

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

/** The same as a record whose members may be missing, for drawing. */
export const useContentfulISITemplates = (
  ...given: Parameters<typeof getContentfulIsiTemplates>
): Partial<IsiTemplateSelection> => ({ ...getContentfulIsiTemplates(...given) });
