/*
 * Copies material and mesh, or local pose, from each renderer in one array to the renderer at the
 * same index in the other. If the arrays differ in length, the extra entries of the longer one are
 * ignored.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For building scenes: copies looks or poses between renderers that are paired by index.</summary>
public sealed class MeshDataTransfer : Component
{
    internal MeshRenderer[] to = [];
    internal MeshRenderer[] from = [];

    public void Transfer()
    {
        foreach (var (target, source) in to.Zip(from))
        {
            (target.SharedMaterial, target.Mesh) = (source.SharedMaterial, source.Mesh);
            // Keeps the collision shape in step with the new mesh, where the target has a mesh
            // collider.
            target.Get<MeshCollider>()?.Mesh = source.Mesh;
        }
    }

    public void TransferPoses()
    {
        foreach (var (target, source) in to.Zip(from))
            target.Transform.SetLocalPose(source.Transform.LocalPosition, source.Transform.LocalRotation);
    }
}
