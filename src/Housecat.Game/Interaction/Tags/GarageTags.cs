using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Interaction.Tags;

// The markers by which tasks, awards and hints find the things of the garage.

public sealed class HouseKeyTag : Component, ITag;

public sealed class HouseLockTag : Component, ITag;

public sealed class StreetKeyTag : Component, ITag;

public sealed class StreetLockTag : Component, ITag;
