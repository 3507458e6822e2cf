using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Navigation;

/// <summary>
/// A named place that actors walk to. The presence area on the same object tells when they are there.
/// </summary>
public sealed class LocationPointTag : Component, ITag
{
    internal int pointTag;
    internal Transform pathPoint;

    public int PointTag => pointTag;

    public Transform Point => pathPoint;

    public DistanceCheckArea DistanceCheckArea => field ??= Require<DistanceCheckArea>();
}
