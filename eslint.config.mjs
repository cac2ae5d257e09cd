import { importX } from 'eslint-plugin-import-x'
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import hooks from 'eslint-plugin-react-hooks'
import tseslint from 'typescript-eslint'

const GROUND = [
  ['./app/core/common', './app/core/texts'],
  ['./app/core/session'],
  ['./app/core/net'],
]
const KIT = ['./app/ui', './app/media']
/** Renders screens, so it knows the kit; only tests import it. */
const TESTING = ['./app/core/testing']
/** What both ticket modules share. */
const TICKET_KIT = ['./modules/ticket-kit']
/** Work without a network, which several features keep and send. */
const OFFLINE = ['./app/offline']
const FEATURES = [
  './app/login',
  './app/home',
  './app/ledger',
  './app/alarms',
  './app/bills',
  './app/tickets',
  './app/assets',
  './app/plantops',
  './modules/abnormal-ticket',
  './modules/inventory-ticket',
]
const FRAME = ['./app/shell/start', './app/shell/host', './app/shell/main', './app/shell/store']
const TOOLS = ['./service', './e2e', './scripts', './bench', './gallery']

/** Imports run downwards only: each layer knows the ones before it. */
const LAYERS = [
  ['./platform'],
  ...GROUND,
  KIT,
  TESTING,
  TICKET_KIT,
  OFFLINE,
  FEATURES,
  FRAME,
  TOOLS,
]
const zones = LAYERS.flatMap((layer, index) => {
  const above = LAYERS.slice(index + 1).flat()
  return above.length
    ? [{ target: layer, from: above, message: 'Imports run downwards only.' }]
    : []
})

export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'android', 'ios', '.expo'] },
  tseslint.configs.recommended,
  hooks.configs.flat.recommended,
  {
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver()],
      // Without these names the plugin reads `.js` alone, and finds no circle.
      'import-x/extensions': ['.ts', '.tsx', '.js'],
    },
    rules: {
      'import-x/no-restricted-paths': ['error', { basePath: import.meta.dirname, zones }],
      // Screens open each other; those circles run through code that loads later.
      'import-x/no-cycle': ['error', { allowUnsafeDynamicCyclicDependency: true }],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_' },
      ],
      // Metro takes pictures and fonts by their path.
      '@typescript-eslint/no-require-imports': ['error', { allow: ['\\.(png|jpg|ttf)$'] }],
      'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
      'no-restricted-syntax': [
        'error',
        ...[
          "VariableDeclaration MemberExpression[object.name='appTheme']:not(:function *)",
          "VariableDeclaration CallExpression[callee.name='schemeColor']:not(:function *)",
        ].map(selector => ({
          selector,
          message:
            'Read once, a colour stays light in the dark: wrap the styles in `amStyleProxy`.',
        })),
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: {
      parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname },
    },
    // A failure that nobody waits for would be lost: await it, catch it, or say `void`.
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    files: ['**/*.js'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['service/**', 'scripts/**', 'bench/**', 'e2e/**'],
    rules: { 'no-console': 'off' },
  },
)
