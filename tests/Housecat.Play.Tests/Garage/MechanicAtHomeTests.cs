using Housecat.Content.Locations.Garage;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Planning;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.World.Surfaces;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Garage;

namespace Housecat.Play.Tests.Garage;

/// <summary>The garage with the mechanic's brain on.</summary>
public sealed class MechanicAtHomeTests : IDisposable
{
    /// <summary>The world's Z of the roller gate.</summary>
    private const float Shutter = 7.5f;

    private readonly TestGame _game = TestGame.In(SceneType.GrannyGarageScene);

    private TestPlayer Player => _game.Player;

    private ActorAI Mechanic => _game.Scene.Require<ActorAI>();

    private Vector3 At => Mechanic.GetModule<ActorMover>()!.RootPosition;

    private ActorRagdoll Ragdoll => Mechanic.GetModule<ActorRagdoll>()!;

    private Rope Chain => _game.Scene.Require<RollersTag>().Require<Rope>();

    private string? Doing => Mechanic.SceneObject.Container.Resolve<ActorPlanner>().RunningRow();

    private bool IsDoorwayWalkable =>
        _game.Runtime.Navigation.Graphs[0].WalkableArea(new(new(Bay.RollerGateAt, 0.5f, Shutter), new(2, 1, 0.2f))) > 0;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void With_the_gate_up_he_does_every_chore_and_knocks_nothing_over()
    {
        new GarageWalkthrough(_game).PullTheChain();
        Player.StandAt(Bay.Start);

        Await(withinSeconds: 160, "Read the manual", "Admire the posters", "Rummage", "Hammer", "Watch the tablet");

        Assert.DoesNotContain(_game.Scene.FindAll<Breakable>(), thing => thing.IsBreaked);
    }

    [Fact]
    public void Either_chain_works_the_gate_which_spares_a_cat_under_it_and_stops_him_while_it_is_down()
    {
        Player.Wait(0.5f);
        Assert.False(IsDoorwayWalkable);
        new GarageWalkthrough(_game).PullTheChain();
        Assert.True(IsDoorwayWalkable);

        Player.WalkAlong(new Vector3(3.4f, 0, 6.7f), new Vector3(3.4f, 0, 8.3f), new Vector3(4.7f, 0, 8.3f));
        Player.Interact(_game.Scene.FindNamed("Far roller chain")!).StandAt(new(3.4f, 0, Shutter)).Wait(2);
        Assert.Equal((0, false), (Chain.StateIndex, IsDoorwayWalkable));
        Assert.InRange(Player.Position.Y, -0.02f, 0.05f);
        Player.StandAt(new(3.4f, 0, 8.3f)).Face(Bay.Start.WithX(3.4f)).Hold(Key.W, 1.5f);
        Assert.True(Player.Position.Z > Shutter);

        _game.Find<Breakable>("Bottle").Break();
        for (var second = 0; second < 12; second++, Player.Wait(1))
            Assert.True(At.Z < Shutter);

        Player.StandAt(new(4.7f, 0, 8.3f)).Interact(_game.Scene.FindNamed("Far roller chain")!);
        Assert.Equal(1, Chain.StateIndex);
    }

    [Fact]
    public void A_bottle_thrown_at_the_floor_earns_the_cat_a_wrench()
    {
        Player
            .Wait(9)
            .StandAt(new(5.9f, 0, 6.5f))
            .Interact(
                _game
                    .Scene.FindAll<Breakable>()
                    .Where(thing => thing.SceneObject.Name == "Bottle")
                    .MinBy(bottle => Vector3.Distance(bottle.Transform.Position, Player.Position))!
            );
        Player.LookAt(new Vector3(6.5f, 0, 5)).Throw();

        _game.RunUntil(() => _game.Scene.Require<CatDeathAnimator>().IsDead, withinSeconds: 25);
        _game.AwaitNextScene();
    }

