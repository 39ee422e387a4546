// Every unit test runs with the settings that the local marketplace would hand to the browser build.
Object.assign(globalThis, {
  __TARVO_SETTINGS__: { ENV: 'STAGE', API_URL: 'http://127.0.0.1:1/', CLOUDINARY_CLOUD_NAME: 'tarvo' },
});
