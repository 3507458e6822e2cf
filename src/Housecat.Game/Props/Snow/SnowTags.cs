using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Snow;

/// <summary>On the colliders that count as a snowball's target.</summary>
public sealed class SnowballsAimTag : Component, ITag;

public sealed class SnowmanPart : Component;
