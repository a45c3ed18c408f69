declare const __APP_VERSION__: string;
declare const __BUILD_NUMBER__: string;

interface ImportMetaEnv {
  readonly VITE_CONTACT_PAGE?: string;
  readonly VITE_STORE_LISTING?: string;
}
