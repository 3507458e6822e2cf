/*
 * Watches the butcher through his daily round and through what the cat does to him: crashes,
 * swipes, food and a fall. The constructor loads the scene, answers the watch and wraps the actor
 * in Watched, whose Doing, Glancing, Diary and Await the tests use to follow him by the names of
 * his activities. CatDeathAnimator tells whether the cat was caught and by what.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Stickers;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.ButcherShop;

public sealed class ButcherAtWorkTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.ButcherShopScene);
    private readonly Watched _butcher;
    private readonly CatDeathAnimator _death;

    public ButcherAtWorkTests()
    {
        _game.AnswerWatch();
        (_butcher, _death) = (new Watched(_game, ActorPersonality.Butcher), _game.Scene.Require<CatDeathAnimator>());
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Left_in_peace_he_does_his_chores_has_a_bite_and_begins_again_without_upsetting_anything()
    {
        var diary = _butcher.Diary(seconds: 62);

        // The first four chores may come in any order, so they are sorted before the comparison.
        // The fifth being Sharpen again shows that a new round has begun.
        Assert.Equal(["Eat", "Sharpen", "Study the cow", "Wipe"], diary.Take(4).Order());
        Assert.Equal("Sharpen", diary[4]);
        // Inactive things are searched too, so one that was broken and then switched off still
        // counts.
        Assert.DoesNotContain(_game.Scene.FindAll<Breakable>(includeInactive: true), thing => thing.IsBreaked);
    }

    [Theory]
    [InlineData(3.2f, 1.2f)]
    [InlineData(1.2f, 4.2f)]
    [InlineData(4.5f, 5.2f)]
    public void A_crash_fetches_him_and_a_cat_that_stays_gets_the_salami(float x, float z)
    {
        _game.RunSeconds(4);
        _game.Player.StandAt(new(x, 0, z));
        // The plate breaks 0.3 from the cat, so a butcher who comes to the crash finds the cat
        // there.
        Smash(new(x - 0.3f, 0, z));

        _butcher.Await("Throw the salami", withinSeconds: 15);
        _game.RunUntil(() => _death.IsDead, withinSeconds: 12);
        Assert.Equal("The butcher's salami", _death.Culprit);
    }

    [Fact]
    public void He_ignores_a_crash_while_the_cat_is_off_the_shop_floor_and_cannot_follow_it_there()
    {
        _game.RunSeconds(4);
        _game.Player.StandAt(new(9.9f, 0, 1.3f));
        Smash(new(9.6f, 0, 1.3f));
        Assert.DoesNotContain("Go to the crash", _butcher.Diary(seconds: 2));

        // Showing the can sets off the throwing without a crash. He must then give up within
        // twenty seconds, with the cat still alive.
        _butcher.Module<CanWeapon>().ShowCan();
        _butcher.Await("Throw the salami", withinSeconds: 1);
        _game.RunUntil(() => _butcher.Doing != "Throw the salami", withinSeconds: 20);
        Assert.False(_death.IsDead);
    }

    [Fact]
    public void He_starts_at_a_swipe_and_takes_no_price_label()
    {
        _butcher.Await("Sharpen", withinSeconds: 30);
        _game.RunSeconds(1);
        SwipeAtHisLeg();
        _game.RunUntil(() => _butcher.Glancing == "Start at a swipe", withinSeconds: 1);

        // The cat uses the sticker machine first and swipes again while he is busy with another
        // chore. No sticker in the scene may end up stuck to anything.
        _game.Player.StandBy(_game.Scene.Require<StickerMachine>()).Interact().Wait(3);
        _butcher.Await("Study the cow", withinSeconds: 60);
        _game.RunSeconds(1);
        SwipeAtHisLeg();
        Assert.DoesNotContain(_game.Scene.FindAll<Sticker>(), sticker => sticker.IsStickered);
    }

    [Fact]
    public void He_starts_at_claws_in_his_back_though_he_does_not_see_the_cat_on_his_counter()
    {
        _butcher.Await("Study the cow", withinSeconds: 60);
        _game.RunSeconds(1);
        // The cat stands on the counter at height 1 and looks at his back, 1.1 above his feet.
        _game.Player.StandAt(new(6.72f, 1, 3.85f)).LookAt(_butcher.Body.Position + Vector3.Up * 1.1f);

        // The button is held until he reacts, as claws that stay in are meant here and not one
        // quick swipe.
        _game.Player.HoldUntil(MouseButton.Right, () => _butcher.Glancing == "Start at a swipe", withinSeconds: 1);
    }

    /// <summary>
    /// Ahead with a negative distance is half a unit behind him, and the aim is low, 0.4 above his
    /// feet.
    /// </summary>
    private void SwipeAtHisLeg() =>
        _game
            .Player.StandAt(_butcher.Ahead(-0.5f))
            .LookAt(_butcher.Body.Position + Vector3.Up * 0.4f)
            .Wait(0.1f)
            .Hit()
            .Wait(0.5f);

    [Fact]
    public void A_doughnut_in_the_paw_makes_him_forget_the_chase()
    {
        var doughnut = _game
            .Scene.FindAll<Food>()
            .Where(food => food.FoodType == FoodType.Cookie)
            .MinBy(food => food.Transform.Position.Z)!;
        // Lays the doughnut on the floor 0.4 from where the cat will stand, within reach of its
        // paw.
        doughnut.Require<Rigidbody>().Position = new(4.6f, 0.05f, 4.9f);
        _game.Player.StandAt(new(4.2f, 0, 4.9f)).Wait(0.5f).LookAt(doughnut);
        _butcher.Module<CanWeapon>().ShowCan();
        // The chase has to be running before the doughnut is taken, or there would be nothing to
        // forget.
        _butcher.Await("Throw the salami", withinSeconds: 1);

        _game.Player.Interact();

        _butcher.Await("Drool", withinSeconds: 1);
        // Nine seconds cover the drooling and some time after it, so a chase that was merely put
        // off would show up here.
        Assert.DoesNotContain("Throw the salami", _butcher.Diary(seconds: 9));
        Assert.NotEqual("Drool", _butcher.Doing);
        Assert.False(_death.IsDead);
    }

    [Fact]
    public void Knocked_over_he_puts_his_knife_away_and_goes_back_to_work_once_nobody_is_looking()
    {
        _butcher.Await("Sharpen", withinSeconds: 5);
        // Turns the cat right round before the fall, so that it is not watching him when he gets
        // up and returns to work.
        _game.Player.Turn(180);

        _butcher.Module<ActorRagdoll>().ForceFall(default, default);

        _butcher.Await("Lie there", withinSeconds: 1);
        Assert.False(_butcher.Module<KnifeWeapon>().IsShowed);
        _butcher.Await("Look for who did it", withinSeconds: 8);
        _butcher.Await("Sharpen", withinSeconds: 20);
    }

    [Fact]
    public void Raw_meat_in_his_mouth_makes_him_sick_and_he_knows_whom_to_blame()
    {
        _game.Player.StandAt(new(5.6f, 0, 5));
        // Catches him on his way to the counter and then waits 0.7 seconds, so the meat is placed
        // at a known point of his round.
        _game.RunUntil(() => _butcher.Doing == "Walk to the counter", withinSeconds: 40);
        _game.RunSeconds(0.7f);
        var meat = _game.Scene.FindAll<Food>().First(food => food.FoodType == FoodType.Sausage);

        // Puts the meat straight into the trigger at his mouth, so the test does not depend on a
        // good throw. The cat waits in the shop to be blamed.
        meat.Require<Rigidbody>().Position = _butcher.Module<ActorMouthOpener>()._eaterTrigger.Transform.Position;

        _butcher.Await("Be sick", withinSeconds: 3);
        _butcher.Await("Throw the salami", withinSeconds: 10);
    }

    /// <summary>
    /// Moves the plate to the place and breaks it by a direct call, so the crash needs no fall and
    /// happens at once. It is the same plate each time, which suits one crash per test.
    /// </summary>
    private void Smash(Vector3 at)
    {
        var plate = _game.Find<Breakable>("Plate");
        plate.Transform.Position = at + Vector3.Up * 0.05f;
        plate.Break();
    }
}
