/*
 * Presets a two-notch handle and lets a touch on its surface wake it. NotchedController's Poll
 * returns early while IsSleeping is set, so WakeUp only has to clear that flag.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Controls;

/// <summary>A lever. Asleep, it reports nothing until a paw touches it.</summary>
public sealed class Lever : NotchedController
{
    private SurfaceMarker _surfaceMarker;

    /// <summary>
    /// One step spans (60 + 60) / (2 - 1) = 120 degrees, so the state changes as the lever passes
    /// 0.
    /// </summary>
    public Lever() => (_numOfStates, _lowerLimit, _upperLimit, _stiffness, _damping) = (2, -60f, 60f, 10f, 1f);

    public override void SetSleeping(bool isSleeping) => IsSleeping = isSleeping;

    protected override void OnWake()
    {
        base.OnWake();
        _surfaceMarker = Require<SurfaceMarker>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _surfaceMarker.OnSurfaceTouch += WakeUp;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _surfaceMarker.OnSurfaceTouch -= WakeUp;
    }

    private void WakeUp(SurfaceDetector paw, SurfaceMarker marker) => IsSleeping = false;
}
