/*
 * Turns the owner's switch and strength into a stream that starts, flows and runs out. OnUpdate
 * picks the state in the regular update: BeginCurve marks the stream as drawn, and once it is
 * switched off EraseCurve runs frame by frame until the top reaches the landing point and EndCurve
 * resets everything. RealiseArc follows in the late update and, while the stream is drawn, finds
 * where it lands, fills a container there and rebuilds the mesh. Both halves share the start and
 * end points.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Updates;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>
/// A pouring stream. Its owner switches it and sets its strength; it fills the container that it lands in.
/// </summary>
public sealed partial class LiquidFlow : Behaviour, IActivationHandler
{
    private const float LeastIntensity = 0.0001f;

    /// <summary>Metres a frame that the top of an ending stream slides down.</summary>
    private const float SlideStep = 0.05f;
    private const float SlideEnd = 0.01f;
    private const float SlowingSeconds = 0.2f;
    private const float DrippingSeconds = 0.5f;
    private static readonly FloatRange DripInterval = (0.02f, 0.1f);

    public bool IsFlowEnabled;
    public float FlowIntensity;

    /// <summary>A child at the stream's origin.</summary>
    public Transform FlowStartPoint;

    /// <summary>Where it lands. It leaves its parent on waking.</summary>
    public Transform FlowEndPoint;

    internal LiquidFlowVisualiser _liquidFlowVisualiser;
    internal ParticleSystem _splashes;
    internal ParticleSystem _drops;

    /// <summary>Flares the top of the stream.</summary>
    internal bool _isFreeFlow;

    private readonly LoopingSound _loopSound = new();
    private AudioEventSystem _audioEventSystem;
    private UpdateHandle _updateHandle;
    private Routine? _dripping;

    public event Action<LiquidFlow>? OnCurveDrawed;
    public event Action<LiquidFlow>? OnCurveErased;

    /// <summary>It has landed on another object than before.</summary>
    public event Action<SceneObject, LiquidFlow>? OnFlowOnObject;

    public bool IsSplashesEnabled => _splashes.IsEmitting;

    /// <summary>Its top is sliding down to where it lands.</summary>
    public bool IsEndingEnabled { get; private set; }
    public bool IsDrawn { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem, PersistentUpdateService persistentUpdateService)
    {
        _audioEventSystem = audioEventSystem;
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);
    }

    public void OnActivateObject()
    {
        if (!IsActiveAndEnabled)
            return;
        _updateHandle.Start(PersistentUpdateType.Regular, OnUpdate);
        _updateHandle.Start(PersistentUpdateType.Late, RealiseArc);
    }

    public void OnDeactivateObject()
    {
        // A stream that is switched on or still drawn keeps its updates, so that it can finish
        // running out.
        if (!IsFlowEnabled && !IsDrawn)
            RemoveUpdates();
    }

    protected override void OnWake()
    {
        _liquidFlowVisualiser.IsFreeFlow = _isFreeFlow;
        _splashes.Transform.Rotation = Quaternion.Identity;
        FlowEndPoint.SetParent(null);
    }

    protected override void OnStart()
    {
        FlowEndPoint.Position = FlowStartPoint.Position;
        _splashes.Stop();
        _drops.Stop();
    }

    protected override void OnEnable() => OnActivateObject();

    protected override void OnDisable()
    {
        RemoveUpdates();
        _loopSound.FadeOut();
    }

    protected override void OnDestroy()
    {
        // The end point has no parent, and an ending stream has released its start point too, so
        // neither is sure to go with this object.
        FlowStartPoint.SceneObject.Destroy();
        FlowEndPoint.SceneObject.Destroy();
    }

    private void RemoveUpdates()
    {
        _updateHandle.Stop(PersistentUpdateType.Regular);
        _updateHandle.Stop(PersistentUpdateType.Late);
    }

    private void OnUpdate()
    {
        if (Time.DeltaTime == 0f)
            return;

        // Too little strength clears the switch, and it stays off until the owner sets it again.
        IsFlowEnabled &= FlowIntensity >= LeastIntensity;
        // Landing moves the end point by a limited step a frame, so holding it at the spout lets
        // the next stream grow out from there.
        if (!IsDrawn)
            FlowEndPoint.Position = FlowStartPoint.Position;

        // An ending is played out even if the owner switches on again; a new stream can begin only
        // after EndCurve clears IsDrawn.
        if (IsEndingEnabled || (IsDrawn && !IsFlowEnabled))
            EraseCurve();
        else if (IsFlowEnabled && !IsDrawn)
            BeginCurve();
    }

    private void BeginCurve()
    {
        IsDrawn = true;
        // A drip left over from the last stream would otherwise stop the drops of this one.
        _dripping?.Stop();
        _loopSound.Play(_audioEventSystem.CoolerWaterLoop, FlowEndPoint);
        OnCurveDrawed?.Invoke(this);
    }

    private void EraseCurve()
    {
        _splashes.Stop();
        if (!IsEndingEnabled)
        {
            IsEndingEnabled = true;
            // Released so that the top slides freely and isn't carried along by a moving spout.
            FlowStartPoint.SetParent(null);
            Tweens.Value(_initialVelocity, 0f, SlowingSeconds, speed => _initialVelocity = speed).For(this);
        }

        // If the end point rests 0.12 away, the gap shrinks to 0.07, 0.02 and 0, so the third call
        // ends the stream.
        FlowStartPoint.Position = Vector3.MoveTowards(FlowStartPoint.Position, FlowEndPoint.Position, SlideStep);
        if (Vector3.Distance(FlowStartPoint.Position, FlowEndPoint.Position) <= SlideEnd)
            EndCurve();
    }

    private void EndCurve()
    {
        FlowStartPoint.SetParent(Transform);
        FlowStartPoint.Position = FlowEndPoint.Position = Transform.Position;
        _liquidFlowVisualiser.EraseMesh();
        IsDrawn = false;
        _loopSound.FadeOut();
        // Listeners find IsDrawn already false but IsEndingEnabled still true, and until that is
        // cleared a container won't pour through this stream.
        OnCurveErased?.Invoke(this);
        IsEndingEnabled = false;
        _dripping = StartRoutine(Drip());
    }

    private IEnumerator<Wait> Drip()
    {
        var until = Time.Now + DrippingSeconds;
        while (Time.Now < until)
        {
            _audioEventSystem.PlayOnObject(_audioEventSystem.FaucetDrop, FlowEndPoint.SceneObject);
            // The last wait is cut to the time left: with 0.03 seconds to go, a draw of 0.08 waits
            // only 0.03.
            yield return Wait.Seconds(MathF.Min(DripInterval.Draw(Random), until - Time.Now));
        }
        _drops.Stop();
    }
}
