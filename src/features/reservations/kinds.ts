import { events } from '#/services/names/events';

/** What differs between a reserved plot and a reserved unit. */
export const KINDS = {
  plot: {
    tab: 'muhaktatDetails.plotsCount',
    number: 'masterplanWallet.plotNo',
    reference: 'masterplanWallet.plotno',
    parent: 'masterplanWallet.orvane',
    parentId: 'masterplanWallet.masterplanId',
    onHold: 'masterplanWallet.blockAmountMessage',
    noBookings: { text: 'masterplanWallet.notBookPlot', button: 'masterplanWallet.plotBookemptyButtonText' },
    notReserved: 'masterplanWallet.notReserved',
    explore: 'masterplanWallet.explorePlots',
    exploreEvent: events.REFUND_EXPLORE_PLOTS,
    missed: 'masterplanWallet.reserveRejectSuggest',
    suggested: 'muhaktatDetails.suggestedPlots',
    noneLeft: {
      text: 'masterplanWallet.missedItDescription',
      button: 'masterplanWallet.plotBookemptyButtonText',
    },
    exploreOthers: 'masterplanWallet.plotAvailableButtontext',
    exploreOthersEvent: events.REFUND_EXPLORE_MASTERPLANS,
  },
  unit: {
    tab: 'unitReserved.unitsCount',
    number: 'masterplanWallet.RefNo',
    reference: 'unitReserved.unitRefNo',
    parent: 'unitReserved.orvane',
    parentId: 'unitReserved.projectId',
    onHold: 'unitReserved.blockAmountMessage',
    noBookings: { text: 'unitReserved.notBookPlot', button: 'unitReserved.unitBookemptyButtonText' },
    notReserved: 'unitReserved.notReserved',
    explore: 'unitReserved.exploreUnits',
    exploreEvent: events.REFUND_EXPLORE_UNITS,
    missed: 'unitReserved.reserveRejectSuggest',
    suggested: 'unitReserved.suggestedUnits',
    noneLeft: { text: 'unitReserved.missedItDescription', button: 'unitReserved.unitBookemptyButtonTexts' },
    exploreOthers: 'unitReserved.unitAvailableButtontext',
    exploreOthersEvent: events.REFUND_EXPLORE_PROJECTS,
  },
} as const;
