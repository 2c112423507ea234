/** Values of a purchase of property insights and of the events around it. */
export const insights = {
  PROPERTY_INSIGHTS: 'property-insight',
  INSIGHT_PACKAGES: 'property-insight-package',
  PRODUCT_TYPE_ORDER: 'property-insight-order',
  FRESH: 'fresh',
  SAR: 'sar',
  SELVAR: 'Selvar',
  PENDING: 'pending',
  SUCCESS: 'success',
  CANCELLED: 'cancelled',
  UPGRADE_PACKAGE: 'upgrade_plan',
  PROPERTY_INSIGHTS_FLAG: 'PropertyInsights',
  LEAD: 'Lead',
  PV_GRAPH: 'PV_graph',
  PV_GRAPH_DISPLYED: 'is_PV_PF_graph_displayed',
} as const;
