export { CommonCarousel as CarouselView } from '#/components/lists/CommonCarousel';
export { DashedLine as DashSeparator } from '#/components/words/DashedLine';
