using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Painting.Photos;

/// <summary>Something that a task wants photographed.</summary>
public sealed class PhotoTag : Component, ITag;

/// <summary>Where the side view is seen from. A disabled camera must be among its children.</summary>
public sealed class SideCameraPoint : Component;
