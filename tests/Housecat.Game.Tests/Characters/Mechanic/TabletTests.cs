/*
 * Puts the mechanic through an evening with his tablet: walking to the seat, sitting, swiping,
 * being interrupted and getting up again. The test class is created anew for each case, so each
 * has its own PersonGame, to which the callback adds the tablet, a station, a plate to break and
 * the sense for broken things. The tests begin the actions by hand and judge them by his motion
 * mode, the Doing and Done facts, the tablet's page, the time taken and the sounds heard.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Mechanic.Tablet;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Tests.Characters.People;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class TabletTests : IDisposable
{
    private static readonly Vector3 Seat = new(1.9f, 0, 3);

    private readonly PersonGame _game = new(
        ActorPersonality.Mechanic,
        (mind, _) =>
        {
            var tablet = new SceneObject("Tablet", mind.Root);
            // The seat is turned by 180 degrees, towards -Z, so this is 0.6 m in front of him as
            // he sits.
            tablet.Transform.Position = Seat + new Vector3(0, 0.8f, -0.6f);
            // Swiping writes to the material's texture offset, so the tablet needs a copy of its
            // own.
            tablet.Add(new TabletLogic { _screenMat = Materials.Matte.Clone() });
            new Station(new(1.4f, 0, 3)).Mark(default(GarageLocationPoints), mind.Root);
            Crockery.Plate().Under(mind.Root, new Vector3(1.9f, 0.01f, 1));
            mind.Sense(new BrokenObjectSensor());
        }
    );

    private readonly SitToWatchTablet _watching = new()
    {
        watchingBlackboardState = Doing,
        watchedBlackboardState = Done,
        watchingTVDuration = 1.5f,
        actionDurationRange = new(1, 1),
        _prepareToSitLocation = Point(new(1.4f, 0, 0)),
        _sitLocation = Point(Seat, yaw: 180),
    };

    private bool IsSeated => _game.Person.Mover is { ActorMode: ActorMotionMode.AnimationBased, CanMove: false };

    /// <summary>
    /// A page is a quarter of the texture wide and scrolls to the negative side: an offset of -0.25
    /// reads as page 1.
    /// </summary>
    private float Page => _game.Scene.Require<TabletLogic>()._screenMat.GetVector("_BaseMap_ST").Z * -4;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void He_takes_his_seat_swipes_and_stays_there_until_he_is_stood_up()
    {
        _game.Finish(_game.Begin(_watching), withinSeconds: 20);
        Assert.InRange(Vector3.Distance(_game.Person.Mover.RootPosition, Seat), 0, 0.03f);
        Assert.True(IsSeated);
        Assert.True(_game.Flag(Doing));
        Assert.True(_game.Flag(Done));
        Assert.Equal(1, Page, 0.01f);

        // Watching, one swipe and the closing pause: no walk and no sitting down.
        Assert.InRange(_game.Finish(_game.Begin(_watching)), 5.85f, 6.1f);
        Assert.Equal(2, Page, 0.01f);

        _game.Finish(_game.Begin(new StandFromTablet { blackboardState = Doing, standUpDuration = 1 }));
        Assert.False(IsSeated);
        Assert.False(_game.Flag(Doing));
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    public void Interrupted_he_counts_as_seated_only_if_he_sat_and_did_not_fall(bool hasSat, bool falls, bool isSeated)
    {
        _game.Begin(_watching);
        // Too short to reach the seat, so without hasSat he is interrupted before he sits.
        _game.RunSeconds(0.5f);
        if (hasSat)
            _game.RunUntil(() => IsSeated, withinSeconds: 15);
        if (falls)
            _game.Person.Ragdoll.ForceFall(Seat, Vector3.Up);

        _watching.InterruptAction();

        // Compared as a pair, because the Doing flag may outlast the interruption only if he is
        // still in the seat.
        Assert.Equal((isSeated, isSeated), (IsSeated, _game.Flag(Doing)));
    }

    [Theory]
    [InlineData(-2, 1)]
    [InlineData(2, 0)]
    public void He_shouts_at_a_crash_before_he_jumps_up_only_if_it_is_in_front_of_him(float crashZ, int shouts)
    {
        var plate = _game.Scene.Require<Breakable>();
        _game.RunSeconds(3);
        // He faces -Z from Home, so a crashZ of -2 is in front of him and 2 is behind his back.
        plate.Transform.Position = Home + new Vector3(0, 0.05f, crashZ);
        plate.Break();

        var seconds = _game.Finish(
            _game.Begin(new ObserveAttentionAndStandUpFromTablet { standUpDuration = 1, lookAtAttentionDuration = 2 })
        );

        // In front: 2 s of looking and 1 s of standing up make 3. Behind: only the 1 s of standing
        // up.
        Assert.Equal(1 + 2 * shouts, seconds, 0.15f);
        Assert.Equal(shouts, _game.Heard(_game.Sounds.MechanicAngryCatFinding));
        Assert.Equal(ActorMotionMode.Controlled, _game.Person.Mover.ActorMode);
    }
}
