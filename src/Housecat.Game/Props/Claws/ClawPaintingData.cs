using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Claws;

/// <summary>
/// One claw, whose blade runs between two points. The second is the tip, and looks the way the claw points.
/// </summary>
public sealed class ClawPaintingData(Transform from, Transform to)
{
    public bool isTouching;

    /// <summary>Metres; 0 until it has first scratched.</summary>
    public float size;
    public Vector3 lastWorldPosFrom;
    public Vector3 lastWorldPosTo;

    public Transform From => from;

    public Transform To => to;

    /// <summary>The body that it was on a frame ago, and where on it.</summary>
    internal (PhysicsBody Body, Vector3 LocalPoint)? Last { get; set; }
}
