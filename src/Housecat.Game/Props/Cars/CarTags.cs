using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Cars;

public sealed class CarKeyTag : Component, ITag;

/// <summary>On the lock that takes the plate.</summary>
public sealed class LicensePlateTag : Component, ITag;

/// <summary>On the lock that takes the mirror.</summary>
public sealed class SideMirrorTag : Component, ITag;

public sealed class SawTag : Component, ITag;
