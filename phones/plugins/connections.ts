import { cpSync } from 'node:fs';
import path from 'node:path';

import { CodeGenerator, withDangerousMod, withMainApplication, type ConfigPlugin } from 'expo/config-plugins';

const SOURCE = 'Connections.java';

/** Android's requests give up on a connection that leads nowhere. */
const withConnections: ConfigPlugin = (config) => {
  const withSource = withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/java/com/vesk');
      cpSync(path.join(__dirname, SOURCE), path.join(folder, SOURCE));
      return mod;
    },
  ]);
  return withMainApplication(withSource, (application) => {
    // Throws where a later template has no such line. React Native makes its first client right after it.
    const { contents } = CodeGenerator.mergeContents({
      src: application.modResults.contents,
      newSrc: '    com.vesk.Connections.limitWaiting(this)',
      tag: 'connections',
      anchor: /^ *loadReactNative\(this\)$/,
      offset: 0,
      comment: '    //',
    });
    application.modResults.contents = contents;
    return application;
  });
};

export default withConnections;
