/*
 * Builds the menu's scene in one pass: first a small building with a single furnished room, then
 * the stage with its cat, and last the screen, which is given the scene's QuestSystem.
 */
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Hud.Menus;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Quests.Story;

namespace Housecat.Content.Locations.MainMenu;

/// <summary>The main menu: the cat sits in a corner of the parlour, with the carousel of rooms beside it.</summary>
public static class MainMenuScene
{
    public static void Build(Scene scene)
    {
        var building = new Building("Menu", Daylight.Homely());
        var room = building.Room("Parlour", width: 6, depth: 3, RoomStyle.Parlour);
        room.North.CurtainedWindow(1.9f, Palette.DustyRose).Put(Plants.Geranium());
        room.North.Place(Seats.Sofa(), 4.4f);
        room.Place(Fabrics.RoundRug(1.8f), (2.7f, 1.6f));
        room.Place(CatThings.Yarn(), (2.3f, 1.55f));
        scene.Spawn(building.Build());

        // Has to precede the lines below, which need its cat: that one is told to spectate, and
        // the figure on show is made from it and spawned at a place of its own.
        var stage = new Stage(scene, SceneType.MainMenu, new MainMenuSceneController(), room.Point(3, 0, 0.6f));
        stage.Cat.Spectate();
        scene.Spawn(WholeCat.Posing(stage.Cat), room.Point(2.58f, 0, 1.4f), Quaternion.Euler(0, 120, 0));
        scene.Spawn(MainMenuScreen.Build(scene.Container.Resolve<QuestSystem>()));
    }
}
