import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, CodeGenerator, withDangerousMod, withMainApplication } from 'expo/config-plugins';

/** Puts `LibraryMends.java` into the Android project, and runs it as soon as React Native is loaded. */
export default function withLibraryMends(config: ExpoConfig): ExpoConfig {
  const withCall = withMainApplication(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      tag: 'library-mends',
      anchor: /^ *loadReactNative\(this\)$/m,
      offset: 1,
      comment: '//',
      newSrc: '    LibraryMends.apply(this)',
    }).contents;
    return mod;
  });
  return withDangerousMod(withCall, [
    'android',
    async (mod) => {
      const { path } = await AndroidConfig.Paths.getMainApplicationAsync(mod.modRequest.projectRoot);
      const mends = readFileSync(join(__dirname, 'LibraryMends.java'), 'utf8');
      writeFileSync(join(dirname(path), 'LibraryMends.java'), `package ${mod.android?.package};\n\n${mends}`);
      return mod;
    },
  ]);
}
