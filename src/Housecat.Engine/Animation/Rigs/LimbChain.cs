using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>A limb of one figure.</summary>
/// <param name="Bend">Where the middle joint goes when the limb is straight, in the upper bone's space.</param>
internal readonly record struct LimbChain(Transform Upper, Transform Lower, Transform End, Vector3 Bend)
{
    public float Length =>
        Vector3.Distance(Upper.Position, Lower.Position) + Vector3.Distance(Lower.Position, End.Position);

    public static LimbChain? Find(SceneObject figure, Limb limb) =>
        (figure.FindNamed(limb.Upper), figure.FindNamed(limb.Lower), figure.FindNamed(limb.End))
            is ({ } upper, { } lower, { } end)
            ? new LimbChain(upper.Transform, lower.Transform, end.Transform, limb.Bend)
            : null;

    public void Reach(IkGoal goal) => Reach(goal.Position, goal.PositionWeight, goal.Rotation, goal.RotationWeight);

    /// <summary>The end keeps its animated world rotation as far as it is not given one.</summary>
    public void Reach(Vector3 position, float positionWeight, Quaternion rotation, float rotationWeight)
    {
        if (positionWeight <= 0 && rotationWeight <= 0)
            return;
        var endRotation = Quaternion.SlerpClamped(End.Rotation, rotation, rotationWeight);
        Reach(Vector3.LerpClamped(End.Position, position, positionWeight));
        End.Rotation = endRotation;
    }

    public void Reach(Vector3 position)
    {
        var bend = LimbBend.Solve(Upper.Position, Lower.Position, End.Position, position, Upper.Rotation * Bend);
        Lower.Rotation = bend.Hinge * Lower.Rotation;
        Upper.Rotation = bend.Swing * Upper.Rotation;
    }
}
