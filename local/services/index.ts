import type { Service } from '../http';
import { content, contentEntries } from './content';
import { control } from './control';
import { device } from './device';
import { documents } from './documents';
import { events } from './events';
import { flags } from './flags';
import { graphql } from './graphql';
import { identity } from './identity';
import { links } from './links';
import { messaging } from './messaging';
import { monitoring } from './monitoring';
import { pictures } from './pictures';
import { replay } from './replay';

/** Every service that the back end stands in for; a request goes to the first route that fits. */
export const services: Service[] = [
  control,
  graphql,
  content,
  contentEntries,
  identity,
  flags,
  events,
  monitoring,
  replay,
  messaging,
  links,
  device,
  documents,
  pictures,
];
