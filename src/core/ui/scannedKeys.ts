/** Only the browser gives the keys that no field takes to the button tapped last. */
export function keepScansFromButtons(): void {}
