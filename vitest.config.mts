import { defineConfig } from 'vitest/config'

export default defineConfig({
  plugins: [
    {
      // Expo's start-up polyfills are CommonJS inside TypeScript; tests need none of them.
      name: 'no-expo-runtime',
      enforce: 'pre',
      load: (id) => (/expo\/(src|build)\/(winter|async-require)\//.test(id) ? 'export {}' : null),
    },
    {
      // Metro gathers the asset files; here every picture is the same small one.
      name: 'asset-files',
      enforce: 'pre',
      load: (id) => (/platform\/\w+_files/.test(id) ? "export const files = () => '<svg />'" : null),
    },
  ],
  define: {
    __DEV__: 'false',
    'process.env.EXPO_OS': '"web"',
    'process.env.EXPO_PUBLIC_SANDBOX_URL': '"http://sandbox/api/"',
  },
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  test: {
    include: ['tests/**/*.test.{ts,tsx}'],
    // Only what hangs is to end by it: the longest tests take half a minute where all cores are at work.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // A busy machine is no fault of the app.
    retry: process.env.CI ? 2 : 0,
    setupFiles: ['tests/setup.ts'],
    // A failure names the line of the test, not that of the helper it called.
    onStackTrace: (_, { file }) => !/@testing-library|tests.(app|show)\.tsx$/.test(file),
    server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/] } },
  },
})
