/*
 * Probes for a surface from the brush's root towards a list of end points, and turns the first
 * contact into bristle motion and sound. Each physics step runs Press on a hit or Lift on a miss,
 * which set targets; the step then eases the squash, calls BendBristles and updates the loop. The
 * bristles therefore go on moving for a while after contact ends. PaintBrushVarnish reads IsActive
 * and CurrentBrushOffsetStep from here.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Paints;

/// <summary>Makes bristles look soft: they squash when pressed, trail when dragged, and are heard.</summary>
public sealed partial class BrushPhysic : Behaviour
{
    /// <summary>Metres in one step that count as a full drag.</summary>
    private const float FullDrag = 0.01f;

    // Shares a second.
    private const float SquashRate = 10;
    private const float MostContactRate = 10;
    private const float ContactRateGrowth = 20;
    private const float SmoothingAfterLift = 0.25f;

    internal Transform startPaintPoint;

    /// <summary>The ends of the probes, tried in order.</summary>
    internal Transform[] endPaintPoints = [];
    internal LayerMask Layer;
    internal float smoothToTargetStrength = 1.5f;
    internal float smoothToTargetLowLimitChangeBrush = 0.2f;

    /// <summary>The share of a full drag above which it is heard.</summary>
    internal float MinSpeed = 0.01f;
    internal float SoundVolumeMul = 25;
    internal float speedDetectionSound = 1;

    private readonly LoopingSound _sound = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isBrushing;
    private int brushId;
    private Vector3 targetDeltaPosition;
    private Vector3 smoothHitPoint;
    private Vector3 _prevWorldPos;
    private float smoothToTargetPosition;
    private float brushSmoothnessBetweenPoints;
    private float targetBrushOffsetStep;

    /// <summary>Every step on a surface, with whether it was already brushing.</summary>
    [Uncalled]
    public event Action<RaycastHit, bool>? OnCollide;

    [Uncalled]
    public event Action? OnExitCollide;

    [Uncalled]
    public event Action? OnNoCollide;

    /// <summary>Every step, with whether it is brushing.</summary>
    [Uncalled]
    public event Action<bool>? OnActive;

    /// <summary>Whether it has run yet.</summary>
    public bool IsActive { get; private set; }

    /// <summary>How squashed the bristles are, from 0 to 1.</summary>
    public float CurrentBrushOffsetStep { get; private set; }

    private float Drag => MathF.Min(targetDeltaPosition.Length() / FullDrag, 1);

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnPhysicsStep()
    {
        var seconds = Time.DeltaTime;
        IsActive = true;
        if (!Probe())
            Lift();
        OnActive?.Invoke(_isBrushing);

        // Climbs back to 1 after a lift or a change of probe has lowered it: from 0.25, at 1.5 a
        // second, in half a second. Until then the bristles follow more slowly.
        smoothToTargetPosition = Scalar.Clamp01(smoothToTargetPosition + seconds * smoothToTargetStrength);
        CurrentBrushOffsetStep = Scalar.Lerp(CurrentBrushOffsetStep, targetBrushOffsetStep, seconds * SquashRate);
        brushSmoothnessBetweenPoints += seconds * ContactRateGrowth;
        BendBristles();

        // The gate goes by the smoothed contact, so it closes in the air, while the volume goes by
        // the object's own movement: 0.01 metres in a step gives 0.25.
        if (Drag * speedDetectionSound > MinSpeed)
            _sound.Play(
                _audioEventSystem.BrushPaintLoop,
                Transform,
                Scalar.Clamp01(Vector3.Distance(Transform.Position, _prevWorldPos) * SoundVolumeMul)
            );
        else
            _sound.FadeOut();
        _prevWorldPos = Transform.Position;
    }

    protected override void OnDisable() => _sound.FadeOut();

    private bool Probe()
    {
        for (var i = 0; i < endPaintPoints.Length; i++)
        {
            var (root, end) = (startPaintPoint.Position, endPaintPoints[i].Position);
            if (!Physics.Linecast(root, end, out var hit, Layer, QueryTriggers.Ignore))
                continue;

            // Another probe hits at another place. Starting the contact rate from 0 lets the point
            // glide there; a jump would count as a fast drag.
            if (i != brushId)
                (brushId, brushSmoothnessBetweenPoints, smoothToTargetPosition) = (
                    i,
                    0,
                    smoothToTargetLowLimitChangeBrush
                );
            Press(hit, Scalar.InverseLerp(0, Vector3.Distance(root, end), hit.Distance));
            return true;
        }
        return false;
    }

    private void Press(in RaycastHit hit, float depth)
    {
        // A first contact starts at the hit itself, so that it counts as no movement.
        var before = _isBrushing ? smoothHitPoint : hit.Point;
        // The rate reaches its cap of 10 half a second after a reset; with steps of 0.02 seconds,
        // that covers a fifth of the gap per step.
        smoothHitPoint = Vector3.LerpClamped(
            before,
            hit.Point,
            Time.DeltaTime * MathF.Min(brushSmoothnessBetweenPoints, MostContactRate)
        );
        targetDeltaPosition = smoothHitPoint - before;
        // Depth is 0 at the root and 1 at the probe's end. Without drag, a hit at 0.75 gives 0.5
        // and one at 0.5 or nearer gives 1; a full drag gives 0. Drag reads targetDeltaPosition,
        // so that is set first.
        targetBrushOffsetStep = Scalar.Clamp01(2 * (1 - depth) * (1 - Drag));
        OnCollide?.Invoke(hit, _isBrushing);
        _isBrushing = true;
    }

    /// <summary>
    /// Runs on each step without contact, but lowers the smoothing on the first one alone, or it
    /// could not recover in the air.
    /// </summary>
    private void Lift()
    {
        if (_isBrushing)
        {
            OnExitCollide?.Invoke();
            smoothToTargetPosition = SmoothingAfterLift;
        }
        OnNoCollide?.Invoke();
        (_isBrushing, brushId, targetDeltaPosition, targetBrushOffsetStep) = (false, 0, Vector3.Zero, 0);
    }
}
