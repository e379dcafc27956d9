export type Product = {
  id: string;
  internalName: string;
  safetyInformation: {
    id: string;
    name: string;
    isBoxedWarning: boolean;
    prescribingInformation: { statementHTML: string; url: string };
    medicationGuideUrl: string | null;
    consumerContent: { slug: string; title: string; main: string };
  };
};

const products: Record<string, Product> = {
  'product-serevo': {
    id: 'product-serevo',
    internalName: 'serevo',
    safetyInformation: {
      id: 'isi-serevo',
      name: 'Serevo',
      isBoxedWarning: true,
      prescribingInformation: {
        statementHTML: 'Please see full <a href="https://www.example.com/serevo-pi.pdf">Prescribing Information</a>.',
        url: 'https://www.example.com/serevo-pi.pdf',
      },
      medicationGuideUrl: 'https://www.example.com/serevo-medication-guide.pdf',
      consumerContent: {
        slug: 'consumer_serevo',
        title: 'Serevo Important Safety Information',
        main: '**Tell your doctor about all your medical conditions** before you receive Serevo.',
      },
    },
  },
};

export const seed = () => ({ products });
