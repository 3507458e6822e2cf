/*
 * Exercises everything that burns or puts out fire: rubbish heaps, ice, cobwebs, a gas cylinder,
 * lighters and a hose. Most tests place props at fixed distances along z, take a lighter or nozzle
 * and walk within reach, and then compare the props' state with the quest tasks handed to the
 * game. Others skip the player and kill a web or restore a scene point directly. The waits matter,
 * because flames, water and debris all act over simulated time.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Particles;
using Housecat.Game.Events;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Garden;
using Housecat.Game.Quests.Tasks.Fires;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class FireTests
{
    [Fact]
    public void The_lighter_lights_the_heap_once_and_the_hose_puts_it_out_and_bares_the_case()
    {
        // Two tasks watch the same heap: one for lighting it, the other, with IsStartFire false,
        // for putting it out.
        var (lit, doused) = (new TaskFireplace(), new TaskFireplace { IsStartFire = false });
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, RubbishHeaps.Heap(Cases.StreetCase()), new(0, 0, 2.2f));
                PropGame.Put(scene, Lighters.FlipLighter(), new(0, 0, 0.4f));
                PropGame.Put(scene, Sprayers.HoseNozzle(), new(1.2f, 0, 0.4f));
            },
            lit,
            doused
        );
        var heap = game.Find<Fireplace>();

        game.Take(game.Named("Flip lighter"));
        // Arriving with an unlit lighter must do nothing, which ties the later fire to the
        // squeeze.
        game.Player.WalkTo(new Vector3(0, 0, 0.95f)).Wait(0.5f);
        Assert.False(heap.IsBurning);
        game.Player.Squeeze(0.2f).Drop().Wait(5);
        Assert.True(lit.IsCompleted);
        Assert.True(heap.IsBurning);

        game.Take(game.Named("Hose nozzle"));
        // Water is held on until the task reports completion, and the further 8.5 seconds let the
        // burnt remains appear and the case come free.
        game.Player.LookAt(new Vector3(0, 0.5f, 2.2f))
            .HoldUntil(MouseButton.Right, () => doused.IsCompleted)
            .Wait(8.5f);

        Assert.False(heap.IsBurning);
        Assert.True(heap.garbageStaticVisualsEnd.IsActiveSelf);
        // The case starts as a child of the heap, so a null parent means it has been released.
        Assert.Null(game.Named("Street case").Parent);
        Assert.False(game.Hears(nameof(AudioEventSystem.FireLoop)));
    }

    [Fact]
    public void Ice_pauses_without_a_flame_until_it_is_past_saving()
    {
        var task = new TaskBurnFireplace { burnType = typeof(IceFireplace) };
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, SnowAndIce.IceBlock(), new(0, 0, 1.5f));
                PropGame.Put(scene, Lighters.FlipLighter(), new(0, 0, 0.4f));
            },
            task
        );
        game.Take(game.Named("Flip lighter"));
        game.Player.WalkTo(new Vector3(0, 0, 1.05f));

        // The first burn of 1.2 seconds is too short, and the ice is still there after the long
        // pause that follows. The second adds 1.4 seconds and carries it past the point where
        // melting completes.
        BurnFor(1.2f);
        Assert.False(task.IsCompleted);
        BurnFor(1.4f);
        Assert.True(task.IsCompleted);
        Assert.False(game.Named("Solid ice").IsActiveSelf);

        void BurnFor(float seconds) => game.Player.Squeeze(seconds).Wait(0.1f).Squeeze(0.1f).Wait(4);
    }

    [Fact]
    public void The_gas_lighter_is_no_match_for_ice()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, SnowAndIce.IceBlock(), new(0, 0, 1.5f));
            PropGame.Put(scene, Lighters.GasLighter(), new(0, 0, 0.4f));
        });
        game.Take(game.Named("Gas lighter"));
        // Six seconds is more than twice the 2.6 seconds of long squeezes that finish the ice with
        // the flip lighter, so the failure lies in the kind of lighter and not in the time.
        game.Player.WalkTo(new Vector3(0, 0, 1.05f)).Squeeze(6);
        Assert.True(game.Named("Solid ice").IsActiveSelf);
    }

    [Fact]
    public void The_gas_lighter_burns_a_web_only_while_it_is_squeezed()
    {
        var task = new TaskBurnSpiderWeb();
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, Cobwebs.Web(), new(0, 0, 1.5f));
                PropGame.Put(scene, Lighters.GasLighter(), new(0, 0, 0.4f));
            },
            task
        );
        game.Take(game.Named("Gas lighter"));

        // The first squeeze happens out of reach, and the walk to the web is made with the button
        // released. The web must survive both, so the next short squeeze is what burns it.
        game.Player.Squeeze(0.2f).WalkTo(new Vector3(0, 0, 1.1f)).Wait(0.5f);
        Assert.False(task.IsCompleted);
        game.Player.Squeeze(0.2f);
        Assert.True(task.IsCompleted);
        Assert.True(game.Named("Flames").Require<ParticleSystem>().IsPlaying);
    }

    [Fact]
    public void A_web_that_has_counted_is_not_back_when_the_place_starts_over()
    {
        var task = new TaskBurnSpiderWeb();
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, Cobwebs.Web(), new(-1, 0, 1.5f));
                PropGame.Put(scene, Cobwebs.Web(), new(1, 0, 1.5f));
            },
            task
        );

        // Index 1 is the web at x 1, as the check for the survivor at x -1 confirms.
        game.Scene.FindAll<SpiderWeb>()[1].Kill();
        game.Reload();

        // The task keeps its count through the reload, and the web already counted is not placed
        // again. Otherwise the same web could be burnt twice for credit.
        Assert.Equal(1, task.SubTaskCompletedCount);
        var left = Assert.Single(game.Scene.FindAll<SpiderWeb>());
        Assert.Equal(-1, left.Transform.Position.X, 0.01f);
        left.Kill();
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void The_nozzle_runs_by_itself_once_its_valve_is_turned()
    {
        using var game = new PropGame(Sprayers.HoseNozzle, new(0, 0, 0.45f));
        var hits = 0;
        game.Service<EnvironmentEventCollector>().OnHydrantHit += (_, _) => hits++;
        // A dry second first, so that hits counted later come from opening the valve.
        game.RunSeconds(1);
        Assert.Equal(0, hits);

        game.Player.Interact(game.Named("Valve")).Wait(2);

        // More than 30 hits in two seconds means a steady stream of over 15 per second, without
        // anyone holding the nozzle.
        Assert.True(hits > 30, $"{hits} {game.Find<Hydrant>().Progress}");
    }

    /// <summary>
    /// State 1 restores a heap on fire with the case still inside it; state 2 restores one that has
    /// burnt out and already released the case.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_heap_is_restored_burning_or_burnt_out(int state, bool isBurning)
    {
        using var game = new PropGame(() => RubbishHeaps.Heap(Cases.StreetCase()), new(0, 0, 2));
        var heap = game.Find<Fireplace>();

        Restore(game.Spawn<ScenePointOutsideFireplace>(), state);
        game.RunSeconds(1);

        Assert.Equal((isBurning, isBurning), (heap.IsBurning, game.Named("Street case").Parent is not null));
        // Once stopped, the heap refuses to start again, whichever state it was restored in.
        heap.StopBurn();
        heap.StartBurn();
        Assert.False(heap.IsBurning);
    }

    [Fact]
    public void The_gas_bursts_the_jar_past_half_way_and_goes_out_when_turned_back()
    {
        using var game = new CatGame(scene => scene.Put(GasCylinders.GasCylinder(), 0f, 0f, 0.8f));
        var gas = game.Scene.Require<GasCylinderLogic>();
        game.Player.Interact(gas._reelController);
        Assert.True(gas._fireFX.IsPlaying);
        // The flame lights at once while the jar is still whole; it bursts only during the two
        // seconds that follow.
        Assert.False(gas._gasBreakable.IsBreaked);
        game.Player.Wait(2);
        Assert.True(gas._gasBreakable.IsBreaked);
        Assert.All(
            gas._gasBreakable._partsOfBreakable,
            piece => Assert.True(piece.Position.Y < 0.3f, $"{piece.Position}")
        );
        // Holding the key turns the reel back in two goes. That puts out the flame and also leaves
        // an unbroken jar in place, ready for the second burst.
        game.Player.LookAt(gas._reelController).Hold(Key.E, 1.5f).Wait(0.5f).Hold(Key.E, 3).Wait(0.5f);
        Assert.False(gas._fireFX.IsPlaying);
        Assert.False(gas._gasBreakable.IsBreaked);

        // A fresh jar bursts where it stands, and not from the shards of the last one.
        var jar = gas._gasBreakable.Transform.Position;
        // Checked inside the event, at the moment of breaking, because the pieces scatter soon
        // afterwards. Pieces left lying from the first burst would be further than 0.2 from the
        // jar.
        gas._gasBreakable.OnBreak += (_, parts) =>
            Assert.All(parts, part => Assert.True(Vector3.Distance(part.Transform.Position, jar) < 0.2f));
        game.Player.Interact(gas._reelController).Wait(2);
        Assert.True(gas._gasBreakable.IsBreaked);
    }

    /// <summary>
    /// Init has to run before the state is applied, so the point is ready when RealChangeState acts
    /// on it.
    /// </summary>
    private static void Restore(ScenePoint point, int state)
    {
        point.Init();
        point.RealChangeState(state);
    }
}
