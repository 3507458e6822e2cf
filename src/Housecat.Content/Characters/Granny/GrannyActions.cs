/*
 * Makes Granny's actions and fills in their settings, with a new action from each call. Places
 * come from GrannyPlaces, and the names of the blackboard facts from GrannyFacts. Several actions
 * take two facts, one for being busy with something and one for having done it. Actions that
 * belong together must be given the same fact, as sitting down and both ways of getting up are
 * with Seated.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Granny.Glances;
using Housecat.Game.Characters.Granny.Routines;
using Housecat.Game.Characters.Granny.Television;
using static Housecat.Content.Characters.Granny.GrannyFacts;

namespace Housecat.Content.Characters.Granny;

/// <summary>The settings of Granny's actions. Times are seconds, distances metres.</summary>
internal sealed class GrannyActions(GrannyPlaces places)
{
    private const float SittingTime = 1.3f;
    /// <summary>
    /// Used by the calm and the startled way of getting up, so both take equally long.
    /// </summary>
    private const float RisingTime = 1.5f;

    /// <summary>
    /// Starts and ends at rest, so the root neither jerks off nor stops dead.
    /// </summary>
    private static Curve Gently => Curve.EaseInOut(0f, 0f, 1f, 1f);

    /// <summary>
    /// The direction to the television is the sofa's own facing, so the sofa has to be placed
    /// looking at the screen.
    /// </summary>
    public SitToWatchTV WatchTelevision() =>
        new()
        {
            watchingBlackboardState = Seated,
            watchedBlackboardState = Watched,
            sleepingBlackboardState = Asleep,
            busyBlackboardState = Engrossed,
            directionToTV = places.Round.Sofa.Facing,
            rootMovingCurve = Gently,
            sitDownDuration = SittingTime,
            watchingTVDuration = 18f,
            actionDurationRange = new(5f, 9f),
            sleepDurationRange = new(6f, 12f),
            catTableArea = places.Table,
        };

    public StandUpFromTV GetUp() =>
        new()
        {
            blackboardState = Seated,
            standUpDuration = RisingTime,
            rootMovingCurve = Gently,
        };

    public ObserveAttentionAndStandUpFromTV LeapUp() =>
        new()
        {
            blackboardState = Seated,
            standUpDuration = RisingTime,
            rootMovingCurve = Gently,
        };

    public LookingInWindow PeerOut() =>
        new()
        {
            blackboardProcessState = Peering,
            blackboardState = Peered,
            point = places.WindowView,
            lookingDuration = 10f,
        };

    public StandingAtShelf Browse() =>
        new()
        {
            blackboardProcessState = Browsing,
            blackboardState = Browsed,
            facingDirection = places.Round.Shelf.Facing,
            points = places.ShelfSights,
        };

    public SweepingEntrance Sweep() =>
        new()
        {
            sweepingBlackboardState = Sweeping,
            sweepedBlackboardState = Swept,
            _direction = places.Entrance,
            _duration = 12f,
        };

    public TalkingPhone Phone() =>
        new()
        {
            talkingAtPhoneState = Phoning,
            talkedAtPhoneState = Phoned,
            _direction = places.Kitchen,
            _duration = 12f,
        };

    /// <summary>
    /// Takes the same table area as WatchTelevision, so both judge the cat by one place.
    /// </summary>
    public LookAtCatNearTV StareAtTheTable() => new() { catTableArea = places.Table };
}
