using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Rendering;
using Housecat.Game.World.Speed;
using Housecat.Toolkit.Grass;

namespace Housecat.Game.Props.Mowers;

/// <summary>Cuts the scene's first lawn round itself while the mower moves.</summary>
public sealed class LawnMoverCutter : Behaviour
{
    /// <summary>Real seconds from being enabled to the first cut.</summary>
    private const float SpinUpTime = 0.5f;

    /// <summary>Metres a second.</summary>
    private const float LeastSpeed = 0.05f;

    /// <summary>Metres.</summary>
    private const float LaneWidth = 1.4f;

    internal Speedometer speedometer;

    /// <summary>The clippings.</summary>
    internal ParticleSystem[] Particles = [];

    // Metres. Grass is cut lowest at the outer radius, which all of it has to cross.
    internal float RadiusMin = 0.4f;
    internal float RadiusMax = 0.7f;

    /// <summary>Shorter grass counts as gone.</summary>
    internal float GrassCullingScale = 0.1f;
    internal LawnStripes? Stripes;
    internal Transform? TreasureLocation;
    internal float TreasureRadius;

    /// <summary>Whether the last run cut anything, and how much grass stood before it.</summary>
    private readonly float[] _jobResultArray = new float[2];
    private GlobalRenderingManager _renderingManager;
    private InstancingSurface? _currentSurface;
    private float _colorSummInitial;
    private Tween? _spinUp;
    private bool _canCut;

    public event Action<LawnMoverCutter>? OnLawncutterCut;

    /// <summary>The share of the grass that stood before the last run.</summary>
    public float PercentAlive => _colorSummInitial > 0f ? Scalar.Clamp01(_jobResultArray[1] / _colorSummInitial) : 1f;

    public void Construct(GlobalRenderingManager renderingManager) => _renderingManager = renderingManager;

    public void ClearTreasureArea()
    {
        if (TreasureLocation is not null)
            RunCutJob(TreasureLocation.Position, TreasureRadius, TreasureRadius);
    }

    /// <summary>Leaves the lawn as after a good ride: every other lane is cut.</summary>
    public void CutLanes()
    {
        if ((_currentSurface ??= FindLawn()) is not { } lawn)
            return;

        for (var i = 0; i < lawn.VertexCount; i++)
            if (MathF.Floor(lawn.PositionsArray[i].X / LaneWidth) % 2f == 0f)
                lawn.ColorsArray[i].X = 0f;
        lawn.UpdateColors();
        Stripes?.RollEveryOtherLane(LaneWidth);
        ClearTreasureArea();
    }

    protected override void OnEnable() => _spinUp = Tweens.After(SpinUpTime, () => _canCut = true).Unscaled().For(this);

    protected override void OnDisable()
    {
        _spinUp?.Kill();
        _canCut = false;
    }

    protected override void OnFrame()
    {
        if (!_canCut || speedometer.WorldLinearSpeed < LeastSpeed)
            return;

        Stripes?.RollTo(Transform.Position);
        if (!RunCutJob(Transform.Position, RadiusMin, RadiusMax))
            return;

        OnLawncutterCut?.Invoke(this);
        foreach (var clippings in Particles)
            clippings.Play();
    }

    /// <summary>The result is needed at once, so the job runs in place. Returns whether it cut anything.</summary>
    private bool RunCutJob(Vector3 centre, float inner, float outer)
    {
        if ((_currentSurface ??= FindLawn()) is not { } lawn)
            return false;

        Array.Clear(_jobResultArray);
        new GrassCutterJob(
            _jobResultArray,
            lawn.PositionsArray,
            lawn.ColorsArray,
            centre,
            GrassCullingScale,
            outer * outer,
            new(inner, outer)
        ).Execute();
        if (_jobResultArray[0] <= 0f)
            return false;

        lawn.UpdateColors();
        return true;
    }

    private InstancingSurface? FindLawn()
    {
        var lawn = _renderingManager.GetRenderFeature<InstancerRendererFeature>()?.GetSurface(0);
        _colorSummInitial = lawn?.ColorsArray.Sum(static grass => grass.X) ?? 0f;
        return lawn;
    }
}
