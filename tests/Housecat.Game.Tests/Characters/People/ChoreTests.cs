using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Butcher;
using Housecat.Game.Characters.Mechanic;
using Housecat.Game.Characters.Mechanic.Routines;
using Housecat.Game.Characters.StreetPeople.Girl;
using Housecat.Game.Characters.StreetPeople.Smoker;
using Housecat.Game.Characters.StreetPeople.Teaman;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.People;

public sealed class ChoreTests
{
    /// <summary>
    /// One metre to the +X side of him. Walking there turns him to the right, and the rows that
    /// stay at Home ask for the same direction with yaw 90, so one check fits them all.
    /// </summary>
    private static readonly Vector3 East = Home + Vector3.Right;
    /// <summary>
    /// Lower and upper end are equal, which takes the chance out of a duration range.
    /// </summary>
    private static readonly Vector2 TwoSeconds = new(2, 2);

    // csharpier-ignore
    private static readonly Dictionary<string, Row> Rows = new()
    {
        ["sharpening"] = new(() => new SharpingKnife { sharpingKnifeState = Doing, sharpedKnifeState = Done, _duration = 1, _completeDuration = 1, _direction = Point(Home, 90) }, ButcherAnimations.SharpingKnife, typeof(KnifeSharperWeapon)),
        ["studying"] = new(() => new StudingCawPicture { cawPictureStudingState = Doing, cawPictureStudiedState = Done, _duration = 2, _direction = Point(Home, 90) }, ButcherAnimations.StudingPicture),
        ["crate"] = new(() => new LookingAtCrate { _lookingAtCrateState = Doing, _lookedAtCrateState = Done, _duration = 2, point = Point(East) }, MechanicAnimatons.LookAtCrate),
        ["posters"] = new(() => new LookingAtPosters { _lookingAtPosters = Doing, _lookedAtPosters = Done, lookingDuration = 2, point = Point(East) }, MechanicAnimatons.LookAtPosters),
        ["manual"] = new(() => new LookingAtCar { _lookingAtCarState = Doing, _lookedAtCarState = Done, _duration = 2, point = Point(East) }, MechanicAnimatons.LookAtCar, typeof(BookWeapon)),
        ["wreck"] = new(() => new LookingAtCar { _lookingAtCarState = Doing, _lookedAtCarState = Done, _duration = 2, point = Point(East), _isSad = true }, MechanicAnimatons.CarDestroyed),
        ["hammering"] = new(() => new Tweaking { _tweakingState = Doing, _tweakedState = Done, _startEndDuration = 0.9f, _duration = 0.2f, point = Point(East), _handGoal = Point(East) }, MechanicAnimatons.BeatNailStart, typeof(HammerWeapon)),
        ["posing"] = new(() => new StreetGirlPoseAction { _posingState = Doing, _posedState = Done, _direction = Vector3.Right }, StreetGirlAnimations.IdleToPose),
    };

    // csharpier-ignore
    private static readonly Dictionary<string, (Func<Chore> Make, int During, int After)> Pastimes = new()
    {
        ["standing"] = (() => new SmokerIdleAction { _stayingState = Doing, _stayedState = Done, _durationRange = TwoSeconds }, SmokerAnimations.Idle, SmokerAnimations.Idle),
        ["looking"] = (() => new SmokerLookAroundAction { _lookingState = Doing, _lookedState = Done, _duration = 2 }, SmokerAnimations.LookAround, SmokerAnimations.Idle),
        ["sitting"] = (() => new TeamanSitIdleAction { _sittingState = Doing, _sittedState = Done, _durationRange = TwoSeconds }, TeamanAnimations.SitIdle, TeamanAnimations.SitIdle),
        ["sipping"] = (() => new TeamanSitDrinkAction { _drinkingState = Doing, _drankState = Done, _duration = 2 }, TeamanAnimations.SitDrink, TeamanAnimations.SitIdle),
    };

    /// <summary>
    /// Only the names become test data; the factories stay in the table and run inside the test,
    /// once its game exists.
    /// </summary>
    public static TheoryData<string> Chores => [.. Rows.Keys];

    public static TheoryData<string> WithTeacup => [.. Pastimes.Keys];

    [Theory]
    [MemberData(nameof(Chores))]
    public void A_chore_turns_him_to_his_work_tidies_up_when_interrupted_and_counts_only_when_finished(string name)
    {
        using var game = new PersonGame(ActorPersonality.Mechanic);
        var (make, state, propType) = Rows[name];
        // A row without a prop has a null type, which no weapon matches, so prop is null and the
        // pattern checks below read it as not shown.
        var prop = game.Person.Modules.GetAll<BaseWeapon>().FirstOrDefault(held => held.GetType() == propType);

        var chore = game.Begin(make());
        // Up to 5 s, because chores with a point in the east have a metre to walk before the clip
        // starts.
        game.RunUntil(() => game.Plays(state), withinSeconds: 5);
        // Long enough to finish turning, yet shorter than hammering's 0.9 s start and sharpening's
        // first second, so the interruption comes in the middle.
        game.RunSeconds(0.8f);
        Assert.True(game.Faces(Vector3.Right));
        Assert.True(game.Flag(Doing));
        // The head is left to the clip during the work. The interruption must hand it back, hence
        // the weight of 1 further down.
        Assert.Equal(0, game.Person.IK.LookingIK.GlobalWeight);
        Assert.Equal(propType is not null, prop is { IsShowed: true });

        chore.InterruptAction();
        game.RunSeconds(0.5f);
        Assert.False(game.Flag(Doing));
        Assert.False(game.Flag(Done));
        Assert.False(prop is { IsShowed: true });
        Assert.Equal(1, game.Person.IK.LookingIK.GlobalWeight);

        // The same action begins again, now with him at his place, so little is added to its own
        // time: 1 + 1 s for sharpening, 2 s for the crate.
        Assert.InRange(game.Finish(game.Begin(chore)), 2, 2.8f);
        Assert.Equal((false, true), (game.Flag(Doing), game.Flag(Done)));
    }

    [Theory]
    [MemberData(nameof(WithTeacup))]
    public void A_pastime_plays_its_clip_with_the_prop_in_hand_for_its_time(string name)
    {
        using var game = new PersonGame(ActorPersonality.PedestrianFirst);
        var (make, during, after) = Pastimes[name];

        var pastime = game.Begin(make());
        // No frame has run since Begin, so the clip and the flag have to be set by the start of
        // the action itself.
        Assert.True(game.Plays(during));
        Assert.True(game.Flag(Doing));
        // Tighter than for the chores, as there is no walk or turn to allow for.
        Assert.InRange(game.Finish(pastime), 2, 2.15f);

        Assert.True(game.Plays(after));
        // The cup stays in his hand after the pastime, unlike a chore's prop, which is put away.
        Assert.True(game.Module<TeacupWeapon>().IsShowed);
        Assert.Equal((false, true), (game.Flag(Doing), game.Flag(Done)));
    }

    /// <summary>
    /// State is the animator state to wait for; a null Prop means that he works with empty hands.
    /// </summary>
    private sealed record Row(Func<Chore> Make, int State, Type? Prop = null);
}
