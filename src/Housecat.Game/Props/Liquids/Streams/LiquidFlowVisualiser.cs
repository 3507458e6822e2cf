/*
 * Holds the path and settings of one stream and turns them into a mesh on demand. OnWake creates
 * the generator and so must run before UpdateMesh, which refreshes the path's frames before the
 * generator reads them, then copies the buffer into a mesh made on first use.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>Shows a stream's arc as a tube, in the mesh renderer beside it.</summary>
public sealed class LiquidFlowVisualiser : Behaviour
{
    public bool IsFreeFlow;

    /// <summary>The path that it starts with.</summary>
    internal Transform[] _points = [];
    internal readonly StreamPath pathData = new();
    internal readonly TubeSettings meshSettings = new();

    private readonly MeshBuilder meshData = new();
    private LiquidFlowMeshGenerator _liquidFlowMeshGenerator;
    private Mesh? _mesh;

    public void UpdateMesh()
    {
        // A single point has no segment to give a direction, so the mesh keeps whatever it showed
        // last.
        if (pathData.positions.Count < 2)
            return;
        _mesh ??= Require<MeshRenderer>().Mesh = new Mesh("Stream");
        pathData.UpdateFrames();
        _liquidFlowMeshGenerator.CreateMeshSmoothEnded(pathData, meshData, meshSettings, IsFreeFlow);
        meshData.ApplyTo(_mesh);
    }

    public void EraseMesh() => _mesh?.Clear();

    protected override void OnWake() => _liquidFlowMeshGenerator = new(Random);

    protected override void OnStart() => pathData.positions.AddRange(_points.Select(point => point.LocalPosition));
}
