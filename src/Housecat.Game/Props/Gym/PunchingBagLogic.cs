/*
 * While enabled, listens to its surface marker and answers each touch by a fast enough paw with a
 * sound and then the PunchingBagHit event.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Gym;

/// <summary>Thuds and reports whenever a moving paw lands on it.</summary>
public sealed class PunchingBagLogic : Behaviour
{
    internal SurfaceMarker _surfaceMarker;

    /// <summary>The paw's metres a second.</summary>
    internal float _hitImpusleThreshold = 0.1f;

    private AudioEventSystem _audioEventSystem;

    public event Action? PunchingBagHit;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => _surfaceMarker.OnSurfaceTouch += SurfaceTouchHandler;

    protected override void OnDisable() => _surfaceMarker.OnSurfaceTouch -= SurfaceTouchHandler;

    private void SurfaceTouchHandler(SurfaceDetector detector, SurfaceMarker marker)
    {
        // The speed has to exceed the threshold: at a threshold of 0.5, a paw at exactly 0.5 is
        // ignored and one at 0.6 counts. No state is kept between touches, so each one is judged
        // by itself.
        if (detector.Speedometer.WorldLinearSpeed <= _hitImpusleThreshold)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.BoxBagHit, SceneObject);
        PunchingBagHit?.Invoke();
    }
}
