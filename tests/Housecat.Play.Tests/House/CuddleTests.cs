using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Actors.HeldProps;
using Housecat.Game.Actors.Ragdolls;
using Housecat.Game.Actors.Sensors.CatWatching;
using Housecat.Game.Actors.States;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Sound;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public sealed class CuddleTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.GrannyHouseScene);
    private readonly Watched _granny;
    private readonly Vector3 _floor;

    public CuddleTests()
    {
        _granny = new Watched(_game, ActorPersonality.Granny);
        _game.RunUntil(() => Knows(PersonFacts.HandsFree) && _granny.Doing is not null, withinSeconds: 120);
        _floor = _granny.Ahead(0.5f);
        _game.Player.StandAt(_floor).LookAt(_granny.Module<ActorRagdoll>().Rig.Head);
    }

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
        Assert.True(
            Vector3.Dot(_game.Player.Eyes.Forward, (head.Position - _game.Player.Eyes.Position).Normalized) > 0.8f
        );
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
        _game.RunUntil(() => !Knows(GrannyFacts.CatInArms) && _game.Player.Movement.IsGrounded, withinSeconds: 1.5f);

        Assert.False(_granny.Module<ActorRagdoll>().IsFallen);
        Assert.False(Audio.IsPurring || _game.Player.Movement.Rigidbody.IsKinematic);
    }

    private bool Knows(ActorState fact) => _granny.Module<ActorWorldStates>().WorldData.Holds([fact]);
}
