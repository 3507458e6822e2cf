using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Insects;

/// <summary>Where bees go for a sticky dog.</summary>
public sealed class DogTargetTag : Component, ITag;
