import type { CrashReportOptions } from '@/platform/crashReports';
import { phone } from '@/platform/phone';

const API = 'https://api.example';

test.each([
  [`${API}/places/app?latitude=-13.00555&bairro=Barra`, `${API}/places/app`],
  [`${API}/usuarios/codigoLogin/5571900000001`, `${API}/usuarios/codigoLogin/*`],
  [`${API}/usuarios/a10000000000000000000001/token-v2`, `${API}/usuarios/a10000000000000000000001/token-v2`],
])('a crash report names the request %s as %s', (url, reported) => {
  phone.records = {};
  Object.assign(globalThis, { __TARVO_SETTINGS__: { ENV: 'PROD' } });
  jest.isolateModules(() => require('./crashReporting').startCrashReports());
  const [{ options }] = phone.records.crashReports as [{ options: CrashReportOptions }];
  const request = { method: 'GET', status_code: 200 };
  expect(options.beforeBreadcrumb({ data: { ...request, url } })).toEqual({ data: { ...request, url: reported } });
});
