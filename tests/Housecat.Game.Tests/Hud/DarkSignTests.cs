using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;

namespace Housecat.Game.Tests.Hud;

public sealed class DarkSignTests
{
    [Fact]
    public void A_cat_that_drops_off_in_its_basket_is_seen_asleep()
    {
        using var game = new CatGame(scene =>
            scene.Put(CatThings.Basket().SleepCushion(wakesIn: SceneType.GrannyHouseScene), 0, 0, 0.6f)
        );
        var (basket, sign) = (game.Scene, game.Scene.Require<DarkSign>());

        game.Player.LookAt(game.Scene.FindNamed("Cushion")!);
        game.Input.Press(Key.E);
        game.RunUntil(() => sign._asleep.SceneObject.IsActiveSelf, withinSeconds: 6);

        Assert.False(sign._onItsWay.SceneObject.IsActiveSelf);
        Assert.Same(basket, game.Scene);
    }
}
