using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.People.Clothes;

/// <summary>
/// Fills the space between the thighs and the floor for as long as its owner sits, so that a cat can lie in the lap, and
/// neither slides nor walks into the skirt.
/// </summary>
public sealed class Lap : Behaviour
{
    // Metres.
    private const float LevelThighs = 0.12f;
    private const float LeastShin = 0.15f;
    private const float Thickness = 0.05f;
    private const float PastKnees = 0.1f;
    private const float PastThighs = 0.1f;

    internal BoxCollider filling;

    // Of the left leg and the right.
    internal (Transform Left, Transform Right) hips;
    internal (Transform Left, Transform Right) knees;
    internal (Transform Left, Transform Right) ankles;

    protected override void OnWake() => filling.Enabled = false;

    protected override void OnPhysicsStep()
    {
        var (hip, knee, ankle) = (Middle(hips), Middle(knees), Middle(ankles));
        var isSeated = MathF.Abs(hip.Y - knee.Y) < LevelThighs && knee.Y - ankle.Y > LeastShin;
        if (isSeated == filling.Enabled)
            return;

        filling.Enabled = false;
        if (isSeated)
            Fill(hip, knee, ankle.Y);
    }

    private static Vector3 Middle((Transform Left, Transform Right) pair) =>
        (pair.Left.Position + pair.Right.Position) / 2f;

    private void Fill(Vector3 hip, Vector3 knee, float bottom)
    {
        var (ahead, top) = ((knee - hip).WithY(0f), MathF.Max(hip.Y, knee.Y) + Thickness);
        var front = knee + ahead.Normalized * PastKnees;
        var size = new Vector3(
            Vector3.Distance(knees.Left.Position, knees.Right.Position) + 2f * PastThighs,
            top - bottom,
            ahead.Length() + PastKnees
        );
        var (centre, turn) = (((hip + front) / 2f).WithY((top + bottom) / 2f), Quaternion.LookRotation(ahead));

        // A cat that is there already may first come out.
        if (Physics.CheckBox(centre, size / 2f, turn, LayerMask.Of(GameLayers.LocomotionBody), QueryTriggers.Ignore))
            return;

        Transform.SetPose(centre, turn);
        (filling.Size, filling.Enabled) = (size, true);
    }
}
