import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';

import { CardISILinks } from '@/components/content/CardISILinks';
import { ContentfulOurBrandsISI } from '@/components/content/ContentfulOurBrandsISI';
import { OfferIsi } from '@/components/content/OfferIsi';
import type { StoryKind } from '@/debug/catalogue/stories';
import { useConfig } from '@/services/config/ConfigProvider';
import { getCmsClient, useNativeContentfulBuilder } from '@/services/content/cmsClients';

import { LabelledItem, PaddingDecorator } from '../decorators';

export default { title: 'Safety Lines', decorators: [PaddingDecorator(16)] } satisfies StoryKind;

const mixes = [
  ['serevo'],
  ['aubrine'],
  ['ondira'],
  ['velistra'],
  ['serevo', 'aubrine'],
  ['serevo', 'ondira'],
  ['serevo', 'fenwyn', 'ondira'],
  ['aubrine', 'lustrik'],
  ['aubrine', 'velistra'],
  ['serevo', 'aubrine', 'tenvara'],
  ['serevo', 'aubrine', 'velistra'],
  ['ondira', 'tenvara', 'lustrik'],
  ['fenwyn', 'solvique'],
];

type Data = ReturnType<typeof useNativeContentfulBuilder>['data']['importantSafetyInformation'];

/** Every mix of brands that has lines of its own, with the texts of the content service. */
function Mixes({ children }: { children: (data: Data, codeIds: string[]) => ReactElement }) {
  const { env } = useConfig();
  const { data } = useNativeContentfulBuilder(true, getCmsClient(env));
  return (
    <ScrollView>
      {mixes.map((codeIds) => (
        <LabelledItem key={codeIds.join()} label={codeIds.join(', ')}>
          {children(data.importantSafetyInformation, codeIds)}
        </LabelledItem>
      ))}
    </ScrollView>
  );
}

export const OnCards = () => (
  <Mixes>{(data, codeIds) => <CardISILinks contentfulIsiData={data} isiCodeIds={codeIds} useSerevoShorten />}</Mixes>
);

export const OnBrands = () => (
  <Mixes>{(data, codeIds) => <ContentfulOurBrandsISI contentfulIsiData={data} isiCodeIds={codeIds} />}</Mixes>
);

const slugOf = (codeId: string) => (codeId === 'solvique' ? 'consumer_solvique_by_ondira' : `consumer_${codeId}`);

export const OnOffers = () => (
  <Mixes>{(data, codeIds) => <OfferIsi data={data} isis={codeIds.map((codeId) => ({ slug: slugOf(codeId) }))} />}</Mixes>
);
