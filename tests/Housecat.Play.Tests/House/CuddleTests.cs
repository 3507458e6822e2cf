using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public sealed class CuddleTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.GrannyHouseScene);
    private readonly Watched _granny;
    private readonly Vector3 _floor;
    private readonly Vector3 _aside;

    public CuddleTests()
    {
        _granny = new Watched(_game, ActorPersonality.Granny);
        _game.RunUntil(() => Knows(PersonFacts.HandsFree) && _granny.Doing is not null, withinSeconds: 120);
        (_floor, _aside) = (_granny.Ahead(0.5f), _game.Player.Position);
        _game.Player.StandAt(_floor).LookAt(_granny.Module<ActorRagdoll>().Rig.Head);
    }

    private TestPlayer Player => _game.Player;

    private Transform Head => _granny.Module<ActorRagdoll>().Rig.Head;

    private AudioEventSystem Audio => _game.Service<AudioEventSystem>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_cat_at_her_feet_that_looks_up_is_lifted_to_her_face_purrs_and_is_put_back()
    {
        // She waves as often as she offers, and takes a while between two greetings.
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 120);
        var floor = _game.Player.Position.WithY(0);

        var head = _granny.Module<ActorRagdoll>().Rig.Head;
        Assert.InRange(_game.Player.Eyes.Position.Y - head.Position.Y, 0, 0.35f);
        Assert.True(Audio.IsPurring);

        _game.RunUntil(() => !Knows(GrannyFacts.Cuddling), withinSeconds: 20);
        Assert.InRange(_game.Player.Position.Y, 0, 0.05f);
        Assert.InRange(Vector3.Distance(_game.Player.Position.WithY(0), floor), 0, 0.3f);
        Assert.False(Audio.IsPurring);
    }

    [Fact]
    public void A_meow_at_her_feet_fetches_her_and_one_on_the_seat_beside_her_does_not()
    {
        Player.StandAt(_aside);
        _granny.Await("Watch television", withinSeconds: 250);
        Player.Wait(3).StandAt(_granny.Body.Position.WithY(0.6f) + _granny.Body.Right * 0.65f).Face(Head);
        Player.Squeeze(0.1f).Wait(1.5f);
        Assert.True(Knows(!GrannyFacts.Wanted));

        // Looking ahead it sees no more than her skirt, and its claws only just come out.
        Player.StandAt(_granny.Body.Position.WithY(0) + _granny.Body.Forward * 0.8f).Face(Head).Wait(3);
        Player.Turn(0, -MathF.Asin(Player.Eyes.Forward.Y) * Scalar.RadToDeg).Squeeze(0.1f);
        _game.RunUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 15);
    }

    [Fact]
    public void A_meow_up_at_her_fetches_her_from_the_sofa()
    {
        Player.StandAt(_aside);
        _granny.Await("Watch television", withinSeconds: 250);
        Player.Wait(3).StandAt(_granny.Body.Position.WithY(0) + new Vector3(2.2f, 0, 0.3f)).LookAt(Head);
        Player.Squeeze(0.1f);

        GazeUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 15);
    }

    [Fact]
    public void Sitting_beside_her_and_looking_up_is_enough_but_takes_longer_with_something_in_the_paw()
    {
        var yarn = _game.Spawn(CatThings.Yarn().SceneObject);
        yarn.Transform.Position = Player.Position + Player.Eyes.Forward.WithY(0);
        Player.StandBy(yarn).Interact(yarn);
        Assert.True(yarn.Require<SurfaceMarker>().IsGrabbed);
        Player.StandAt(_aside);

        _granny.Await("Browse", withinSeconds: 120);
        Player.StandAt(_granny.Body.Position.WithY(0) + _granny.Body.Right * 1.1f);
        for (var look = 0; look < 60; look++)
        {
            Player.LookAt(Head);
            Assert.True(Knows(!GrannyFacts.Wanted));
        }

        GazeUntil(() => Knows(GrannyFacts.CatInArms), withinSeconds: 15);
        Assert.False(yarn.Require<SurfaceMarker>().IsGrabbed);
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
        _game.RunUntil(() => !Knows(GrannyFacts.CatInArms) && _game.Player.Movement.IsGrounded, withinSeconds: 1.5f);

        Assert.False(_granny.Module<ActorRagdoll>().IsFallen);
        Assert.False(Audio.IsPurring);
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
        Assert.True(_game.Player.Movement.Rigidbody.IsKinematic);

        _game.Runtime.Input.StopFreeingPointerFor(this);
        _game.Runtime.Application.SetFocus(true);
        _game.RunUntil(() => !Knows(GrannyFacts.Cuddling), withinSeconds: 20);
        Assert.InRange(_game.Player.Position.Y, 0, 0.05f);
    }

    private void GazeUntil(Func<bool> condition, float withinSeconds) =>
        _game.RunUntil(
            () =>
            {
                Player.LookAt(Head);
                return condition();
            },
            withinSeconds
        );

    private bool Knows(ActorState fact) => _granny.Module<ActorWorldStates>().WorldData.Holds([fact]);
}
