using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>A scrap that no paw takes, nor minds: what lies under it can be had all the same.</summary>
public sealed class Rubble : Component, ITag;
