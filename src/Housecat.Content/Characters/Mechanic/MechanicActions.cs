/*
 * Sets up the actions that the mechanic's plan is made of. Targets come from his places, the
 * wrench from his body, and the durations of reading, drinking and rising from the lengths of his
 * clips, so that action and clip end together. The methods build a new action at every call, while
 * Throw is built once, with the object. Where an action takes two facts, the first names what he
 * is doing and the second what he has done.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Audio;
using Housecat.Game.Characters.Mechanic.Reactions;
using Housecat.Game.Characters.Mechanic.Routines;
using Housecat.Game.Characters.Mechanic.Tablet;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Characters.People.Investigating;
using Housecat.Game.Sound;
using static Housecat.Content.Characters.Mechanic.MechanicFacts;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>The settings of the mechanic's actions. Times are seconds, distances metres.</summary>
internal sealed class MechanicActions(MechanicBody body, MechanicPlaces places)
{
    /// <summary>
    /// Shared by Marvel and BeRunOver, so a change here alters both.
    /// </summary>
    private const float MarvellingTime = 4f;
    private const float MourningTime = 5.5f;

    /// <summary>
    /// He throws, so he need not come close to whoever did it: the far end of the room is near enough.
    /// </summary>
    private const float SearchDistance = 8f;

    /// <summary>
    /// Built once and kept, because the sensor for Throwing must watch the very action that he
    /// runs. The body must already have its wrench and throwing point when this object is made.
    /// </summary>
    public PunishCatDistance Throw { get; } =
        PersonActions.Throw(
            body.ThrownWrench,
            body.ThrowingPoint,
            "The mechanic",
            "spanner",
            spin: -14f,
            flight: 0.33f
        );

    /// <summary>
    /// The same 8 m goes into the three reactions to mischief, though the fall calls it the
    /// distance to the cat.
    /// </summary>
    public ObserveBreakAttention GoToTheCrash() => new() { visionDistance = SearchDistance };

    public ObserveFallAttention LookForWhoDidIt() => new() { maxDistanceToCat = SearchDistance };

    public ObserveThrownAttention GoToTheMess() => new() { visionDistance = SearchDistance };

    /// <summary>
    /// One action serves both moods. A wreck sends him to its own place, sad, for 5.5 s; a whole
    /// car gets the 9 s that the clip with the book needs to take it out and put it away.
    /// </summary>
    public LookingAtCar Inspect(bool isWreck) =>
        new()
        {
            _lookingAtCarState = Inspecting,
            _lookedAtCarState = Inspected,
            point = isWreck ? places.Wreck : places.Car,
            _isSad = isWreck,
            _duration = isWreck ? MourningTime : MechanicClips.ReadingTime,
        };

    /// <summary>
    /// Ten seconds are two rounds of the five-second loop LookAtPosters.
    /// </summary>
    public LookingAtPosters Admire() =>
        new()
        {
            _lookingAtPosters = Admiring,
            _lookedAtPosters = Admired,
            point = places.Posters,
            lookingDuration = 10f,
            _lookingAtPostersSound = new SoundEvent(nameof(AudioEventSystem.MechanicPosters)),
        };

    public LookingAtCrate Rummage() =>
        new()
        {
            _lookingAtCrateState = Rummaging,
            _lookedAtCrateState = Rummaged,
            point = places.Crate,
            _duration = 8f,
        };

    /// <summary>
    /// The wrist has a goal of its own because the hammering clips place only the right hand by the
    /// nail.
    /// </summary>
    public Tweaking Hammer() =>
        new()
        {
            _tweakingState = Hammering,
            _tweakedState = Hammered,
            point = places.Bench,
            _handGoal = places.LeftWrist,
            _duration = 8f,
            _chanceToHitFinger = 0.01f,
        };

    /// <summary>
    /// Seated is the fact that GetUp and LeapUp take as well, so the three must go on naming the
    /// same one.
    /// </summary>
    public SitToWatchTablet Watch() =>
        new()
        {
            watchingBlackboardState = Seated,
            watchedBlackboardState = Watched,
            watchingTVDuration = 12f,
            _tabletWatchPlace = (int)MechanicSpot.AtStool,
            _prepareToSitLocation = places.Tablet,
            _sitLocation = places.Seat,
        };

    /// <summary>
    /// Lasts exactly as long as the clip that lifts him off the stool, 1.4 s; a shorter time would
    /// cut off its travel.
    /// </summary>
    public StandFromTablet GetUp() => new() { blackboardState = Seated, standUpDuration = MechanicClips.RisingTime };

    public ObserveAttentionAndStandUpFromTablet LeapUp() =>
        new() { blackboardState = Seated, standUpDuration = MechanicClips.RisingTime };

    public DrinkSideAction Drink() => new() { _duration = MechanicClips.DrinkingTime };

    public CarPartFixedSideAction Marvel() => new() { _duration = MarvellingTime };

    public HitByCar BeRunOver() => new() { _duration = MarvellingTime };

    /// <summary>
    /// Uses the same two facts as Inspect and the same 5.5 s as its sad form, so a visit made at a
    /// run counts like any other look at the car.
    /// </summary>
    public OnCarDestroyed RunToTheWreck() =>
        new()
        {
            _moveToLocation = (int)MechanicSpot.AtWreck,
            _lookingAtCarState = Inspecting,
            _lookedAtDestroyedCarState = Inspected,
            _duration = MourningTime,
        };
}
