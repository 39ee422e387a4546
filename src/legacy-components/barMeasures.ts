/** Plain layout points: the bars keep their height on every width of phone. */
export const IOS = {
  statusBar: { height: 0, paddingLeft: 8, paddingRight: 8 },
  navigationBar: { height: 44, paddingLeft: 8, paddingRight: 8 },
} as const;

export default { IOS };
