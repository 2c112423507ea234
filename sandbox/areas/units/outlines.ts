import { type Ask, route, Stop } from '../../server/route';
import { DEVELOPMENTS } from '../../world/developments';
import type { Plan } from '../../world/records';

const AVAIL = { available: 'A', reserved: 'R', sold: 'S' };

/** The `kmlUrl` of a plan's detail record. */
export const outlineAddress = ({ id }: Plan, { origin }: Pick<Ask, 'origin'>) =>
  id === DEVELOPMENTS.planWithoutOutlines ? undefined : `${origin}/files/plans/${id}/outlines.json`;

const featureOf = (
  { id, number, outline }: Plan['foreignPlots'][number],
  avail: string,
  userId?: number,
) => ({
  type: 'Feature',
  id,
  properties: { avail, userId, planNo: number },
  geometry: { type: 'Polygon', coordinates: [outline] },
});

export const outlines = [
  route('GET', '/files/plans/:id/outlines.json', ({ state, params }, reply) => {
    const plan = state.world.find(params.id ?? '');
    if (plan?.type !== 'plan') throw new Stop(404, 'No such plan');
    reply.header('cache-control', 'no-store');
    return {
      type: 'FeatureCollection',
      features: [
        ...plan.plots.map(plot => featureOf(plot, AVAIL[plot.status], plot.holder?.userId)),
        ...plan.foreignPlots.map(plot => featureOf(plot, 'NW')),
      ],
    };
  }),
];
