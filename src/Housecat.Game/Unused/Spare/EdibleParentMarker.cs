using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps an edible's rigid body out of the sleeping and waking of the prop around it.</summary>
public sealed class EdibleParentMarker : Component, IKeepsOwnBody;
