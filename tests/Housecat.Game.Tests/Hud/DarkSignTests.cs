/*
 * Checks when a cat at a basket falls asleep and when it must not. Both tests build a scene around
 * a basket with a sleep cushion, drive the cat by key presses, and then read the inner state of
 * the interface: the signs of DarkSign in one, the fill of the TransitionButton circle in the
 * other.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Tests.Hud;

public sealed class DarkSignTests
{
    /// <summary>
    /// The basket stands at z 0.6, so the first value aims at the middle of the cushion and the
    /// second at a point 0.36 off it, on the rim.
    /// </summary>
    [Theory]
    [InlineData(0.6f)]
    [InlineData(0.24f)]
    public void A_cat_that_drops_off_on_its_baskets_cushion_or_rim_is_seen_asleep(float z)
    {
        using var game = new CatGame(scene =>
            scene.Put(CatThings.Basket().SleepCushion(wakesIn: SceneType.GrannyHouseScene), 0, 0, 0.6f)
        );
        var (basket, sign) = (game.Scene, game.Scene.Require<DarkSign>());

        game.Player.LookAt(new Vector3(0, 0.08f, z));
        game.Input.Press(Key.E);
        game.RunUntil(() => sign._asleep.SceneObject.IsActiveSelf, withinSeconds: 6);

        Assert.False(sign._onItsWay.SceneObject.IsActiveSelf);
        // The sleeping sign has to come up while the old scene is still there, so the scene is
        // compared by reference with the one taken at the start.
        Assert.Same(basket, game.Scene);
    }

    [Fact]
    public void A_cat_that_hangs_by_its_claws_beside_the_basket_stays_awake()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(CatThings.Basket().SleepCushion(wakesIn: SceneType.GrannyHouseScene), 0, 0, 0.85f);
            var quilt = new Model().Solid(Shapes.Block(1, 1, 0.1f), Palette.Teal);
            scene.Put(Prop.Named("Quilt").Looks(quilt).Fixed().Climbable(), 0, 0, 1.1f);
        });

        // The cat must be climbing before E goes down, or the hold could count as one from the
        // floor. A fill of exactly 0 then shows that the hold never began to count.
        game.Player.HoldUntil(Key.W, () => game.Player.Movement.CurrentMoveState == MoveState.Climb);
        game.Player.Holding(Key.E, () => game.Player.Wait(1));

        Assert.Equal(0, game.Scene.Require<TransitionButton>()._circleImage.FillAmount);
    }
}
