const aheadOfUtc = 8 * 3600_000;

/** yyyy-MM-dd hh:mm:ss in China, whose days the company's shifts are counted in, whatever zone the device is set to. */
export const companyTime = () =>
  new Date(Date.now() + aheadOfUtc).toISOString().slice(0, 19).replace('T', ' ');

export const companyDay = () => companyTime().slice(0, 10);
