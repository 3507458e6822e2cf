/*
 * Makes the configured action objects from which the dog's day is put together. DogActor creates
 * it once the body and senses are ready, and hands it to DogDay. Actions meet through the
 * blackboard states of DogFacts, and their clip names and durations have to agree with what
 * DogClips builds. Flee and Shake also add objects to the places or the figure, so a second call
 * would add them again.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Dog.Chasing;
using Housecat.Game.Characters.Dog.Routines;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Characters.Dog.DogFacts;

namespace Housecat.Content.Characters.Dog;

/// <summary>The settings of the dog's actions. Times are seconds, distances metres.</summary>
internal sealed class DogActions(DogRound round, DogBody body, Prop places)
{
    /// <summary>
    /// Equal to the length of the settling clips in DogClips: 0.15 held, 0.6 moving and 0.15 held
    /// make 0.9. Change both together, or the action and the clip end at different moments.
    /// </summary>
    private const float SettlingTime = 0.9f;

    /// <summary>
    /// Made once, at construction, so that Chase, Beg and the visible chain all measure from the
    /// same transform.
    /// </summary>
    public Transform Stake { get; } = places.Point("Stake", round.Stake);

    public DogChillAtHouse KeepWatch() =>
        new()
        {
            _chillingAtHouseBlackboardState = Sitting,
            _chilledAtHouseBlackboardState = KeptWatch,
            _sittingDirection = round.Lookout.Facing,
            _sittingDurationRange = new(7, 11),
            _stayToSitDuration = SettlingTime,
        };

    /// <summary>
    /// Names its own clips, where KeepWatch leaves the action's defaults, so the same action class
    /// lies down and sleeps instead of sitting. FastAsleep is also what DogActor gives the activity
    /// controller, which ties being switched off to this nap.
    /// </summary>
    public DogChillAtHouse Nap() =>
        new()
        {
            _chillingAtHouseBlackboardState = Napping,
            _chilledAtHouseBlackboardState = Napped,
            _isCanBeDeactivated = FastAsleep,
            _sittingDirection = round.Doorstep.Facing,
            _sittingDurationRange = new(16, 24),
            _stayToSitDuration = SettlingTime,
            _stayToSitStateName = DogClips.LieDown,
            _sitStateName = DogClips.Sleep,
            _isSleeping = true,
            _disableEmotionOnStart = true,
        };

    /// <summary>
    /// Ends KeepWatch: both must name Sitting, the state that tells this action which rest it is
    /// breaking off.
    /// </summary>
    public static DogStopChillAtHouse StandUp(bool isCross) =>
        new()
        {
            _chillingAtHouseBlackboardState = Sitting,
            _sitToStayDuration = SettlingTime,
            _changeToAngry = isCross,
        };

    /// <summary>
    /// Ends Nap, through the shared Napping state. The WakeUp clip is LieDown reversed, so it
    /// starts from the lying pose and takes the same 0.9 seconds.
    /// </summary>
    public static DogStopChillAtHouse WakeUp(bool isCross) =>
        new()
        {
            _chillingAtHouseBlackboardState = Napping,
            _sitToStayDuration = SettlingTime,
            _changeToAngry = isCross,
            _sitStateName = DogClips.Sleep,
            _sitToStayStateName = DogClips.WakeUp,
        };

    /// <summary>
    /// 5.6 seconds is two full passes of the 2.8 second Sniff loop, so the action ends where the
    /// clip closes.
    /// </summary>
    public static DogSniffAction Sniff() =>
        new()
        {
            _doingBlackboardState = Sniffing,
            _didBlackboardState = Sniffed,
            _duration = 5.6f,
        };

    public static DogIdleAction Pant() =>
        new()
        {
            _doingBlackboardState = Panting,
            _didBlackboardState = Panted,
            _duration = 6,
        };

    public static DogObserveCatDetection Glare(float seconds) => new() { _waitBeforePunish = seconds };

    /// <summary>
    /// The hit sensor is looked up here, and the null-forgiving mark checks nothing at run time.
    /// DogActor must have added the senses first, or the array would hold a null.
    /// </summary>
    public DogPunishCat Chase() =>
        new()
        {
            _chainOrigin = Stake,
            _targetReachingRadius = 1.1f,
            _maxDistanceToTarget = 2.5f,
            _barkingDuratioRange = new(2.5f, 4),
            _barkingDot = 0.15f,
            _punishReseters = [body.Root.GetInChildren<DogHitSensor>()!],
        };

    /// <summary>
    /// The two item lists have no item in common. Keep it so when adding one, since an item in both
    /// would ask for two moods at once.
    /// </summary>
    public DogLookingAtCatHoldingItem Beg() =>
        new()
        {
            _chainOrigin = Stake,
            _itemObservingState = Begging,
            _distanceWhenCatGrabbing = 1.1f,
            _sadDurationRange = new(3, 5),
            _sadDot = 0.15f,
            _happyItems =
            [
                InteractionObject.Meat,
                InteractionObject.Fish,
                InteractionObject.Bread,
                InteractionObject.CatFood,
                InteractionObject.BasketBall,
                InteractionObject.Log,
            ],
            _scaryItems =
            [
                InteractionObject.Axe,
                InteractionObject.ChiefKnife,
                InteractionObject.FlipLighter,
                InteractionObject.Bug,
                InteractionObject.Sponge,
            ],
        };

    public DogObserveSplashDetection Shake()
    {
        // At 90 drops a second for 3.6 seconds this throws about 324 drops. Each lives 0.6
        // seconds, so some 54 are in the air at a time.
        var drops = new Prop(body.Figure).Plume(
            "Drops",
            ParticleLook.Drop,
            Palette.SkyBlue,
            Vector3.Up * 0.4f,
            rate: 90,
            speed: 2.6f,
            size: 0.04f,
            life: 0.6f
        );
        (drops.PlaysOnEnable, drops.IsLooping, drops.Duration) = (true, false, 3.6f);
        (drops.Shape, drops.GravityScale) = (EmitterShape.Sphere(0.2f), 0.8f);
        // The emitter plays on enable and doesn't loop, so it waits switched off, and each
        // activation gives one burst.
        drops.SceneObject.SetActive(false);
        return new()
        {
            _waterRemoveParticles = drops.Transform,
            _particles = [drops],
            _waterColor = Palette.SkyBlue,
            _jamColor = Palette.Plum,
        };
    }

    /// <summary>
    /// 2.4 seconds is three passes of the 0.8 second BeesAttack loop. The collider searches include
    /// inactive objects, so parts that are switched off while the dog is being built are still
    /// listed. They run at this call, so the body must have its colliders by then.
    /// </summary>
    public DogBeesAttack Flee() =>
        new()
        {
            _beesAttackAnimationDuration = 2.4f,
            _targetReachingRadius = 0.3f,
            _randomPointFirst = places.Point("Bolt", round.Bolt),
            _boxesPoint = places.Point("Crash", round.Crash),
            _randomPointSecond = places.Point("Swerve", round.Swerve),
            _houseInsidePoint = places.Point("In the kennel", round.Kennel.Transform.Position),
            _houseOutsidePoint = places.Point("Before the kennel", round.Doorstep.At),
            _dogColliders = body.Root.GetAllInChildren<Collider>(includeInactive: true),
            _dogHouseColliders = round.Kennel.SceneObject.GetAllInChildren<Collider>(includeInactive: true),
        };
}
