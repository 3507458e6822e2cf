using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.Garage;

// A repair can be done only once in a visit, so what it needs is kept back until its chapter asks for it.

public sealed class RepairKitTag : Component, ITag;

public sealed class TrimKitTag : Component, ITag;

public sealed class RoostTag : Component, ITag;

// Each is on a job and on what it takes.

public sealed class ToolboxHintTag : Component, ITag;

public sealed class WayHomeHintTag : Component, ITag;

public sealed class PumpHintTag : Component, ITag;

public sealed class AxleHintTag : Component, ITag;

public sealed class BoltsHintTag : Component, ITag;

public sealed class DentHintTag : Component, ITag;

public sealed class AtticStairsHintTag : Component, ITag;

public sealed class TeaPartyHintTag : Component, ITag;

public sealed class PlateHintTag : Component, ITag;

public sealed class MirrorHintTag : Component, ITag;

public sealed class SpoilerHintTag : Component, ITag;

public sealed class GloveBoxHintTag : Component, ITag;

public sealed class CarPaintHintTag : Component, ITag;

public sealed class IgnitionHintTag : Component, ITag;

public sealed class WayOutHintTag : Component, ITag;
