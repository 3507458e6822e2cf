using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.World.Surfaces;

/// <summary>
/// What every prop and floor carries, and the one handle through which the cat's paws and mouth meet it. Its flags and
/// slots follow the reports it is given; nothing works them out from physics.
/// </summary>
[ExecutionOrder(-100)]
public sealed partial class SurfaceMarker : Behaviour
{
    public SurfaceType SurfaceType;
    public SurfaceMaterial SurfaceMaterial;
    public InteractionObject InteractionObject;

    /// <summary>Whether it flies on along the paw's motion when the claws let go.</summary>
    public bool IsHaveReleaseAcceleration;

    public bool CanBeMouthGrabbed = true;

    /// <summary>The cat's body stands on it or leans against it.</summary>
    [Uncalled]
    public bool IsBodyTuched;

    private PawSlots _touching;
    private PawSlots _grabbing;

    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceDeTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceSideTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceSideDeTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceGrab;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceRelease;
    public event Action<MouthAttach, SurfaceMarker>? OnSurfaceMouthGrab;
    public event Action<MouthAttach, SurfaceMarker>? OnSurfaceMouthRelease;
    public event Action<SurfaceMarker>? OnFloorCollisionEnter;
    public event Action<SurfaceMarker>? OnFloorCollisionExit;

    public bool IsPawTuched => _touching.IsFilled;

    public bool IsGrabbed => _grabbing.IsFilled;

    public bool IsMouthGrabbed { get; private set; }

    public SurfaceDetector? FirstTouchedSurfaceDetector => _touching.First;

    public SurfaceDetector? SecondTouchedSurfaceDetector => _touching.Second;

    public SurfaceDetector? FirstGrabbedSurfaceDetector => _grabbing.First;

    public SurfaceDetector? SecondGrabbedSurfaceDetector => _grabbing.Second;

    /// <summary>Whether the player carries it, as opposed to dragging it by the claws.</summary>
    public bool IsCarried => FirstGrabbedSurfaceDetector?.Grabber is { IsCarrying: true };

    /// <summary>What it is made of there.</summary>
    public SurfaceMaterial MaterialAt(Vector3 point) => Get<MixedFloor>()?.At(point) ?? SurfaceMaterial;

    /// <summary>How hard it is squeezed, 0 to 1, by the stronger of the paws that hold it.</summary>
    public float Squeeze =>
        MathF.Max(
            _grabbing.First?.PawStatePoser.TriggerValue ?? 0f,
            _grabbing.Second?.PawStatePoser.TriggerValue ?? 0f
        );

    /// <summary>Makes whichever paws hold it let go: for a prop about to move, seat or destroy it.</summary>
    public void ReleaseFromPaws()
    {
        var held = _grabbing;
        held.First?.Grabber.Release();
        held.Second?.Grabber.Release();
    }

    /// <summary>A touch now and its end on the next frame: how a hit or a press is heard.</summary>
    public void TouchForOneFrame(SurfaceDetector sensor)
    {
        // The paw that carries it touches it already, and must not lose its slot.
        if (IsCarried)
            return;

        RaiseTouch(sensor);
        sensor.After(Wait.Frame, () => RaiseDeTouch(sensor));
    }

    public void RaiseTouch(SurfaceDetector sensor)
    {
        if (IsActiveAndEnabled)
            _touching.Fill(sensor);
        OnSurfaceTouch?.Invoke(sensor, this);
    }

    public void RaiseDeTouch(SurfaceDetector sensor)
    {
        _touching.Empty(sensor);
        OnSurfaceDeTouch?.Invoke(sensor, this);
    }

    public void RaiseSideTouch(SurfaceDetector sensor) => OnSurfaceSideTouch?.Invoke(sensor, this);

    public void RaiseSideDeTouch(SurfaceDetector sensor) => OnSurfaceSideDeTouch?.Invoke(sensor, this);

    public void RaiseGrab(SurfaceDetector sensor)
    {
        if (IsActiveAndEnabled)
            _grabbing.Fill(sensor);
        OnSurfaceGrab?.Invoke(sensor, this);
    }

    public void RaiseRelease(SurfaceDetector sensor)
    {
        _grabbing.Empty(sensor);
        OnSurfaceRelease?.Invoke(sensor, this);
    }

    public void RaiseMouthGrab(MouthAttach attach)
    {
        IsMouthGrabbed |= IsActiveAndEnabled;
        OnSurfaceMouthGrab?.Invoke(attach, this);
    }

    public void RaiseMouthRelease(MouthAttach attach)
    {
        IsMouthGrabbed = false;
        OnSurfaceMouthRelease?.Invoke(attach, this);
    }

    public static bool IsFloor(Collider collider) =>
        collider.Get<SurfaceMarker>() is { SurfaceType: SurfaceType.Ground };

    protected override void OnCollisionEnter(Collision collision)
    {
        if (IsFloor(collision.Collider))
            OnFloorCollisionEnter?.Invoke(this);
    }

    protected override void OnCollisionExit(Collision collision)
    {
        if (IsFloor(collision.Collider))
            OnFloorCollisionExit?.Invoke(this);
    }
}
