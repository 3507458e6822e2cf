using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>A scrap that no paw takes, and that nobody minds.</summary>
public sealed class Rubble : Component, ITag;
