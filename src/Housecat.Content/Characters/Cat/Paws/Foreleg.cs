using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>The bones of one foreleg. At rest it lies along +Z, pads down, with its wrist at the eye.</summary>
internal sealed class Foreleg
{
    public const int ToeCount = 4;
    public const float ElbowZ = -0.17f;
    public const float ShoulderZ = -0.34f;

    /// <summary>Pads up and a little inwards: how the paw lies against the target that it holds a thing at.</summary>
    public static readonly Quaternion Offering = Quaternion.Euler(-22, -22, -158);

    public Foreleg(PawSide side, SceneObject parent)
    {
        Root = Bone(side.Leg, parent.Transform, Vector3.Zero);
        Socket = Bone("Socket", Root, new(0, 0, ShoulderZ));
        Shoulder = Bone("Shoulder", Root, new(0, 0, ShoulderZ));
        Elbow = Bone("Elbow", Shoulder, new(0, 0, ElbowZ - ShoulderZ));
        Wrist = Bone("Wrist", Elbow, new(0, 0, -ElbowZ));

        // The two turns cancel, until a constraint turns the wrist to its target.
        var cuff = Bone("Cuff", Wrist, Vector3.Zero);
        (Wrist.LocalRotation, cuff.LocalRotation) = (Quaternion.Inverse(Offering), Offering);
        Paw = Bone(side.Paw, cuff, Vector3.Zero);
        Palm = Bone("Palm", Paw, Vector3.Zero);

        // Each toe and claw has two bones: the outer for the leg's animator, the inner for the poser's.
        for (var i = 0; i < ToeCount; i++)
        {
            Toes[i] = Bone(ToeTip(i), Bone(side.Toe(i), Palm, Knuckle(i)), Vector3.Zero);
            Claws[i] = Bone(ClawTip(i), Bone(side.Claw(i), Toes[i], Vector3.Zero), Vector3.Zero);
        }
    }

    public Transform Root { get; }

    /// <summary>Where the shoulder is until the paw reaches far and takes it along.</summary>
    public Transform Socket { get; }

    public Transform Shoulder { get; }

    public Transform Elbow { get; }

    public Transform Wrist { get; }

    public Transform Paw { get; }

    public Transform Palm { get; }

    public Transform[] Toes { get; } = new Transform[ToeCount];

    public Transform[] Claws { get; } = new Transform[ToeCount];

    public static string ToeTip(int index) => $"ToeTip{index}";

    public static string ClawTip(int index) => $"ClawTip{index}";

    /// <summary>-1 for the leftmost toe, 1 for the rightmost.</summary>
    public static float Across(int toe) => toe * 2f / (ToeCount - 1) - 1;

    public static Vector3 Knuckle(int toe)
    {
        var across = Across(toe);
        return new(across * 0.0215f, 0.004f - 0.004f * across * across, 0.045f - 0.011f * across * across);
    }

    public static Transform Bone(string name, Transform parent, Vector3 position)
    {
        var bone = new SceneObject(name, parent.SceneObject).Transform;
        bone.LocalPosition = position;
        return bone;
    }
}
