/*
 * Switches a duck between two routines, strolling and chasing food, by whether the food that the
 * cat last picked up is near. OnFrame moves the beak, watches both paws and swaps routines when
 * the answer changes. The routines only set speed and targets, which DuckMovement, DuckHead and
 * MoveBeak act upon. Construct must supply the cat before the first frame. Eating and the grab
 * sound come through events, subscribed from OnStart to OnDestroy.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Ducks;

/// <summary>
/// A duck's whole mind: it potters about until the cat has had food near it, and eats whatever gets into its beak.
/// </summary>
public sealed partial class DuckStates : Behaviour
{
    /// <summary>Metres: further than it ever gets in one stroll.</summary>
    private const float StrollLength = 100f;
    private const float HungryVolume = 0.2f;

    internal DuckMovement _duckMovement;
    internal DuckSounds _duckSounds;
    internal DuckHead _duckHead;
    internal SurfaceMarker _surfaceMarker;

    // Metres a second.
    internal float _walkSpeed;
    internal float _runSpeed;

    // Ranges of seconds.
    internal Vector2 _stayTimeRange;
    internal Vector2 _walkTimeRange;

    /// <summary>Metres within which it runs after food.</summary>
    internal float _distanceToFood = 2f;

    private Locomotion _catLocomotion;
    private Routine? _routine;
    /// <summary>
    /// Tells which routine is running, and means nothing while _routine is null.
    /// </summary>
    private bool _isChilling;
    /// <summary>
    /// Kept after the paw lets go, so taking the same thing again doesn't count as new.
    /// </summary>
    private SceneObject? _leftGrabbedObject;
    private SceneObject? _rightGrabbedObject;

    /// <summary>The food that the cat picked up last, wherever it is now.</summary>
    private Food? _food;

    private Transform Body => _duckMovement.Transform;

    private bool IsFoodNear =>
        _food is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true }
        && Vector3.Distance(Body.Position, _food.Transform.Position) < _distanceToFood;

    public void Construct(Locomotion catLocomotion) => _catLocomotion = catLocomotion;

    protected override void OnStart()
    {
        _mouthSinSeed = Random.Value;
        _eaterTrigger.TriggerEntered += OnEaterTriggered;
        _surfaceMarker.OnSurfaceGrab += OnGrab;
    }

    /// <summary>
    /// With _routine null, the first frame after enabling starts a routine whatever _isChilling
    /// says.
    /// </summary>
    protected override void OnDisable()
    {
        _routine?.Stop();
        _routine = null;
    }

    protected override void OnDestroy()
    {
        _eaterTrigger.TriggerEntered -= OnEaterTriggered;
        _surfaceMarker.OnSurfaceGrab -= OnGrab;
    }

    protected override void OnFrame()
    {
        MoveBeak();
        Watch(_catLocomotion.Rig.LeftSurfaceDetector.Grabber, ref _leftGrabbedObject);
        Watch(_catLocomotion.Rig.RightSurfaceDetector.Grabber, ref _rightGrabbedObject);
        var shouldChill = !IsFoodNear;
        if (_routine is not null && shouldChill == _isChilling)
            return;
        _isChilling = shouldChill;
        _routine?.Stop();
        _routine = StartRoutine(shouldChill ? Chill() : Run());
    }

    private void Watch(Grabber paw, ref SceneObject? remembered)
    {
        if (paw.GrabbedObject is not { } held || held == remembered)
            return;
        remembered = held;
        // Something that isn't food leaves the last food remembered.
        _food = held.Get<Food>() ?? _food;
    }

    private IEnumerator<Wait> Chill()
    {
        // Run is stopped in mid-loop and clears up nothing, so its sound, beak and head target are
        // undone here.
        _duckSounds.StopHungry();
        _targetMouthValue = 0f;
        _duckMovement.MaxSpeed = _walkSpeed;
        _duckHead.Target = null;
        while (true)
        {
            // A target at its own place counts as reached, so the duck stands still.
            _duckMovement.TargetPosition = Body.Position;
            yield return Wait.Seconds(_stayTimeRange.RandomBetween());
            // A draw of (0.3, 0.4) becomes (0.6, 0.8), which puts the target 60 m and 80 m away;
            // time ends the stroll, not arrival.
            var direction = new Vector3(Random.Range(-1f, 1f), 0f, Random.Range(-1f, 1f)).Normalized;
            _duckMovement.TargetPosition = Body.Position + direction * StrollLength;
            yield return Wait.Seconds(_walkTimeRange.RandomBetween());
        }
    }

    private IEnumerator<Wait> Run()
    {
        _duckSounds.PlayHungry(Body, HungryVolume);
        _duckMovement.MaxSpeed = _runSpeed;
        // Reads _food anew each frame, so newly taken food redirects the chase without a restart.
        // Distance and destruction are left to OnFrame, which stops this routine.
        while (_food is { Transform: var food })
        {
            _duckHead.Target = food;
            _duckMovement.TargetPosition = food.Position;
            // Swings between 0 and 1: a seed of 0.25 plus 1 gives 1.25, which folds back to 0.75.
            // The random seed keeps ducks out of step.
            _targetMouthValue = Scalar.PingPong(_mouthSinSeed + Time.Now * _mouthSinSpeed, 1f);
            yield return Wait.Frame;
        }
    }

    private void OnGrab(SurfaceDetector detector, SurfaceMarker marker) =>
        _duckSounds.PlayOneShotCharacterSound(_duckSounds.DuckGrab, Body);
}
