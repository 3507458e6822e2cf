/*
 * Watches the smoker, the girl and the tea man in the outside scene, and checks their rounds,
 * their sleep while the cat is far, and how they take being leaped at, scratched or robbed of a
 * stool. Nearly every step goes through a Watched person, whose current row can be awaited or
 * written down as a diary. Visit comes first in each test: it puts the cat before the person, and
 * several tests then keep that position as the place to go back to.
 */
using Housecat.Content.Characters.StreetPeople;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Sound;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.Outside;

public sealed class StreetFolkTests : IDisposable
{
    private const ActorPersonality Smoker = SmokerActor.Personality;
    private const ActorPersonality Girl = GirlActor.Personality;
    private const ActorPersonality Teaman = TeamanActor.Personality;

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case has a fresh street.
    /// </summary>
    private readonly TestGame _game = TestGame.In(SceneType.OutsideScene);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(Smoker, "Wait, Smoke, Tap the ash, Look around, Wait")]
    [InlineData(Girl, "Wait, Pose, Wait")]
    [InlineData(Teaman, "Sit, Sip, Sit")]
    public void Each_goes_through_their_round_sleeps_while_the_cat_is_far_and_wakes_when_it_is_back(
        ActorPersonality who,
        string round
    )
    {
        var person = Visit(who, metres: 2.5f);
        // The round must appear as an unbroken run anywhere in the diary: "Sit, Sip, Sit" may have
        // other rows before and after it, but none between.
        Assert.Contains(round, string.Join(", ", person.Diary(seconds: 28)));

        _game.Player.StandAt(new(3, 0, 25));
        _game.RunUntil(() => !person.IsAwake, withinSeconds: 20);

        _game.Player.StandAt(person.Ahead(2.5f));
        _game.RunUntil(() => person.IsAwake, withinSeconds: 1);
    }

    [Fact]
    public void Felled_from_afar_while_he_sleeps_the_smoker_still_lies_there_when_the_cat_comes()
    {
        var smoker = Visit(Smoker, metres: 2.5f);
        var beside = _game.Player.Position;
        _game.Player.StandAt(new(3, 0, 25));
        _game.RunUntil(() => !smoker.IsAwake, withinSeconds: 20);
        var ragdoll = smoker.Module<ActorRagdoll>();

        ragdoll.ForceFall(default, default);
        // The two seconds let the fall play out while the cat is still far, and only then does it
        // come back to look.
        _game.Player.Wait(2).StandAt(beside).LookAt(ragdoll.Rig.Pelvis.Position).Wait(1);

        Assert.True(smoker.IsAwake);
        // The head is measured from the body's own height, so the range means lying down wherever
        // the ground is.
        Assert.InRange(ragdoll.Rig.Head.Position.Y - smoker.Body.Position.Y, -0.2f, 0.4f);
    }

    [Theory]
    [InlineData(Smoker, "Wait")]
    [InlineData(Girl, "Pose")]
    [InlineData(Teaman, "Sit")]
    public void A_cat_that_leaps_at_them_fells_them_and_they_are_back_on_their_spot_once_it_turns_away(
        ActorPersonality who,
        string row
    )
    {
        var person = Visit(who, metres: 2.5f);
        var (spot, away) = (person.Body.Position, _game.Player.Position);

        _game
            .Player.Face(spot)
            .Holding(
                Key.W,
                () =>
                {
                    // The leap must start within a metre of the person, and W is still held so
                    // that it carries the cat into them.
                    _game.RunUntil(() => Ground.Distance(_game.Player.Position, spot) < 1, withinSeconds: 3);
                    _game.Player.Press(Key.Space).Wait(0.5f);
                }
            );
        person.Await("Lie there", withinSeconds: 1);
        // With d as the way from the person to the cat's first place, the cat now stands at 2d and
        // looks towards 4d, so its back is turned. At 2.5 m that is 5 m off, facing a point 10 m
        // off.
        _game.Player.Wait(2).StandAt(away + (away - spot)).Face(away * 4 - spot * 3);

        person.Await(row, withinSeconds: 25);
        Assert.InRange(Vector3.Distance(spot, person.Body.Position), 0, 0.1f);
    }

    [Fact]
    public void The_girl_makes_a_fuss_of_a_cat_before_her_until_it_leaves()
    {
        var girl = Visit(Girl, metres: 2.5f);
        var away = _game.Player.Position;

        _game.Player.WalkTo(girl.Ahead(0.8f));
        girl.Await("Pet the cat", withinSeconds: 2);
        // One single row in eight seconds means that she doesn't stop and start again while the
        // cat stays.
        Assert.Equal(["Pet the cat"], girl.Diary(seconds: 8));
        Assert.InRange(girl.Module<ActorRagdoll>().Rig.Head.Position.Y, 0.5f, 0.9f);

        _game.Player.WalkTo(away);
        girl.Await("Pose", withinSeconds: 8);
    }

    [Fact]
    public void A_cat_that_comes_under_the_girls_hand_is_stroked_and_purrs_until_it_walks_off()
    {
        var girl = Visit(Girl, metres: 2.5f);
        var away = _game.Player.Position;
        _game.Player.WalkTo(girl.Ahead(1.2f));
        girl.Await("Pet the cat", withinSeconds: 2);
        // At 1.2 m she already pets but the cat doesn't purr yet, so the purring below must come
        // from the step closer.
        Assert.False(_game.Service<AudioEventSystem>().IsPurring);

        _game.Player.WalkTo(girl.Ahead(0.5f));
        _game.RunUntil(() => _game.Service<AudioEventSystem>().IsPurring, withinSeconds: 2);
        _game.RunSeconds(0.5f);
        var hand = girl.Module<ActorRagdoll>().Rig.HandRight;
        // The lower limit keeps the hand from sinking into the cat's head.
        Assert.InRange(Vector3.Distance(hand.Position, _game.Player.Eyes.Position), 0.1f, 0.4f);

        _game.Player.WalkTo(away);
        Assert.False(_game.Service<AudioEventSystem>().IsPurring);
    }

    [Fact]
    public void The_tea_man_glares_at_claws_in_his_shins_and_gets_over_it()
    {
        var man = Visit(Teaman, metres: 2);
        man.Await("Sip", withinSeconds: 25);
        // Waiting for the end of a sip starts the scratching from a plain "Sit".
        man.Await("Sit", withinSeconds: 9);
        var shin = man.Module<ActorRagdoll>()
            .RagdollMixer.FindBone(HumanBone.RightLowerLeg)!
            .Body.Position.WithY(0.28f);
        // The cat stands on the ground 0.36 m in front of the shin and looks at it 0.28 m up.
        _game.Player.StandAt(shin.WithY(0) + man.Body.Forward * 0.36f).LookAt(shin);

        _game.Player.Holding(MouseButton.Right, () => _game.Player.Wait(0.5f).Sweep(20).Sweep(-20));

        _game.RunUntil(() => man.Glancing == "Glare", withinSeconds: 1);
        _game.RunUntil(() => man.Glancing != "Glare", withinSeconds: 7);
    }

    [Fact]
    public void The_tea_man_falls_when_the_cat_takes_his_stool_and_has_it_back_when_he_is_up()
    {
        var man = Visit(Teaman, metres: 1.5f);
        var (stool, away) = (_game.Scene.Require<ActorImpulseOnGrab>().Transform, _game.Player.Position);
        var place = stool.Position;

        _game.Player.WalkTo(place, within: 0.5f).LookAt(place + Vector3.Up * 0.2f).Interact();
        man.Await("Lie there", withinSeconds: 1);

        var far = away + (away - place) * 2;
        // Measured from the stool, the cat stands at three times its first offset and looks
        // towards six times, so it faces away.
        _game.Player.StandAt(far).Face(far * 2 - place);
        man.Await("Sit", withinSeconds: 10);
        Assert.InRange(Vector3.Distance(place, stool.Position), 0, 0.01f);
    }

    [Fact]
    public void The_tea_man_slides_off_his_stool_when_he_is_knocked_out()
    {
        var ragdoll = Visit(Teaman, metres: 2).Module<ActorRagdoll>();
        ragdoll.ForceFall(default, default);
        _game.RunSeconds(2.5f);
        // A pelvis higher than this would still be up on the stool.
        Assert.InRange(ragdoll.Rig.Pelvis.Position.Y, 0, 0.32f);
    }

    /// <summary>
    /// The half second lets the person notice the cat before the caller goes on.
    /// </summary>
    private Watched Visit(ActorPersonality who, float metres)
    {
        var person = new Watched(_game, who);
        _game.Player.StandAt(person.Ahead(metres)).Face(person.Body.Position).Wait(0.5f);
        return person;
    }
}
