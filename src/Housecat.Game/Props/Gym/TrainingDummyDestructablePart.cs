/*
 * Takes top and side touches from its marker, drops those that are too slow, and raises Struck for
 * the rest. Once AllowDestroy has been called, each punch also adds to a count that dents the
 * mesh, until the count passes _hitsToDestroy and the part raises Destroyed and hides its visual.
 * The count is not reset, so a broken part ignores further touches.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Gym;

/// <summary>A part of the dummy that each punch dents further, until one more knocks it off.</summary>
public sealed class TrainingDummyDestructablePart : Behaviour
{
    private const float FullDent = 100f;

    internal SurfaceMarker _surfaceMarker;
    internal SceneObject _visual;
    internal ParticleSystem _destroyFX;

    /// <summary>The paw's metres a second.</summary>
    internal float _hitImpusleThreshold = 0.1f;

    /// <summary>The punches that it survives.</summary>
    internal int _hitsToDestroy;

    private AudioEventSystem _audioEventSystem;
    /// <summary>
    /// Null if no child has such a renderer; the part then breaks as usual but shows no dents.
    /// </summary>
    private SkinnedMeshRenderer? _renderer;
    private bool _canBeDestroyed;
    private int _currentHits;

    /// <summary>Where the paw was.</summary>
    public event Action<Vector3>? Struck;

    public event Action? Destroyed;

    /// <summary>
    /// Strictly more: with _hitsToDestroy at 3, three punches dent the part and the fourth breaks
    /// it. At 0 the first one does.
    /// </summary>
    private bool IsBroken => _currentHits > _hitsToDestroy;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void AllowDestroy() => _canBeDestroyed = true;

    protected override void OnStart() => _renderer = GetInChildren<SkinnedMeshRenderer>();

    protected override void OnEnable()
    {
        _surfaceMarker.OnSurfaceTouch += SurfaceTouchHandler;
        _surfaceMarker.OnSurfaceSideTouch += SurfaceTouchHandler;
    }

    protected override void OnDisable()
    {
        _surfaceMarker.OnSurfaceTouch -= SurfaceTouchHandler;
        _surfaceMarker.OnSurfaceSideTouch -= SurfaceTouchHandler;
    }

    private void SurfaceTouchHandler(SurfaceDetector detector, SurfaceMarker marker)
    {
        if (IsBroken || detector.Speedometer.WorldLinearSpeed <= _hitImpusleThreshold)
            return;

        // Raised before the check below, so a part that can't be broken yet still reports its
        // punches.
        Struck?.Invoke(detector.Transform.Position);
        if (!_canBeDestroyed)
            return;

        _currentHits++;
        _audioEventSystem.PlayOnObject(_audioEventSystem.BoxBagHit, SceneObject);
        if (!IsBroken)
        {
            // With 4 punches to survive, the weights are 25, 50, 75 and 100. A _hitsToDestroy of 0
            // doesn't get here to divide, because the first punch already makes IsBroken true.
            _renderer?.SetBlendShapeWeight(0, FullDent * _currentHits / _hitsToDestroy);
            return;
        }

        _audioEventSystem.PlayOnObject(_audioEventSystem.BoxBagDestroy, SceneObject);
        Destroyed?.Invoke();
        _visual.SetActive(false);
        _destroyFX.Play();
    }
}
