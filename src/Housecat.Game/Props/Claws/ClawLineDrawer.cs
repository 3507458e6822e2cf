using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Claws;

/// <summary>One claw, which leaves a line wherever it is dragged over a marked surface.</summary>
public sealed class ClawLineDrawer : Behaviour, IScratchingClaw
{
    /// <summary>Metres.</summary>
    private const float Reach = 0.025f;
    private const float SecondsToCount = 0.3f;

    /// <summary>Metres before and behind the face of what collides, in which something must be seen.</summary>
    internal const float Bulge = 0.13f;
    private const float Hollow = 0.08f;

    // Metres, and the share of a step that leads off the surface: a line across a gap would hang in the air.
    private const float WidestCrack = 0.02f;
    private const float SteepestStep = 0.8f;

    /// <summary>A cosine. A line can't bend more sharply without a kink.</summary>
    private const float SharpestBend = 0.8f;

    internal LayerMask _drawLayers;
    internal PawStatePoser _pawStatePoser;

    /// <summary>The least distance between two points of a line, in metres.</summary>
    internal float _pointLineDistance = 0.005f;

    private UpdateHandle _handle;
    private ClawDrawLineObjectPool _clawDrawLineObjectPool;
    private HashSet<Transform> _drawableSet;
    private LineRenderer? _lineRenderer;
    private Vector3 _previousPosition;
    private Routine? _checkDrawLineCoroutine;

    public event Action? OnStartDrawLine;
    public event Action? OnStopDrawLine;

    /// <summary>Once for each line that has lasted a moment, with what the paw is on.</summary>
    public event Action<SurfaceMarker?>? OnLineDrawn;

    /// <summary>For each new point: what it is on, and the metres from the last.</summary>
    public event Action<Collider, float>? OnDrawing;

    public bool IsDrawing => _lineRenderer is not null;

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _handle = persistentUpdateService.CreateUpdateHandle(this);

    protected override void OnWake()
    {
        _clawDrawLineObjectPool = Scene.Require<ClawDrawLineObjectPool>();
        _drawableSet = [.. Scene.FindAll<ClawDrawableMarker>().Select(marker => marker.Transform)];
    }

    protected override void OnEnable() => _handle.Start(PersistentUpdateType.Regular, TryDraw);

    protected override void OnDisable() => _handle.Stop(PersistentUpdateType.Regular);

    private void TryDraw()
    {
        if (
            _pawStatePoser.CurrentClawState == ClawState.Open
            && Physics.Raycast(
                Transform.Position,
                Transform.Forward,
                out var hit,
                Reach,
                _drawLayers,
                QueryTriggers.Ignore
            )
            && _drawableSet.Contains(hit.Transform)
            && !IsHardFloor(hit)
            && FindSurface(hit) is { } point
        )
            DrawTo(point, hit);
        else if (IsDrawing)
            EndLine();
    }

    /// <summary>The floors of a storey are one thing, tiles and all.</summary>
    private static bool IsHardFloor(in RaycastHit hit) =>
        hit.Transform.SceneObject.Get<MixedFloor>()?.At(hit.Point)
            is SurfaceMaterial.Stone
                or SurfaceMaterial.Metal
                or SurfaceMaterial.Glass;

    /// <summary>
    /// Round things collide as boxes too, and a line on the corner of such a box would hang in the air.
    /// </summary>
    private Vector3? FindSurface(in RaycastHit hit)
    {
        if (hit.Body is not null)
            return hit.Point;

        var from = hit.Point + hit.Normal * Bulge;
        return _clawDrawLineObjectPool.Scenery.Find(from, -hit.Normal, Bulge + Hollow) is { } distance
            ? from - hit.Normal * distance
            : null;
    }

    private void DrawTo(Vector3 point, in RaycastHit hit)
    {
        if (_lineRenderer is null)
        {
            BeginStroke(point);
            OnStartDrawLine?.Invoke();
            _checkDrawLineCoroutine = After(
                SecondsToCount,
                () => OnLineDrawn?.Invoke(_pawStatePoser.SurfaceDetector.DetectedSurfaceMarker)
            );
        }

        var distance = Vector3.Distance(point, _previousPosition);
        if (distance <= _pointLineDistance)
            return;

        var step = point - _previousPosition;
        if (distance > WidestCrack && MathF.Abs(Vector3.Dot(step, hit.Normal)) > distance * SteepestStep)
        {
            BeginStroke(point);
            return;
        }

        if (
            _lineRenderer!.Points is [.., var before, var bend]
            && Vector3.Dot(step.Normalized, (bend - before).Normalized) <= SharpestBend
        )
            BeginStroke(bend);
        _lineRenderer.Points.Add(_previousPosition = point);
        OnDrawing?.Invoke(hit.Collider, distance);
    }

    private void BeginStroke(Vector3 start)
    {
        _lineRenderer = _clawDrawLineObjectPool.GetDrawLine();
        _lineRenderer.Points.Clear();
        _lineRenderer.Points.Add(_previousPosition = start);
    }

    private void EndLine()
    {
        _lineRenderer = null;
        OnStopDrawLine?.Invoke();
        _checkDrawLineCoroutine?.Stop();
    }
}
