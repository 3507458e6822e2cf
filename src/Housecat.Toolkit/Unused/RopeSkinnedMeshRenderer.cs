using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Ropes;
using Housecat.Toolkit.Ropes.Renderers;

namespace Housecat.Toolkit.Unused;

/// <summary>Shows a rope by putting a skinned mesh's bones on its particles, each with its Y along the rope.</summary>
public sealed class RopeSkinnedMeshRenderer : BaseRopeRenderer
{
    /// <summary>No more than there are particles.</summary>
    public Transform[] skinnedBones = [];

    public override void Initialize(Rope rope) => UpdateRender(rope);

    public override void UpdateRender(Rope rope)
    {
        for (var i = 0; i < skinnedBones.Length; i++)
        {
            skinnedBones[i].Position = rope.Points[i];
            if (i < skinnedBones.Length - 1)
                skinnedBones[i].Rotation = Quaternion.LookRotation(
                    Vector3.UnitZ,
                    (rope.Points[i + 1] - rope.Points[i]).Normalized
                );
        }
    }
}
