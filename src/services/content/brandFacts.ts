/** A fact of a brand's entry → the field that holds its disclaimer. Footnotes are numbered by this order. */
export const factDisclaimers = {
  treatmentFrequency: 'treatmentFrequencyDisclaimer',
  treatmentDuration: 'treatmentDurationDisclaimer',
  treatmentType: 'treatmentTypeDisclaimer',
  treatmentDowntime: 'treatmentDowntimeDisclaimer',
  treatmentPrice: 'treatmentPriceDisclaimer',
  treatmentPoints: 'treatmentPointsDisclaimer',
  treatmentPointsMeasurement: 'treatmentPointsMeasurementDisclaimer',
  treatmentConcernArea: 'treatmentConcernAreaDisclaimer',
  treatmentResultsTime: 'treatmentResultsTimeDisclaimer',
} as const;

export type FactKey = keyof typeof factDisclaimers;

/** The fields of a brand's entry that state its facts and their disclaimers. */
export type BrandFacts = Partial<Record<FactKey | (typeof factDisclaimers)[FactKey], string | null>>;

export const factLabels = {
  treatmentFrequency: 'Treatment frequency',
  treatmentDuration: 'Avg. treatment duration',
  treatmentType: 'Technique',
  treatmentDowntime: 'Downtime',
  treatmentPoints: 'Points earned per treatment',
} satisfies Partial<Record<FactKey, string>>;

export const ConcernAreas = 'Area(s) of concern';
