using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

// These label places in a location for whoever builds it; no code reads them.

public sealed class AccelerationPlaceMarker : Component;

public sealed class ForceHole : Component;

public sealed class PlaceBordersCreator : Component;

public sealed class PullUpPointsPlacer : Component;
