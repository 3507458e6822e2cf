/*
 * Turns events about the car into three facts for the mechanic's planning. Handlers raise flags
 * between OnEnable and OnDisable, GetData copies them into the world map, and ResetSensor lowers
 * the two that call for a reaction once an action has dealt with them. The reactions also take the
 * car's transform from here.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Cars;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>Follows the fortunes of the car: each repair, and its being driven off.</summary>
public sealed class CarStateSensor : ActorBaseSensor
{
    /// <summary>Stays up for the rest of the scene.</summary>
    internal int _carDestroyedStateName;

    // These two are up until he has reacted.
    internal int _carDestroyedAttentionStateName;
    internal int _isCarPartFixedStateName;

    /// <summary>
    /// Has to be set through Construct before OnEnable, which subscribes to it.
    /// </summary>
    private EnvironmentEventCollector _eventCollector;
    /// <summary>
    /// Null when the scene has no such tagged object; attaching then simply never counts for this
    /// holder.
    /// </summary>
    private ArticulationAttacher? _licencePlateAttacher;
    private ArticulationAttacher? _sideMirrorAttacher;
    private CarLogic _carLogic;
    /// <summary>
    /// Raised together with the attention flag, but ResetSensor leaves this one up: he reacts once,
    /// while the car stays destroyed.
    /// </summary>
    private bool _isCarDestroyed;
    private bool _isCarDestroyedAttention;
    private bool _isCarPartFixed;

    public Transform Car => _carLogic.Transform;

    public void Construct(EnvironmentEventCollector eventCollector) => _eventCollector = eventCollector;

    public override void GetData(StateMap world)
    {
        // A car that was a wreck already counts as destroyed without raising the attention flag,
        // so it calls for no fresh reaction.
        world.TryAdd(_carDestroyedStateName, _isCarDestroyed || _carLogic.IsOldWreck);
        world.TryAdd(_isCarPartFixedStateName, _isCarPartFixed);
        world.TryAdd(_carDestroyedAttentionStateName, _isCarDestroyedAttention);
    }

    /// <summary>
    /// Both go down together, so a repair reported during the reaction to a wreck is dropped along
    /// with it.
    /// </summary>
    public override void ResetSensor() => _isCarDestroyedAttention = _isCarPartFixed = false;

    protected override void OnEnable()
    {
        // The car is required, whereas the plate and mirror holders are looked up as optional.
        _carLogic = Scene.Require<CarLogic>();
        _licencePlateAttacher = Utilities.FindObjectByTag<LicensePlateTag>()?.Get<ArticulationAttacher>();
        _sideMirrorAttacher = Utilities.FindObjectByTag<SideMirrorTag>()?.Get<ArticulationAttacher>();

        _eventCollector.OnCarStarted += OnCarStartedHandler;
        // These seven events differ only in the part concerned; one flag serves them all, and
        // several repairs before a reset make one reaction. Each line here needs its twin in
        // OnDisable, or enabling again would leave a handler added twice.
        _eventCollector.OnTireInflationCompleted += OnCarPartFixedHandler;
        _eventCollector.OnEnginePlaced += OnCarPartFixedHandler;
        _eventCollector.OnWheelAttached += OnCarPartFixedHandler;
        _eventCollector.OnWheelBoltsScrewedIn += OnCarPartFixedHandler;
        _eventCollector.OnGloveBoxFixed += OnCarPartFixedHandler;
        _eventCollector.OnSpoilerSawedOff += OnCarPartFixedHandler;
        _eventCollector.OnCarDentFixed += OnCarPartFixedHandler;
        _eventCollector.OnArticulationAttacherAttached += OnAttachedHandler;
    }

    protected override void OnDisable()
    {
        _eventCollector.OnCarStarted -= OnCarStartedHandler;
        _eventCollector.OnTireInflationCompleted -= OnCarPartFixedHandler;
        _eventCollector.OnEnginePlaced -= OnCarPartFixedHandler;
        _eventCollector.OnWheelAttached -= OnCarPartFixedHandler;
        _eventCollector.OnWheelBoltsScrewedIn -= OnCarPartFixedHandler;
        _eventCollector.OnGloveBoxFixed -= OnCarPartFixedHandler;
        _eventCollector.OnSpoilerSawedOff -= OnCarPartFixedHandler;
        _eventCollector.OnCarDentFixed -= OnCarPartFixedHandler;
        _eventCollector.OnArticulationAttacherAttached -= OnAttachedHandler;
    }

    /// <summary>
    /// Starting the car is what counts as losing it.
    /// </summary>
    private void OnCarStartedHandler() => _isCarDestroyed = _isCarDestroyedAttention = true;

    private void OnCarPartFixedHandler() => _isCarPartFixed = true;

    // The tags are on the holders, and the hub names the key.
    private void OnAttachedHandler(ArticulationAttacher key) =>
        _isCarPartFixed |= IsIn(_licencePlateAttacher, key) || IsIn(_sideMirrorAttacher, key);

    /// <summary>
    /// True only if the holder exists, has a key attached and that key is the one reported. A key
    /// put into some other holder fails the last test, so it isn't taken for a repair.
    /// </summary>
    private static bool IsIn(ArticulationAttacher? holder, ArticulationAttacher key) =>
        holder is { IsKeyAttached: true } && holder.KeyAttacher == key;
}
