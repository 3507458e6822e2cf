using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Painting.Sponges;

/// <summary>Dirt for a sponge to wipe off.</summary>
public sealed class DirtTag : Component, ITag;
