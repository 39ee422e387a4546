import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { NativeMethod, NativeModule, Platform } from './types.ts';

// The toolkit's own reader of interface files, which also shapes the native build.
const toolkit = createRequire(createRequire(import.meta.url).resolve('react-native/package.json'));
const { combineSchemasInFileList } = toolkit('@react-native/codegen/lib/cli/combine/combine-js-to-schema.js');

type Type = {
  type: string;
  name?: string;
  typeAnnotation?: Type;
  elementType?: Type;
  properties?: Member[];
  params?: Member[];
  returnTypeAnnotation?: Type;
  types?: { value: unknown }[];
};

type Member = { name: string; optional: boolean; typeAnnotation: Type };

type ModuleSchema = {
  type: 'NativeModule';
  moduleName: string;
  excludedPlatforms?: string[];
  aliasMap: Record<string, Type>;
  spec: { methods: Member[]; eventEmitters: Member[] };
};

type ViewSchema = {
  type: 'Component';
  components: Record<string, { paperComponentName?: string; commands: Member[] }>;
};

const SIMPLE_TYPES: Record<string, { kind: string; emptiest: unknown }> = {
  BooleanTypeAnnotation: { kind: 'boolean', emptiest: false },
  StringTypeAnnotation: { kind: 'string', emptiest: '' },
  NumberTypeAnnotation: { kind: 'number', emptiest: 0 },
  DoubleTypeAnnotation: { kind: 'number', emptiest: 0 },
  FloatTypeAnnotation: { kind: 'number', emptiest: 0 },
  Int32TypeAnnotation: { kind: 'number', emptiest: 0 },
  FunctionTypeAnnotation: { kind: 'function', emptiest: undefined },
  GenericObjectTypeAnnotation: { kind: 'object', emptiest: {} },
  ObjectTypeAnnotation: { kind: 'object', emptiest: {} },
  ArrayTypeAnnotation: { kind: 'object', emptiest: [] },
};

function emptiest(type: Type, aliases: Record<string, Type>): unknown {
  if (type.type === 'NullableTypeAnnotation') return null;
  if (type.type === 'TypeAliasTypeAnnotation') return emptiest(aliases[type.name!]!, aliases);
  if (type.type === 'PromiseTypeAnnotation') return Promise.resolve(emptiest(type.elementType!, aliases));
  if (type.type === 'UnionTypeAnnotation') return type.types?.[0]?.value;
  if (!type.properties) return SIMPLE_TYPES[type.type]?.emptiest;
  const needed = type.properties.filter(({ optional }) => !optional);
  return Object.fromEntries(needed.map((property) => [property.name, emptiest(property.typeAnnotation, aliases)]));
}

function misfit(value: unknown, { name, optional, typeAnnotation }: Member): string | undefined {
  const isNullable = typeAnnotation.type === 'NullableTypeAnnotation';
  if (value == null && (optional || isNullable)) return undefined;
  const { kind } = SIMPLE_TYPES[(isNullable ? typeAnnotation.typeAnnotation! : typeAnnotation).type] ?? {};
  if (!kind || (value !== null && typeof value === kind)) return undefined;
  return `"${name}" must be of the type ${kind}, and is ${JSON.stringify(value) ?? String(value)}`;
}

/** Only modules in C++ may be called without the optional arguments at the end. */
const leastArguments = (moduleName: string, params: Member[]) =>
  moduleName.endsWith('Cxx') ? params.findLastIndex(({ optional }) => !optional) + 1 : params.length;

function methodOf(moduleName: string, { typeAnnotation }: Member, aliases: Record<string, Type>): NativeMethod {
  const isNullable = typeAnnotation.type === 'NullableTypeAnnotation';
  const { params = [], returnTypeAnnotation } = isNullable ? typeAnnotation.typeAnnotation! : typeAnnotation;
  const least = leastArguments(moduleName, params);
  return {
    faultOf: (args) =>
      args.length >= least && args.length <= params.length
        ? params.map((param, index) => misfit(args[index], param)).find(Boolean)
        : `it takes ${params.length} arguments, and got ${args.length}`,
    reply: () => emptiest(returnTypeAnnotation!, aliases),
  };
}

function schemasOf(folder: string, platform: Platform): (ModuleSchema | ViewSchema)[] {
  const { codegenConfig } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  if (!codegenConfig) return [];
  const sources = join(folder, codegenConfig.jsSrcsDir ?? 'src');
  return Object.values(combineSchemasInFileList([sources], platform, /__tests__/).modules);
}

/** What packages promise in interface files: their modules, and their views with the commands that these know. */
export function readSpecs(folders: string[], platform: Platform) {
  const modules: Record<string, NativeModule> = {};
  const views: Record<string, string[]> = {};
  const other = platform === 'android' ? 'iOS' : 'android';
  for (const schema of folders.flatMap((folder) => schemasOf(folder, platform))) {
    if (schema.type === 'Component') {
      for (const [name, { paperComponentName = name, commands }] of Object.entries(schema.components)) {
        views[paperComponentName] = commands.map((command) => command.name);
      }
      continue;
    }
    const { moduleName, excludedPlatforms = [], aliasMap, spec } = schema;
    // A module in C++ excludes both platforms from the build steps for native code, and is there on both all the same.
    if (excludedPlatforms.length === 1 && excludedPlatforms[0] !== other) continue;
    modules[moduleName] = {
      ...Object.fromEntries(spec.methods.map((method) => [method.name, methodOf(moduleName, method, aliasMap)])),
      ...Object.fromEntries(spec.eventEmitters.map(({ name }) => [name, { reply: () => ({ remove() {} }) }])),
    };
  }
  return { modules, views };
}
