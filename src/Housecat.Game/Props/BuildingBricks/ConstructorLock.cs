using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.BuildingBricks;

/// <summary>A point of a building piece, on a direct child with a collider, onto which a key snaps.</summary>
public sealed class ConstructorLock : Component
{
    public Collider Collider => field ??= Require<Collider>();

    [Uncalled]
    public ConstructorElement? ConstructorElement => field ??= GetInParent<ConstructorElement>();
}
