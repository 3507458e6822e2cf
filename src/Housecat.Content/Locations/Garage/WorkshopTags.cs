using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.Garage;

// By these the workshop's and the gym's tasks find their things.

public sealed class FuseBoxHintTag : Component, ITag;

public sealed class WireSocketTag : Component, ITag;

public sealed class CraneLeverHintTag : Component, ITag;

public sealed class CraneHintTag : Component, ITag;

public sealed class TargetHintTag : Component, ITag;

/// <summary>On the mechanic's best score, which hangs over the cat's.</summary>
public sealed class OldRecordTag : Component, ITag;

public sealed class CampJamTag : Component, ITag;

public sealed class GasValveHintTag : Component, ITag;

public sealed class ShaftHintTag : Component, ITag;

public sealed class TreadmillHintTag : Component, ITag;

public sealed class SummitHintTag : Component, ITag;

public sealed class BagHintTag : Component, ITag;

public sealed class ReactionHintTag : Component, ITag;

public sealed class GlovesHintTag : Component, ITag;

public sealed class StrengthHintTag : Component, ITag;

public sealed class DummyHintTag : Component, ITag;
