using Housecat.Toolkit.Helpers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Painting.Sponges;

/// <summary>Dirt for a sponge to wipe off.</summary>
public sealed class DirtTag : Component, ITag;
