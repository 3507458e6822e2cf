using Housecat.Engine;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Spatial;

/// <summary>
/// Collects sphere queries during the physics steps and answers them together, before other frame hooks.
/// </summary>
[ExecutionOrder(BeforeItsUsers)]
public sealed class OverlapSphereFactory : Behaviour
{
    private const int BeforeItsUsers = -1000;

    private readonly List<(Vector3 Position, float Radius, LayerMask Layer)> _commands = [];
    private Collider[] _results = [];

    /// <summary>The scene's factory, made on first use if the scene has none.</summary>
    public static OverlapSphereFactory Instance
    {
        get
        {
            var runtime = Runtime.Current;
            var latest = runtime.State<Latest>();
            if (!latest.Factory.IsAlive())
            {
                latest.Factory = new SceneObject(nameof(OverlapSphereFactory)).Add<OverlapSphereFactory>();
                runtime.Scene.Spawn(latest.Factory.SceneObject);
            }
            return latest.Factory;
        }
    }

    /// <summary>The most colliders that one query reports.</summary>
    public int HitsPerOverlap { get; init; } = 5;

    /// <summary>Queues a query and returns the index to read its hits by. Indices start again in every frame.</summary>
    public int ScheduleOverlap(Vector3 position, float radius, LayerMask layer)
    {
        _commands.Add((position, radius, layer));
        if (_results.Length < _commands.Count * HitsPerOverlap)
            Array.Resize(ref _results, _commands.Capacity * HitsPerOverlap);
        return _commands.Count - 1;
    }

    /// <summary>The hits end at the first null, and stay until a later query takes the same index.</summary>
    public ReadOnlySpan<Collider?> GetHits(int orderIndex) => Slot(orderIndex)!;

    protected override void OnWake() => Runtime.State<Latest>().Factory = this;

    // One after another: the physics world's queries share their scratch space.
    protected override void OnFrame()
    {
        for (var i = 0; i < _commands.Count; i++)
        {
            var (position, radius, layer) = _commands[i];
            var slot = Slot(i);
            slot[Physics.OverlapSphere(position, radius, slot, layer)..].Clear();
        }
        _commands.Clear();
    }

    private Span<Collider> Slot(int orderIndex) => _results.AsSpan(orderIndex * HitsPerOverlap, HitsPerOverlap);

    private sealed class Latest
    {
        public OverlapSphereFactory? Factory { get; set; }
    }
}
