/**
 * Reports values that a phone module exports and its .web twin does not. For each linted file the
 * rule finds the pair on disk, parses both without type information and compares the names they
 * export. Linting either twin runs the comparison, and the report lands on the file being linted.
 */
const {existsSync, readFileSync} = require('node:fs');
const {basename} = require('node:path');
const ts = require('typescript');

/** The values that a file exports. Types are left out: the compiler reads only the phone's file. */
function exportedValues(file, text = readFileSync(file, 'utf8')) {
  const has = (node, kind) => node.modifiers?.some((modifier) => modifier.kind === kind);
  // Recurses through destructuring, so `export const {a, b: [c]} = x` gives a and c. A hole in an
  // array pattern has no name and adds nothing.
  const bound = ({name}) => (!name ? [] : name.elements ? name.elements.flatMap(bound) : [name.text]);

  return ts.createSourceFile(file, text, ts.ScriptTarget.Latest).statements.flatMap((node) => {
    if (node.isTypeOnly || ts.isInterfaceDeclaration(node) || ts.isTypeAliasDeclaration(node)) return [];
    if (ts.isExportAssignment(node) || has(node, ts.SyntaxKind.DefaultKeyword)) return ['default'];
    if (ts.isExportDeclaration(node)) {
      // A re-export counts under its outer name: `a as b` gives b. `export *` has no list to read,
      // so it becomes '*', which the twin must then have too.
      return node.exportClause?.elements?.filter(({isTypeOnly}) => !isTypeOnly).flatMap(bound) ?? ['*'];
    }
    if (!has(node, ts.SyntaxKind.ExportKeyword)) return [];
    return ts.isVariableStatement(node) ? node.declarationList.declarations.flatMap(bound) : bound(node);
  });
}

// The type check resolves every import to the phone's file, so a name missing in `x.web.ts` would throw only at run time.
const sameExports = {
  meta: {type: 'problem', messages: {missing: '{{web}} must export "{{name}}", as {{phone}} does.'}},
  create: (context) => ({
    Program(node) {
      const stem = context.filename.replace(/(\.web)?\.tsx?$/, '');
      const [phone, web] = [stem, `${stem}.web`].map((start) => [`${start}.ts`, `${start}.tsx`].find(existsSync));
      if (!phone || !web) return;
      // The linted file is read from ESLint's copy, which in an editor can be newer than the disk.
      const read = (file) => exportedValues(file, file === context.filename ? context.sourceCode.text : undefined);
      const inBrowser = read(web);
      // Overloads repeat a function's name; the Set keeps that to one report.
      for (const name of new Set(read(phone))) {
        if (inBrowser.includes(name)) continue;
        context.report({node, messageId: 'missing', data: {name, web: basename(web), phone: basename(phone)}});
      }
    },
  }),
};

module.exports = {
  files: ['src/**/*.{ts,tsx}'],
  plugins: {'web-twins': {rules: {'same-exports': sameExports}}},
  rules: {'web-twins/same-exports': 'error'},
};
