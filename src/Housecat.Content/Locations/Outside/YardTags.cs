/*
 * Empty component types that mark single objects in the yard. None holds data or behaviour, so the
 * type alone carries the meaning: an object is marked by giving it the component, and other code
 * picks it out by asking for that type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.Outside;

public sealed class BlenderHintTag : Component, ITag;

public sealed class CatnipHintTag : Component, ITag;

public sealed class CatnipSeedsTag : Component, ITag;

public sealed class GardenPlugTag : Component, ITag;

public sealed class HarbeckHintTag : Component, ITag;

public sealed class HeapHintTag : Component, ITag;

public sealed class KeptGunTag : Component, ITag;

public sealed class LawnTreasureTag : Component, ITag;

public sealed class MailHintTag : Component, ITag;

public sealed class OilCanTag : Component, ITag;

public sealed class RepairHintTag : Component, ITag;

public sealed class SeedsHintTag : Component, ITag;

public sealed class SpareKeyTag : Component, ITag;

public sealed class StainTag : Component, ITag;

public sealed class WashingHintTag : Component, ITag;

public sealed class WashingTag : Component, ITag;
