/*
 * Follows a cuddle from the moment she lifts the cat until it is back on the floor, and the ways
 * in which it is cut short. xUnit builds a new instance for each case, so the constructor starts a
 * fresh house, waits for her to be ready and puts the cat before her, and Dispose ends that game.
 * The tests watch her facts through Knows to see a stage begin or end, and read the cat's body and
 * the audio for the effects. All but the first set off the hug sensor themselves instead of
 * waiting for her to offer.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Sound;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public sealed class CuddleTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.GrannyHouseScene);
    private readonly Watched _granny;

    public CuddleTests()
    {
        _granny = new Watched(_game, ActorPersonality.Granny);
        _game.RunUntil(() => Knows(PersonFacts.HandsFree) && _granny.Doing is not null, withinSeconds: 120);
        // Placed only after the wait, because she moves about during it and the spot ahead of her
        // moves with her.
        _game.Player.StandAt(_granny.Ahead(0.5f)).LookAt(_granny.Module<ActorRagdoll>().Rig.Head);
    }

    private TestPlayer Player => _game.Player;

    private AudioEventSystem Audio => _game.Service<AudioEventSystem>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_cat_at_her_feet_that_looks_up_is_lifted_still_sees_her_face_purrs_and_is_put_back()
    {
        // She waves as often as she offers, and takes a while between two greetings.
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 120);
        // Taken while she holds the cat and flattened to height 0, so that the later comparison
        // measures only how far to the side it was put down.
        var floor = _game.Player.Position.WithY(0);

        var head = _granny.Module<ActorRagdoll>().Rig.Head;
        var eyes = _game.Player.Eyes;
        // The dot product of two unit vectors is the cosine of the angle between them. At least
        // 0.7 keeps her head within about 45 degrees of the middle of the view.
        Assert.InRange(Vector3.Dot(eyes.Forward, (head.Position - eyes.Position).Normalized), 0.7f, 1);
        Assert.True(Audio.IsPurring);

        _game.RunUntil(() => !Knows(GrannyFacts.Cuddling), withinSeconds: 20);
        Assert.InRange(_game.Player.Position.Y, 0, 0.05f);
        Assert.InRange(Vector3.Distance(_game.Player.Position.WithY(0), floor), 0, 0.3f);
        Assert.False(Audio.IsPurring);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_jump_or_her_temper_ends_it_at_once(bool isHerTemper)
    {
        _granny.Module<CatWantsHugSensor>().ActivateSensor();
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 10);

        if (isHerTemper)
            _game.Scene.Require<CanWeapon>().ShowCan();
        else
            _game.Player.Press(Key.Space);
        // The short limit is what "at once" means here: a cuddle that runs its course is given 20
        // seconds elsewhere in these tests.
        _game.RunUntil(() => !Knows(GrannyFacts.CatInArms) && _game.Player.Movement.IsGrounded, withinSeconds: 1.5f);

        Assert.False(_granny.Module<ActorRagdoll>().IsFallen);
        Assert.False(Audio.IsPurring);
        // A body left kinematic would no longer fall or be pushed by physics after she let go.
        Assert.False(_game.Player.Movement.Rigidbody.IsKinematic);
    }

    [Fact]
    public void A_slap_in_her_arms_hurts_her_feelings_and_she_puts_it_down()
    {
        _granny.Module<CatWantsHugSensor>().ActivateSensor();
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 10);
        _game.RunSeconds(1);

        Player.Hit();
        _game.RunSeconds(0.5f);
        Assert.True(_granny.Module<ActorFace>().IsState(Emotions.Sad));
        // Half a second after the slap she is sad but the purring goes on, so the slap does not
        // end the cuddle on the spot. The release has to follow within the next 4 seconds.
        Assert.True(Audio.IsPurring);
        _game.RunUntil(() => !Knows(GrannyFacts.Cuddling), withinSeconds: 4);
        Assert.InRange(Player.Position.Y, 0, 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void She_keeps_hold_of_it_while_a_popup_is_open_or_the_player_is_in_another_window(bool isPopup)
    {
        _granny.Module<CatWantsHugSensor>().ActivateSensor();
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 10);
        if (isPopup)
            _game.Runtime.Input.FreePointerFor(this);
        else
            _game.Runtime.Application.SetFocus(false);
        _game.RunSeconds(2);
        // A kinematic body shows that she still has the cat after two seconds without the player's
        // attention.
        Assert.True(_game.Player.Movement.Rigidbody.IsKinematic);

        // Both states are undone whichever case ran, and the pointer is released with the same key
        // object that freed it.
        _game.Runtime.Input.StopFreeingPointerFor(this);
        _game.Runtime.Application.SetFocus(true);
        _game.RunUntil(() => !Knows(GrannyFacts.Cuddling), withinSeconds: 20);
        Assert.InRange(_game.Player.Position.Y, 0, 0.05f);
    }

    private bool Knows(ActorState fact) => _granny.Module<ActorWorldStates>().WorldData.Holds([fact]);
}
