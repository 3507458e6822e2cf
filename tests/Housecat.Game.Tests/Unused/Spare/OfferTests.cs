/*
 * Covers the paid box offer from two sides: whether its container shows, and whether a rewarded ad
 * completes the matching task. The container test needs just a game with two props. The reward
 * test prepares the full runtime with a one-errand story and plays the ads through scripted
 * publisher backends.
 */
using Housecat.Content;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Offers;
using Housecat.Game.Unused.Spare;
using Housecat.Publisher.Platform;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Game.Tests.Unused;

public sealed class OfferTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_container_shows_only_while_an_item_is_left(bool isLeft)
    {
        using var game = new CatGame();
        SceneObject box = game.Scene.Put(Boxes.Open(), 0, 0, 2);
        SceneObject item = game.Scene.Put(Toys.Teddy(), 0, 1, 2);
        // The box starts hidden, so in the `true` case the activity itself must switch it on.
        box.SetActive(false);
        item.SetActive(isLeft);

        game.Spawn(new PaidBoxActivity { box = box, items = [item] });
        game.RunSeconds(1.2f);

        Assert.Equal(isLeft, box.IsActiveSelf);
    }

    [Fact]
    public void Only_a_watched_ad_for_the_right_item_ends_the_reward_task()
    {
        var (mediation, task) = (
            new ScriptedMediation(),
            new TaskItemRewardGotten { _targetItemType = typeof(PaidBoxStuffBananaTag) }
        );
        using var test = new TestRuntime();
        // The backends are reached through a static, so the scripted ones are put in place before
        // the game is prepared and the scene loaded.
        PublisherBackends.Current.Platform = new ScriptedPlatform { EmbeddedConfig = ScriptedMediation.Config };
        PublisherBackends.Current.Mediation = mediation;
        HousecatGame.Prepare(
            test.Runtime,
            () => [new Story(SceneType.GrannyHouseScene).Side(new Errand("Reward", task))]
        );
        test.Runtime.Scenes.Register(nameof(SceneType.GrannyHouseScene), _ => { });
        test.Runtime.Scenes.Load(nameof(SceneType.GrannyHouseScene));

        foreach (var item in new PaidBoxStuffTag[] { new PaidBoxStuffBaseballTag(), new PaidBoxStuffBananaTag() })
        {
            // On the second pass this check proves that the fully watched baseball ad did not
            // complete the banana task; the final assertion then credits the banana ad.
            Assert.False(task.IsCompleted);
            test.RunSeconds(2);
            test.Runtime.Container.Resolve<AdsService>().ShowRewarded(item);
            mediation.Close(watched: true);
        }

        Assert.True(task.IsCompleted);
    }
}
