/*
 * Runs the axle's part of fitting a wheel. OnStart leaves the attacher blocked after a short
 * delay, and the inflator's completion event opens it. When the wheel is seated, OnWheelSeated
 * announces it and shows the bolts that OnEnable hid. Each bolt that goes in reaches CountBolt,
 * which announces the last one.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cars.Tyres;

/// <summary>
/// Takes the wheel once its tyre is full, then brings out the bolts and waits for all of them to be in.
/// </summary>
public sealed class WheelAxleLogic : Behaviour
{
    /// <summary>Real seconds after the start.</summary>
    private const float LockDelay = 0.5f;
    private const float BoltGrowSeconds = 0.25f;
    private const float SmallestBolt = 0.001f;

    internal ArticulationAttacher _attacher;
    internal Screw[] _screws = [];

    private AudioEventSystem _audioEventSystem;
    private int _numOfFinishedScrews;

    public event Action? OnInflatedWheelAttached;
    public event Action? OnWheelBoltsScrewedIn;

    /// <summary>0 with all bolts out, 1 with all in.</summary>
    public float Tightness
    {
        get
        {
            // The mean of the bolts' levels: 1, 1, 0.5 and 0.5 give 0.75. It needs at least one
            // bolt, since 0 divided by 0 is not a number.
            var sum = 0f;
            foreach (var bolt in _screws)
                sum += bolt.ScrewLevel;
            return sum / _screws.Length;
        }
    }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void ScrewInBolts()
    {
        foreach (var bolt in _screws)
        {
            // OnEnable hid the bolts, and the wheel may not have been seated to bring them out, so
            // each is shown here first.
            bolt.SceneObject.SetActive(true);
            bolt.ChangeState(Screw.ScrewState.ScrewedIn);
        }
    }

    protected override void OnStart()
    {
        // In a scene without an inflator, nothing in this class opens the axle once it is locked.
        Scene.Find<TireInflator>()?.OnInflationCompleted += () => _attacher.IsKeyCanBeActioned = true;
        After(Wait.RealSeconds(LockDelay), () => _attacher.IsKeyCanBeActioned = false);
    }

    protected override void OnEnable()
    {
        _attacher.OnSeating += OnWheelComing;
        _attacher.OnSeated += OnWheelSeated;
        foreach (var bolt in _screws)
        {
            bolt.ScrewedIn += CountBolt;
            bolt.SceneObject.SetActive(false);
        }
    }

    protected override void OnDisable()
    {
        _attacher.OnSeating -= OnWheelComing;
        _attacher.OnSeated -= OnWheelSeated;
        foreach (var bolt in _screws)
            bolt.ScrewedIn -= CountBolt;
    }

    private void OnWheelComing(Attacher wheel) =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.WheelAxleAttachWheel, SceneObject);

    private void OnWheelSeated(Attacher wheel)
    {
        OnInflatedWheelAttached?.Invoke();
        foreach (var bolt in _screws)
        {
            bolt.SceneObject.SetActive(true);
            // Set before the tween starts, so that the bolt grows from almost nothing and is not
            // seen at its old size.
            bolt.Transform.LocalScale = new(SmallestBolt);
            bolt.Transform.TweenScale(1f, BoltGrowSeconds).Eased(Ease.OutBack);
        }
    }

    private void CountBolt()
    {
        // Relies on each bolt raising ScrewedIn once, as the count never goes down. Testing for
        // equality announces the end a single time.
        if (++_numOfFinishedScrews == _screws.Length)
            OnWheelBoltsScrewedIn?.Invoke();
    }
}
