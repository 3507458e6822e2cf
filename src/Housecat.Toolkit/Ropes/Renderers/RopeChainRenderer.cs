using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes.Renderers;

/// <summary>Shows a rope as links, each at right angles to the last, in one draw that is culled as a whole.</summary>
public sealed class RopeChainRenderer : BaseRopeRenderer
{
    /// <summary>Modelled along Y, about its middle.</summary>
    public Mesh? link;

    /// <summary>Metres. It is stretched to reach from one point of the rope to the next; with 0 it is not.</summary>
    public float linkLength;
    public Material? linkMaterial;

    /// <summary>Its roll twists the chain, the more towards the end.</summary>
    public Transform? plug;

    private InstancedRenderer? _links;

    public static bool IsVisibleInCamera(Camera camera, Bounds bounds) => camera.View.Frustum.Intersects(bounds);

    public override void Initialize(Rope rope)
    {
        _links = SceneObject.GetOrAdd<InstancedRenderer>();
        (_links.Mesh, _links.SharedMaterials) = (link, linkMaterial is null ? [] : [linkMaterial]);
        UpdateRender(rope);
    }

    public override void UpdateRender(Rope rope)
    {
        var (points, roll) = (rope.Points, plug?.LocalRotation ?? Quaternion.Identity);
        _links!.Instances.Clear();
        for (var i = 0; i < points.Length - 1; i++)
        {
            var along = points[i + 1] - points[i];
            var align = Quaternion.FromTo(Vector3.UnitX, along.Normalized);
            var size = Vector3.One.WithY(linkLength > 0 ? along.Length() / linkLength : 1);
            var turn = Quaternion.Euler(i % 2 * 90, 0, 90);
            var share = Quaternion.Normalize(roll with { Z = roll.Z * i / (points.Length - 1) });
            var twist = Quaternion.Euler(0, -share.EulerAngles.Z, 0);
            _links.Instances.Add(Matrix4x4.TRS(points[i] + along / 2, twist * align * turn, size));
        }
    }
}
