using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.People.Clothes;

/// <summary>
/// Fills the space round the legs for as long as its owner stands, and that between the thighs and the floor while she sits,
/// so that a cat can lie in the lap, and neither slides nor walks into the skirt.
/// </summary>
public sealed class SkirtFilling : Behaviour
{
    // Metres.
    private const float LevelThighs = 0.12f;
    private const float LeastShin = 0.15f;
    private const float Thickness = 0.05f;
    private const float PastKnees = 0.1f;
    private const float PastThighs = 0.1f;

    /// <summary>The part of a thigh's length by which the hips are above the knees of somebody who stands or walks.</summary>
    private const float SteepThighs = 0.85f;

    internal BoxCollider lap;

    /// <summary>The skirt of somebody who stands. It moves with the hips.</summary>
    internal Collider bell;

    // Of the left leg and the right.
    internal (Transform Left, Transform Right) hips;
    internal (Transform Left, Transform Right) knees;
    internal (Transform Left, Transform Right) ankles;

    protected override void OnWake() => lap.Enabled = bell.Enabled = false;

    protected override void OnPhysicsStep()
    {
        var (hip, knee, ankle) = (Middle(hips), Middle(knees), Middle(ankles));
        var isSeated = MathF.Abs(hip.Y - knee.Y) < LevelThighs && knee.Y - ankle.Y > LeastShin;
        if (isSeated != lap.Enabled)
        {
            lap.Enabled = false;
            if (isSeated)
                FillLap(hip, knee, ankle.Y);
        }

        var isUpright = hip.Y - knee.Y > SteepThighs * Vector3.Distance(hip, knee) && knee.Y - ankle.Y > LeastShin;
        if (isUpright != bell.Enabled)
            bell.Enabled = isUpright && !HoldsCat(bell.Bounds.Centre, bell.Bounds.Extents, Quaternion.Identity);
    }

    private static Vector3 Middle((Transform Left, Transform Right) pair) =>
        (pair.Left.Position + pair.Right.Position) / 2f;

    private void FillLap(Vector3 hip, Vector3 knee, float bottom)
    {
        var (ahead, top) = ((knee - hip).WithY(0f), MathF.Max(hip.Y, knee.Y) + Thickness);
        var front = knee + ahead.Normalized * PastKnees;
        var size = new Vector3(
            Vector3.Distance(knees.Left.Position, knees.Right.Position) + 2f * PastThighs,
            top - bottom,
            ahead.Length() + PastKnees
        );
        var (centre, turn) = (((hip + front) / 2f).WithY((top + bottom) / 2f), Quaternion.LookRotation(ahead));

        if (HoldsCat(centre, size / 2f, turn))
            return;

        Transform.SetPose(centre, turn);
        (lap.Size, lap.Enabled) = (size, true);
    }

    /// <summary>A cat that is there already may first come out.</summary>
    private bool HoldsCat(Vector3 centre, Vector3 extents, Quaternion turn) =>
        Physics.CheckBox(centre, extents, turn, LayerMask.Of(GameLayers.LocomotionBody), QueryTriggers.Ignore);
}
