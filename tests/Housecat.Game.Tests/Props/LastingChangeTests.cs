/*
 * Checks changes that are meant to last: scene points put into a given state, a case and panel
 * that open, and a reward task ended by an ad. The first two tests use Restore to set a state
 * without playing up to it, then ask the prop how it behaves. The ad test builds its own runtime
 * with scripted publisher backends instead of a PropGame.
 */
using Housecat.Content;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Dormant.Spare;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Offers;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Neighbours;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Garden;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Publisher.Platform;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Game.Tests.Props;

public sealed class LastingChangeTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_heap_is_restored_burning_or_burnt_out(int state, bool isBurning)
    {
        using var game = new PropGame(() => Fires.RubbishHeap(Cases.StreetCase()), new(0, 0, 2));
        var heap = game.Find<Fireplace>();

        Restore(game.Spawn<ScenePointOutsideFireplace>(), state);
        game.RunSeconds(1);

        // The street case keeps a parent while the heap burns and has none once it is burnt out,
        // so one flag describes both values.
        Assert.Equal((isBurning, isBurning), (heap.IsBurning, game.Named("Street case").Parent is not null));
        // Stopping first brings both states to the same point, after which a restored heap must
        // refuse to be lit again.
        heap.StopBurn();
        heap.StartBurn();
        Assert.False(heap.IsBurning);
    }

    [Fact]
    public void A_restored_trade_is_refused_until_it_is_reset()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Neighbours.HarbecksDoor((typeof(MailTag), Fishes.Sardine())), new(0, 0, 3));
            PropGame.Put(scene, Neighbours.Letter(), new(0, 0, 0.4f));
        });
        var point = game.Spawn<ScenePointHarbeckDoor>();

        // State 3 comes first, so the acceptance at 0 shows that the refusal was lifted on the
        // same door and not that it was never in force.
        foreach (var state in new[] { 3, 0 })
        {
            Restore(point, state);
            Assert.Equal(
                state == 0,
                game.Find<HarbeckDoor>().IsCanBeTraded(game.Named("Letter").Require<SurfaceMarker>())
            );
        }
    }

    [Fact]
    public void Opening_lifts_the_attic_lid_clear_and_swaps_the_question_mark_for_the_icon()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Cases.AtticCase(), new(0, 0, 1));
            PropGame.Put(scene, Cases.ChestPanel(), new(1, 0, 1));
        });
        var panel = game.Find<OutsideChestInfoPanel>();
        // Confirms the icon starts hidden, so that finding it enabled later is a real change.
        Assert.False(panel.iconMeshRenderer.Enabled);

        game.Find<AtticCase>().Open();
        panel.Open();
        game.RunSeconds(0.5f);

        // The case was put at z = 1, so even the lid's lowest z must end more than 0.1 beyond
        // that.
        Assert.True(game.Named("Lid").Require<Collider>().Bounds.Min.Z > 1.1f);
        // Exact values are compared, so the swap must be complete after half a second: label fully
        // transparent, icon enabled and opaque.
        Assert.Equal(
            (0f, true, 1f),
            (panel.unknownLabel.Alpha, panel.iconMeshRenderer.Enabled, panel.iconMeshRenderer.Material.Colour.A)
        );
    }

    [Fact]
    public void Only_a_watched_ad_for_the_right_item_ends_the_reward_task()
    {
        var (mediation, task) = (
            new ScriptedMediation(),
            new TaskItemRewardGotten { _targetItemType = typeof(PaidBoxStuffBananaTag) }
        );
        using var test = new TestRuntime();
        // Both scripted backends must be in place before Prepare and the scene load set up
        // anything that could reach for them.
        PublisherBackends.Current.Platform = new ScriptedPlatform { EmbeddedConfig = ScriptedMediation.Config };
        PublisherBackends.Current.Mediation = mediation;
        HousecatGame.Prepare(
            test.Runtime,
            () => [new Story(SceneType.GrannyHouseScene).Side(new Errand("Reward", task))]
        );
        // An empty scene is enough, since the test only needs the quests and the ads service.
        test.Runtime.Scenes.Register(nameof(SceneType.GrannyHouseScene), _ => { });
        test.Runtime.Scenes.Load(nameof(SceneType.GrannyHouseScene));

        // The wrong item goes first. The check at the start of the second pass then proves that a
        // fully watched baseball ad did not complete the task.
        foreach (var item in new PaidBoxStuffTag[] { new PaidBoxStuffBaseballTag(), new PaidBoxStuffBananaTag() })
        {
            Assert.False(task.IsCompleted);
            test.RunSeconds(2);
            test.Runtime.Container.Resolve<AdsService>().ShowRewarded(item);
            mediation.Close(watched: true);
        }

        Assert.True(task.IsCompleted);
    }

    /// <summary>
    /// Puts the point straight into a state with no task or save data behind it, initialising it
    /// before the state is applied.
    /// </summary>
    private static void Restore(ScenePoint point, int state)
    {
        point.Init();
        point.RealChangeState(state);
    }
}