    [Fact]
    public void Claws_in_his_leg_earn_the_cat_one_wrench()
    {
        Player.Wait(2);
        var leg = At.WithY(0.3f);
        Player.StandAt(At.WithY(0) + Quaternion.Euler(0, 20, 0) * Ragdoll.Rig.MovingBody.Transform.Forward * 0.42f);

        Player
            .LookAt(leg)
            .Holding(MouseButton.Right, () => Player.Wait(0.3f).Sweep(14, 14).Sweep(-28).Sweep(28).Sweep(-28));

        Await(withinSeconds: 3, "Throw the wrench");

        Player.StandAt(At.WithY(0) - Ragdoll.Rig.MovingBody.Transform.Forward * 3);
        _game.RunUntil(() => Doing != "Throw the wrench", withinSeconds: 10);
        Assert.Throws<TimeoutException>(() => Await(withinSeconds: 6, "Throw the wrench"));
    }

    [Fact]
    public void The_crash_bowls_him_over_at_the_bonnet_and_leaves_the_shut_gate_shut_to_him()
    {
        Player.Wait(1);
        _game.Scene.Require<CarLogic>().StartCar();

        _game.RunUntil(() => Ragdoll.IsFallen, withinSeconds: 3);
        Player.StandAt(new(3.4f, 0, 9));
        Await(withinSeconds: 60, "Be run over", "Mourn");

        Assert.False(IsDoorwayWalkable);
    }

    [Fact]
    public void He_mourns_the_wreck_of_an_earlier_visit_and_blames_nobody()
    {
        var death = _game.Scene.Require<CatDeathAnimator>();
        _game.Scene.Require<CarLogic>().LoadCrashed();

        Await(withinSeconds: 40, "Mourn");

        Assert.False(death.IsDead);
    }

    [Fact]
    public void Dynamite_thrown_at_his_face_sticks_in_his_mouth_and_blows_him_off_his_stool()
    {
        Chain.ChangeStateController(1);
        _game.RunUntil(() => Vector3.Distance(At, new(1.2f, 0, 12.3f)) < 0.5f, withinSeconds: 150);
        Player.Wait(4);
        var stick = _game.Scene.Require<DynamiteLogic>();

        Player.StandAt(new(0.6f, 0, 12.8f)).Interact(stick);
        Player.LookAt(Mechanic.GetInChildren<ActorMouthDynamiteHandler>()!._eaterTrigger.Transform.Position).Throw();

        Assert.Contains(_game.Scene.FindAll<DynamiteLogic>(), thrown => thrown._socketable!.IsAttached);
        _game.RunUntil(() => Ragdoll.IsFallen, withinSeconds: 3);
    }

    [Fact]
    public void A_pigeon_squeezed_at_him_makes_him_look_for_the_culprit()
    {
        Player.Wait(1);
        _game
            .Quests.GetAllInChildren<ScenePoint>()
            .Single(point => point.SceneObject.Name == "Pigeons in")
            .RealChangeState(1);
        Player.Wait(1);
        var bird = _game.Scene.Require<PigeonTag>();
        var floor = _game.Scene.FindNamed("Attic")!.Transform.Position.Y;

        Player.StandAt(bird.Transform.TransformPoint(new(0, 0, -0.55f)).WithY(floor)).Interact(bird);
        Assert.True(bird.Require<SurfaceMarker>().IsGrabbed);
        Player
            .StandAt(At + Vector3.Left * 1.2f + Vector3.Forward * 0.3f)
            .LookAt(At + Vector3.Up)
            .Wait(0.3f)
            .Squeeze(0.4f);

        _game.RunUntil(() => Doing == "Curse the pigeon", withinSeconds: 3);
    }

    /// <summary>Until he has begun each of them, in any order.</summary>
    private void Await(float withinSeconds, params HashSet<string?> rows) =>
        _game.RunUntil(() => rows.Remove(Doing) && rows.Count == 0, withinSeconds);
}
