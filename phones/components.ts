// React Native's own components for tests: what they hand on to the phone differs from what they make in a browser.
import { transformAsync } from '@babel/core';
import { rolldown } from 'rolldown';
import type { Plugin } from 'vitest/config';

const prefix = 'phone:';
/** In quotes: the folder's own name may hold some. */
const part = (path: string) => JSON.stringify(`${import.meta.dirname}/../node_modules/react-native/Libraries/${path}`);
const entry = `
export { default as Image } from ${part('Image/Image')};
export { default as Pressable } from ${part('Components/Pressable/Pressable')};
export { default as Switch } from ${part('Components/Switch/Switch')};
export { default as Text } from ${part('Text/Text')};
export { default as TextInput } from ${part('Components/TextInput/TextInput')};
export { default as TouchableOpacity } from ${part('Components/Touchable/TouchableOpacity')};
export { default as View } from ${part('Components/View/View')};
`;

/** Where the phone begins. Whoever imports a platform says beforehand, in \`globalThis.phone\`, what stands there. */
const natives: Record<string, string> = {
  'NativeComponent/NativeComponentRegistry.js': 'export const get = (name) => phone.component(name);',
  'Renderer/shims/createReactNativeComponentClass.js': 'export default (name) => phone.component(name);',
  'Renderer/shims/ReactFabric.js': 'export default {};',
  'TurboModule/TurboModuleRegistry.js':
    'export const get = (name) => phone.module(name); export const getEnforcing = get;',
  'BatchedBridge/NativeModules.js': 'export default {};',
  'Lists/FlatList.js': 'export default {};',
  'Lists/SectionList.js': 'export default {};',
  'LogBox/LogBox.js': 'export default {};',
};

/** Both platforms share nearly all files. */
const known = new Map<string, Promise<string>>();

async function toJavaScript(code: string, filename: string) {
  const options = { disableImportExportTransform: true, enableBabelRuntime: false };
  const presets = [['@react-native/babel-preset', options]];
  const done = await transformAsync(code, { babelrc: false, configFile: false, filename, presets });
  return done?.code ?? code;
}

export const reactNativeComponents: Plugin = {
  name: 'react-native-components',
  resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
  async load(id) {
    if (!id.startsWith(`\0${prefix}`)) return;
    const platform = id.slice(prefix.length + 1);
    const bundle = await rolldown({
      input: 'components',
      external: [/^react($|\/)/],
      resolve: { extensions: [`.${platform}.js`, '.native.js', '.js', '.json'] },
      moduleTypes: { '.js': 'jsx', '.png': 'dataurl' },
      shimMissingExports: true,
      onLog() {},
      plugins: [
        {
          name: 'flow',
          resolveId: (name) => (name === 'components' ? name : undefined),
          load: (file) =>
            file === 'components' ? entry : natives[file.slice(file.indexOf('/Libraries/') + '/Libraries/'.length)],
          transform: {
            filter: { id: /react-native\/.*\.js$/ },
            handler(code, file) {
              const done = known.get(file) ?? toJavaScript(code, file);
              known.set(file, done);
              return done;
            },
          },
        },
      ],
    });
    const { output } = await bundle.generate({ format: 'esm', codeSplitting: false });
    return output[0].code;
  },
};
