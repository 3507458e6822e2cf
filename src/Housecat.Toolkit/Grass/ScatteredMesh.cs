using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Grass;

/// <summary>
/// The copies of one mesh on a surface. Each has a fixed place; a job decides which of them a camera sees.
/// </summary>
public sealed class ScatteredMesh : IParallelJob, IDisposable
{
    /// <summary>Metres from the eye up to which a near shape is drawn.</summary>
    public const float Near = 1.3f;

    /// <summary>Metres from the eye at which a far shape takes over, if it isn't seen from above.</summary>
    public const float Far = 3;

    /// <summary>Of the eye's distance, how high it may be for that.</summary>
    private const float LowView = 0.15f;

    private const float SizeSpread = 0.25f;
    private const float ShadeSpread = 0.16f;

    /// <summary>Of the way from close to far, the share over which a blade shrinks away, so that none pops.</summary>
    private const float ShrinkingShare = 0.2f;

    private const int BladesToABatch = 4096;

    private readonly InstancingSurface _surface;
    private readonly Mesh _mesh;
    private readonly Mesh? _nearMesh;
    private readonly Mesh? _farMesh;
    private readonly Material[] _materials;
    private readonly Blade[] _blades;

    /// <summary>For the present camera; 0 for a blade that it doesn't draw.</summary>
    private readonly float[] _heights;
    private readonly Vector3 _reach;
    private readonly float _nearness;
    private Frustum _frustum;
    private Vector3 _eye;
    private GrassCulling _culling;

    internal ScatteredMesh(InstancingSurface surface, MeshInstancer.Instance kind, int seed)
    {
        (_surface, _mesh, _nearMesh, _farMesh) = (surface, kind.Mesh!, kind.NearMesh, kind.FarMesh);
        (_materials, _nearness) = (kind.Materials, 1 / kind.Reach);
        _reach = new Vector3((_mesh.Bounds.Centre.Length() + _mesh.Bounds.Extents.Length()) * (1 + SizeSpread));
        _heights = new float[Math.Max(1, kind.Density) * InstancerRendererFeature.THREAD_COUNT];
        var random = new SeededRandom(seed);
        _blades = [.. _heights.Select(_ => Plant(random))];
    }

    /// <summary>What the last camera drew, but for those below.</summary>
    public InstanceBuffer InstanceBuffer { get; } = new();

    /// <summary>Those that it drew in their near shape.</summary>
    public InstanceBuffer NearInstances { get; } = new();

    /// <summary>Those that it drew in their far shape.</summary>
    public InstanceBuffer FarInstances { get; } = new();

    void IParallelJob.Execute(int index)
    {
        ref readonly var blade = ref _blades[index];
        var grass = _surface.ShownColourAt(blade.Spot);
        var position = blade.Place.Translation;
        var farness = Scalar.InverseLerp(_culling.Close, _culling.Far, Vector3.Distance(_eye, position) * _nearness);
        var size = Scalar.Clamp01((blade.Reach - farness) / ShrinkingShare);
        var isSeen =
            size > 0
            && MathF.Min(grass.X, grass.Y) >= _culling.Scale
            && _frustum.Intersects(new Bounds(position, _reach * 2));
        _heights[index] = isSeen ? grass.X * size : 0;
    }

    public void Dispose()
    {
        InstanceBuffer.Dispose();
        NearInstances.Dispose();
        FarInstances.Dispose();
    }

    internal void Draw(CommandBuffer commands, JobSystem jobs, in CameraView view, GrassCulling culling)
    {
        (_frustum, _eye, _culling) = (view.Frustum, view.Position, culling);
        jobs.ScheduleParallel(this, _blades.Length, BladesToABatch).Complete();

        InstanceBuffer.Clear();
        NearInstances.Clear();
        FarInstances.Clear();
        for (var i = 0; i < _blades.Length; i++)
        {
            if (_heights[i] <= 0)
                continue;

            var place = _blades[i].Place;
            var instances = InstancesAt(place.Translation);
            place.M22 *= _heights[i];
            instances.Add(place, _blades[i].Shade);
        }
        Draw(commands, _mesh, InstanceBuffer);
        if (_nearMesh is not null)
            Draw(commands, _nearMesh, NearInstances);
        if (_farMesh is not null)
            Draw(commands, _farMesh, FarInstances);
    }

    private InstanceBuffer InstancesAt(Vector3 place)
    {
        var distance = Vector3.Distance(_eye, place);
        if (_nearMesh is not null && distance < Near)
            return NearInstances;
        var isFar = distance > Far && _eye.Y - place.Y < distance * LowView;
        return isFar && _farMesh is not null ? FarInstances : InstanceBuffer;
    }

    private void Draw(CommandBuffer commands, Mesh mesh, InstanceBuffer instances)
    {
        if (instances.Count == 0)
            return;
        for (var part = 0; part < Math.Min(mesh.SubMeshes.Length, _materials.Length); part++)
            commands.DrawInstanced(mesh, instances, _materials[part], part);
    }

    private Blade Plant(SeededRandom random)
    {
        var spot = _surface.PickSpot(random);
        var size = new Vector3(1 + random.Range(-SizeSpread, SizeSpread));
        var place = Matrix4x4.TRS(
            spot.Blend(_surface.PositionsArray),
            Quaternion.Euler(0, random.Value * 360, 0),
            size
        );
        var shade = 1 - random.Value * ShadeSpread;
        return new Blade(spot, place, new Colour(shade, shade, shade, 1), random.Range(ShrinkingShare, 1));
    }

    /// <param name="Reach">How far from close to far it is still drawn.</param>
    private readonly record struct Blade(SurfaceSpot Spot, Matrix4x4 Place, Colour Shade, float Reach);
}
