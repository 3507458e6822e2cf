/*
 * Makes the butcher's actions, pairing them with his body, the spots in his round and the lengths
 * of his clips. Throw and Drool are single instances, because ButcherActor's sensors watch the
 * same objects that ButcherDay schedules. The chores and the meal are built anew at each call and
 * are meant to be asked for once, when the day is put together.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Butcher;
using Housecat.Game.Characters.People.Chasing;
using static Housecat.Content.Characters.Butcher.ButcherFacts;

namespace Housecat.Content.Characters.Butcher;

/// <summary>The settings of the butcher's actions. Times are seconds.</summary>
internal sealed class ButcherActions(ButcherBody body, ButcherRound round, SceneObject places)
{
    public PunishCatDistance Throw { get; } =
        PersonActions.Throw(body.ThrownSalami, body.ThrowingPoint, "The butcher", "salami", spin: -9f, flight: 0.5f);

    public LookAtTouchedSweetFoodSideAction Drool { get; } = new() { duration = ButcherClips.DroolingTime };

    /// <summary>
    /// Sharpening runs for 9 seconds and admiring for 3 more, 12 in all. The sharpening clip loops,
    /// so its 9 can change freely, while _completeDuration has to match its clip.
    /// </summary>
    public SharpingKnife Sharpen() =>
        new()
        {
            sharpingKnifeState = Sharpening,
            sharpedKnifeState = Sharpened,
            _direction = round.Block.Mark(ButcherSpot.AtBlock, places),
            _duration = 9f,
            _completeDuration = ButcherClips.AdmiringTime,
        };

    public CleaningTable Wipe() =>
        new()
        {
            tableCleaningState = Wiping,
            tableCleanedState = Wiped,
            _direction = round.Counter.Mark(ButcherSpot.AtCounter, places),
            _duration = ButcherClips.WipingTime,
        };

    public StudingCawPicture Study() =>
        new()
        {
            cawPictureStudingState = Studying,
            cawPictureStudiedState = Studied,
            _direction = round.Picture.Mark(ButcherSpot.AtPicture, places),
            _duration = ButcherClips.StudyingTime,
        };

    /// <summary>
    /// Has no direction or mark, unlike the chores: he eats wherever he happens to stand.
    /// </summary>
    public EatingMeat Eat() =>
        new()
        {
            eatingMeatState = Eating,
            eatenMeatState = Eaten,
            _duration = ButcherClips.EatingTime,
        };
}
