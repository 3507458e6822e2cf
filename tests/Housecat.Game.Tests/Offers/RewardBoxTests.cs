/*
 * Checks two paid boxes side by side: one opens on its reward, the other after a wait, and the
 * item can then be picked up.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Offers;
using Housecat.Game.Offers.Rewards;

namespace Housecat.Game.Tests.Offers;

public sealed class RewardBoxTests
{
    [Fact]
    public void A_box_opens_for_its_own_reward_or_by_itself_and_the_item_is_taken_as_usual()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.Teddy(), "box"), -0.3f, 0, 1.5f);
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.ToyCar(), "box"), 0.3f, 0, 1.5f);
        });
        var boxes = game.Scene.FindAll<RewardedPaidItemObject>();
        // The items are collected now because the boxes are gone from the scene later on.
        var items = boxes.Select(box => box._rewardObjectInteractable!).ToArray();

        // Both boxes hear of the first box's tag. They share a tag type and key, so they must
        // compare the tag itself: after 0.3 s only the first item is active.
        foreach (var box in boxes)
            box.OnReceiveReward(boxes[0].Get<PaidBoxStuffTag>()!);
        game.RunSeconds(0.3f);
        Assert.Equal([true, false], items.Select(item => item.IsActiveAndEnabled));

        game.RunSeconds(2.5f);
        Assert.True(items.All(item => item is { IsActiveAndEnabled: true, IsLocked: false }));
        Assert.Empty(game.Scene.FindAll<RewardedPaidItemObject>());

        game.Player.StandBy(items[1]).Interact().Wait(0.5f);
        Assert.Same(items[1].SceneObject, game.Held?.SceneObject);
    }
}
