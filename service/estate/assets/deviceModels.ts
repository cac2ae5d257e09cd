/**
 * Describes device models as a tree: factories stand beside the classes, and each class holds
 * types, each type its specifications, and each specification its properties with the values to
 * choose from. The small builders below keep the tree readable and give its nodes their field
 * names.
 */
type Property = { readonly Name: string; readonly Values: readonly string[]; readonly Unit: string }

/**
 * Each value gets its unit, so '400' with 'V' becomes '400V'. An empty value stays empty and does
 * not turn into a bare unit.
 */
const property = (Name: string, Unit: string, ...Values: readonly string[]): Property => ({
  Name,
  Unit,
  Values: Values.map(value => value && value + Unit),
})

/**
 * Without properties the list is empty, not absent.
 */
const model = (Name: string, ...Properties: readonly Property[]) => ({ Name, Properties })
const type = (Name: string, ...Specifications: readonly ReturnType<typeof model>[]) => ({
  Name,
  Specifications,
})

const VOLTAGE = property('额定电压', 'V', '400')

/** What can be chosen for a device that is entered by hand. */
export const deviceModels = {
  Factories: ['塔沃电气', '北辰开关', '华川电器', '远东变压器'],
  DeviceClassDtos: [
    {
      Name: '框架断路器及负荷开关',
      DeviceTypes: [
        type(
          '框架断路器',
          model('TW2-1600', property('额定电流', 'A', '1000', '1250', '1600'), VOLTAGE),
          model('TW2-2500', property('额定电流', 'A', '2000', '2500'), VOLTAGE),
        ),
        type('负荷开关', model('TF2-630', property('额定电流', 'A', '400', '630'))),
      ],
    },
    {
      Name: '塑壳断路器及负荷开关',
      DeviceTypes: [
        type(
          '塑壳断路器',
          model('TS1-250', property('壳架电流等级', 'A', '100', '160', '250')),
          model('TS1-630', property('壳架电流等级', 'A', '400', '630')),
        ),
      ],
    },
    {
      Name: '变压器',
      DeviceTypes: [type('干式变压器', model('', property('额定容量', 'kVA', '')))],
    },
    {
      Name: '变频与驱动',
      DeviceTypes: [
        type('变频器', model('TD300'), model('TD500')),
        type('软启动器', model('TQ100')),
      ],
    },
  ],
}
