/** The version of the app and the date of its build. */
export const getAppVersion = async () => ({ version: __APP_VERSION__, buildNumber: __BUILD_NUMBER__ });
