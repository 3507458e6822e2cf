using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Interaction.Tags;

public sealed class DogTargetTag : Component, ITag;
