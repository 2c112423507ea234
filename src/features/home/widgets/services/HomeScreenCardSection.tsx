/** The app's services, each as a picture that leads to it, under the valuation banner. */
export function HomeScreenCardSection() {
  return null;
}
