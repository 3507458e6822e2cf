/*
 * Builds the whole butcher's shop scene in one pass. Build queues the costly shapes and motions,
 * lays out the front rooms and their doorways, and has each room's own class furnish it.
 * BackOfShop then adds the rear rooms by way of the kitchen, and last come the building, the stage
 * and the butcher.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Butcher;
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>
/// The shop floor, with its show window on the street to the south, the toilet to the east and the kitchen to the
/// north.
/// </summary>
public static class ButcherShopScene
{
    /// <summary>The year over the door, which the butcher also uses as his password.</summary>
    public const string Founded = "1962";

    private static Lighting Light =>
        Daylight.Indoors(key: new(0.25f, 0.24f, 0.2f), above: new(0.75f, 0.77f, 0.82f), below: new(0.97f, 1, 1.03f));

    public static void Build(Scene scene)
    {
        Ahead.Make(() => Graphs.Of(ButcherClips.Graph), () => ButcherBody.Design, Ornaments.PigBody);
        WholeCat.MakeAhead();
        foreach (var friend in Enum.GetValues<CatPersona>())
            Ahead.Make(() => CatBody.Shapes(Friends.Of(friend)), () => FriendMotions.Celebrate(friend));
        var shop = new Building("Butcher's shop", Light)
        {
            HidesUnseenRooms = true,
            WorthTiling = 1000,
            FarDetail = 0.054f,
        };
        var floor = shop.Room("Shop floor", width: 8.4f, depth: 6.4f, ShopFloor.Style, height: 2.9f);
        // The window runs from 4.4 to 7.8 along the shop floor, so its doorway is centred at 4.4 +
        // 3.4 / 2 = 6.1.
        var window = floor.Beside(Side.South, "Show window", width: 3.4f, depth: 1, ShopFloor.Style, shift: 4.4f);
        var toilet = floor.Beside(Side.East, "Toilet", width: 2.6f, depth: 2.8f, ShopToilet.Style, shift: 0.4f);
        var kitchen = floor.Beside(Side.North, "Kitchen", width: 6.6f, depth: 4.6f, ShopKitchen.Style);
        floor
            .DoorwayTo(window, at: 6.1f, width: 3.2f, height: 2.4f)
            .DoorwayTo(toilet, at: 1.3f)
            .DoorwayTo(kitchen, at: 1.3f);

        // The banknote and the key are each made once and handed to two furnishers, which thereby
        // work with the same prop.
        var banknote = Octopuses.Banknote();
        var showcaseKey = Showcases.Key();
        ShopFloor.Furnish(floor, banknote, showcaseKey);
        var round = ShopRound.Furnish(floor);
        ShowWindow.Furnish(window);
        ShopToilet.Furnish(toilet, showcaseKey);
        ShopKitchen.Furnish(kitchen);
        BackOfShop.Add(kitchen, banknote, front: [floor, window, toilet]);

        // Comes after all furnishing, since the rear rooms join the same building through the
        // kitchen. The butcher needs the round that ShopRound returned.
        scene.Spawn(shop.Build());
        new Stage(scene, SceneType.ButcherShopScene, new ButcherShopSceneController(), ShopFloor.Start).WithMirrors();
        ButcherActor.Spawn(scene, round);
    }
}
