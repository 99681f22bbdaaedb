const expo = require('eslint-config-expo/flat');

const ban = (name, importNames, message) => ({ name, importNames, message });

module.exports = [
  ...expo,
  {
    ignores: ['node_modules/**', 'dist/**', 'assets/**', 'public/**', '.cache/**', '.expo/**', 'android/**', 'ios/**'],
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            ban(
              'react-native',
              ['Text', 'TextInput'],
              'Take BaseText or BaseTextInput: they choose the font and are never scaled.',
            ),
            ban('react-native', ['Platform'], 'Ask @/platform/phone.'),
            ban('react-native', ['Alert', 'Linking', 'AppState'], 'The device lives in @/platform.'),
          ],
        },
      ],
    },
  },
  {
    files: ['app/platform/**', 'app/kit/BaseText.tsx'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['**/*.{ts,tsx,js,mjs}'],
    rules: {
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-named-as-default-member': 'off',
      // A table and the type of its values share one name.
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-syntax': [
        'error',
        {
          selector: ':matches(JSXSpreadAttribute, SpreadElement) > :matches(ObjectExpression, ArrayExpression)',
          message: 'Write the fields themselves: TypeScript finds no wrong name in what is spread.',
        },
      ],
    },
  },
];
