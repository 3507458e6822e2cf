using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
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
        var items = boxes.Select(box => box._rewardObjectInteractable!).ToArray();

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

    [Fact]
    public void A_box_waits_for_the_screen_to_clear()
    {
        using var game = new CatGame(scene =>
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.Teddy(), "box"), 0, 0, 1)
        );
        var fader = game.Scene.Require<Fader>();
        fader.SetBlackScreen();
        game.RunSeconds(3);
        Assert.Single(game.Scene.FindAll<RewardedPaidItemObject>());

        fader.FadeOut(1, 0);
        game.RunSeconds(3);
        Assert.Single(game.Scene.FindAll<RewardedPaidItemObject>());
        game.RunSeconds(1);
        Assert.Empty(game.Scene.FindAll<RewardedPaidItemObject>());
    }

    public static TheoryData<string, Control> Paws =>
        new()
        {
            { "takes", Key.E },
            { "swipes", MouseButton.Left },
            { "claws", MouseButton.Right },
        };

    [Theory]
    [MemberData(nameof(Paws))]
    public void A_box_waits_for_the_cat_and_opens_at_once_for_one_that(string way, Control control)
    {
        using var game = new CatGame(scene =>
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.Teddy(), "box"), 0, 0, 4)
        );
        var box = game.Scene.Require<RewardedPaidItemObject>();
        game.Player.Wait(5);
        Assert.True(box.IsActiveAndEnabled);

        game.Player.StandAt(new(0, 0, 3.55f)).LookAt(new Vector3(0, 0.12f, 3.9f)).Hold(control, 0.7f).Wait(0.3f);
        Assert.False(box.IsActiveAndEnabled, way);
    }

    [Fact]
    public void A_box_stays_shut_for_a_cat_that_runs_to_and_fro_before_it()
    {
        using var game = new CatGame(scene =>
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.Teddy(), "box"), 0, 0, 2)
        );
        var box = game.Scene.Require<RewardedPaidItemObject>();

        for (var i = 0; i < 6; i++)
            game.Player.Hold(Key.A, 0.8f).Hold(Key.D, 0.8f);

        Assert.True(box.IsActiveAndEnabled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_box_waits_until_nothing_hides_it_and_the_player_looks(bool isCardOpen)
    {
        using var game = new CatGame(scene =>
            scene.Put(RewardBoxes.Holding<PaidBoxStuffBananaTag>(Toys.Teddy(), "box"), 0, 0, 1.5f)
        );
        game.Player.Wait(0.5f);
        var (box, stage) = (game.Scene.Require<RewardedPaidItemObject>(), game.Scene.Require<CardStage>());
        var card = game.Scene.FindAll<InfoPanelHUD>(includeInactive: true)[0];
        if (isCardOpen)
            stage.Ask(card, CardRank.Message);
        else
            game.Player.Face(Vector3.Back * 10);
        game.RunSeconds(5);
        Assert.True(box.IsActiveAndEnabled);

        stage.Dismiss(card);
        game.Player.Face(Vector3.Forward * 10);
        game.RunSeconds(3);
        Assert.False(box.IsActiveAndEnabled);
    }
}
