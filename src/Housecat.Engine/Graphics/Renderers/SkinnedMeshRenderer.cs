using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>
/// Draws a mesh bent by bones and blend shapes. The bending is done on the processor, only when a changed pose is
/// drawn, so every shader works on it and baking needs no device.
/// </summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    /// <summary>As a multiple of where far begins.</summary>
    private const float Farthest = 2;

    private readonly PosedMesh _posed = new();
    private readonly PosedMesh _farPosed = new();
    private readonly PosedMesh _farthestPosed = new();
    private Matrix4x4[] _boneMatrices = [];
    private float[] _weights = [];
    private int _weightsVersion;
    private (int Version, Bounds World)? _bounds;

    public SkinnedMeshRenderer() => CastsShadows = true;

    public Mesh? Mesh { get; set; }

    /// <summary>
    /// Stands in for <see cref="Mesh"/> far from the eye, and casts its shadow. It needs the same bones and blend
    /// shapes.
    /// </summary>
    public Mesh? FarMesh { get; set; }

    /// <summary>
    /// Stands in for <see cref="FarMesh"/> from twice that distance on. It may do without the blend shapes.
    /// </summary>
    public Mesh? FarthestMesh { get; set; }

    /// <summary>One for each of the mesh's bind poses; none when only blend shapes move it.</summary>
    public Transform[] Bones { get; set; } = [];

    public override Bounds Bounds
    {
        get
        {
            if (Mesh is null)
                return new Bounds(Transform.Position, Vector3.Zero);

            var version = ShapeVersion;
            if (_bounds is not { } known || known.Version != version)
                _bounds = known = (version, Measure(Mesh.Skin));
            return known.World;
        }
    }

    public override int ShapeVersion
    {
        get
        {
            var version = HashCode.Combine(Transform.Version, Mesh?.Id, Mesh?.Version, _weightsVersion);
            foreach (var bone in Bones)
                version = HashCode.Combine(version, bone.SceneObject.InstanceId, bone.Version);
            return version;
        }
    }

    /// <summary>Takes the bones, as they stand now, to be the pose that the mesh was modelled in.</summary>
    public void Bind(Mesh mesh, params Transform[] bones)
    {
        mesh.BindPoses = [.. bones.Select(bone => Transform.LocalToWorld * bone.WorldToLocal)];
        (Mesh, Bones) = (mesh, bones);
    }

    public float GetBlendShapeWeight(int index) => (uint)index < _weights.Length ? _weights[index] : 0;

    /// <param name="weight">From 0 to <see cref="BlendShape.FullWeight"/>, which is 100.</param>
    public void SetBlendShapeWeight(int index, float weight)
    {
        if (index < 0 || GetBlendShapeWeight(index) == weight)
            return;

        if (index >= _weights.Length)
            Array.Resize(ref _weights, index + 1);
        _weights[index] = weight;
        _weightsVersion++;
    }

    /// <summary>
    /// Fills a mesh with the present pose, such that a mesh renderer on this object would look the same.
    /// </summary>
    public void Bake(Mesh into)
    {
        var mesh = Mesh ?? throw new InvalidOperationException($"{this} has no mesh.");
        into.TakeUnposed(mesh);
        Pose(mesh, into, bounds: null);
        into.BindPoses = [];
        into.BlendShapes.Clear();
    }

    internal override VertexLayout Layout => Mesh is null ? base.Layout : Mesh.Skin.Layout;

    public override Geometry GetGeometry(in CameraView view) => Mesh is null ? default : Posed(Mesh, _posed);

    public override Geometry GetFarGeometry(in CameraView view, float distance) =>
        distance < 1 ? GetGeometry(view)
        : FarthestMesh is not null && distance >= Farthest ? Posed(FarthestMesh, _farthestPosed)
        : FarMesh is not null ? Posed(FarMesh, _farPosed)
        : GetGeometry(view);

    internal override Geometry GetShadowGeometry(in CameraView view, float distance) =>
        GetFarGeometry(view, MathF.Max(1, distance));

    /// <summary>
    /// Unpacks all meshes now, as that takes longer than the frame in which a character comes into sight.
    /// </summary>
    protected override void OnWake()
    {
        _ = (Mesh?.Skin, FarMesh?.Skin, FarthestMesh?.Skin);
    }

    protected override void OnDestroy()
    {
        _posed.Dispose();
        _farPosed.Dispose();
        _farthestPosed.Dispose();
        (Mesh, FarMesh, FarthestMesh) = (null, null, null);
    }

    protected internal override void OnClonedFrom(Component original, Cloner cloner)
    {
        base.OnClonedFrom(original, cloner);
        _weights = [.. ((SkinnedMeshRenderer)original)._weights];
    }

    private Geometry Posed(Mesh mesh, PosedMesh posed)
    {
        if (posed.Show(mesh, ShapeVersion))
            Pose(mesh, posed.Mesh, mesh.Bounds);
        return new Geometry(posed.Mesh, Transform.LocalToWorld);
    }

    private void Pose(Mesh mesh, Mesh into, Bounds? bounds)
    {
        if (Bones.Length != 0 && Bones.Length != mesh.BindPoses.Length)
            throw new InvalidOperationException(
                $"{this} has {Bones.Length} bones for {mesh.BindPoses.Length} bind poses."
            );

        if (_boneMatrices.Length != Bones.Length)
            _boneMatrices = new Matrix4x4[Bones.Length];
        var worldToLocal = Transform.WorldToLocal;
        for (var i = 0; i < Bones.Length; i++)
            _boneMatrices[i] = mesh.BindPoses[i] * Bones[i].LocalToWorld * worldToLocal;
        mesh.Skin.Pose(_boneMatrices, _weights, into, bounds);
    }

    private Bounds Measure(Skin skin)
    {
        Bounds? all = null;
        for (var i = 0; i < Math.Min(Bones.Length, skin.BoneBounds.Length); i++)
        {
            if (skin.BoneBounds[i]?.Transformed(Bones[i].LocalToWorld) is not { } part)
                continue;
            part.Encapsulate(all ?? part);
            all = part;
        }
        return all ?? skin.RestBounds.Transformed(Transform.LocalToWorld);
    }
}
