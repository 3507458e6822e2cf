/*
 * Checks the secret room: how it opens, what its map, plug and erase panel do, and which scenes it
 * leads to. The longest test runs three games one after another on the same save folder, each
 * closed before the next starts, so that what one saves decides where the next begins. Use and
 * GoThrough hold the two ways of acting on the room, by touching a thing or by walking through a
 * hole.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Plugs;
using Housecat.Game.Quests.Progress;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.SecretRoom;

public sealed class SecretRoomTests : IDisposable
{
    /// <summary>
    /// Each test gets a folder of its own, since xUnit makes a new instance per test. A test's
    /// games are closed when its method ends, before Dispose deletes the folder.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("housecat-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Once_opened_it_is_where_the_pause_menu_leads_and_the_game_starts_until_everything_is_erased()
    {
        // The block closes this game before the next one opens the same folder.
        using (var game = TestGame.In(SceneType.GrannyHouseScene, _folder))
        {
            Open(game);
            game.Runtime.Scene.Require<PauseServicePC>().SwitchPause();
            game.Player.Wait(0.5f).Click(game.Find<Button>("Secret room"));
            game.AwaitNextScene();
            Assert.Equal(SceneType.SecretRoomScene, game.SceneType);
        }

        // Launch is given no scene, so the saved progress alone picks the one to start in.
        using (var game = TestGame.Launch(_folder))
        {
            Assert.Equal(SceneType.SecretRoomScene, game.SceneType);
            var erase = game.Find<TouchPanel>("Erase all progress and quit");
            // A single press, even with four seconds to take effect, must not erase or quit. Only
            // holding on does.
            game.Player.StandBy(erase, distance: 0.6f).Interact().Wait(4);
            Assert.False(game.Runtime.Application.IsQuitRequested);
            game.Player.HoldOn(erase);
            Assert.True(game.Runtime.Application.IsQuitRequested);
        }

        using var afresh = TestGame.Launch(_folder);
        // The erased folder starts like a new one, in the tutorial and without the stored rotation
        // speed.
        Assert.Equal(SceneType.TutorialScene, afresh.SceneType);
        Assert.False(afresh.Runtime.Settings.Has(RotateSpeedBar.StoredKey));
        afresh.Player.Wait(1);
        Assert.True(afresh.Scene.Require<SaveNotice>()._banner.IsActiveAndEnabled);
        // The old settings are not lost but set aside under another name.
        Assert.Contains("BuildVersion", File.ReadAllText(Path.Combine(_folder, "settings.json.erased-1")));
    }

    [Fact]
    public void The_plug_on_the_floor_lights_the_lamp_over_its_socket_and_its_cable_stays_above_the_boards()
    {
        using var game = TestGame.In(SceneType.SecretRoomScene, _folder);
        var scene = game.Runtime.Scene;

        // The first Interact takes the plug from the floor and the second puts it into the socket.
        game.Player.StandAt(new(3.5f, 0, 0.8f)).Interact(scene.Require<SecretRoomPlugTag>());
        game.Player.Interact(scene.Require<ElectroPlug>()).Wait(2);

        Assert.True(scene.Require<TVLamp>().IsActive);
        var cable = scene.Require<Toolkit.Ropes.Rope>();
        // Each particle of the rope is checked, so a single loop that sinks through the floor is
        // enough to fail.
        Assert.All(
            Enumerable.Range(0, cable.measurements.particleCount),
            i => Assert.InRange(cable.GetPositionAt(i).Y, 0, 0.25f)
        );
    }

    [Fact]
    public void A_locked_point_of_the_map_only_says_why_and_the_house_is_reached_outside_the_shut_watch()
    {
        using var game = TestGame.In(SceneType.SecretRoomScene);
        var open = game.Scene.FindAll<SecretRoomMapPoint>().Where(point => !point.IsLocked);
        Assert.Equal("House", Assert.Single(open).SceneObject.Name);

        var note = game.Scene.Require<InfoPanelHUD>();
        // The note must be open half a second after the touch and closed three seconds later, so
        // the second place can't pass on the first one's note.
        foreach (var (place, answer) in new[] { ("Garage", "Padlocked"), ("Rocket", "Only hearsay") })
        {
            Use<SecretRoomMapPoint>(game, place).Wait(0.5f);
            Assert.True(note.IsOpened);
            Assert.StartsWith(answer, note._messageText.Text, StringComparison.Ordinal);
            game.Player.Wait(3);
            Assert.False(note.IsOpened);
        }
        Assert.Equal(SceneType.SecretRoomScene, game.SceneType);

        // Running into it is no choice.
        var house = game.Find<SecretRoomMapPoint>("House");
        // From 1.2 m a second of walking brings the cat up against the point, yet without Interact
        // nothing may load.
        game.Player.StandBy(house, distance: 1.2f).Hold(Key.W, 1).Wait(2);
        Assert.Equal(SceneType.SecretRoomScene, game.SceneType);

        Use<SecretRoomMapPoint>(game, "House");
        game.AwaitNextScene();
        Assert.Equal(SceneType.GrannyHouseScene, game.SceneType);
        // Arriving on the far side of the watch in X means that the cat isn't shut in behind it.
        Assert.True(game.Player.Position.X > game.Scene.Require<BigWatch>().Transform.Position.X);
    }

    [Fact]
    public void The_wardrobe_and_the_main_menu_can_be_reached_and_left()
    {
        using var game = TestGame.In(SceneType.SecretRoomScene);
        GoThrough(game, "Way to Museum", SceneType.WardrobeScene);
        GoThrough(game, "Way to Secret room", SceneType.SecretRoomScene);

        var menu = game.Find<TouchPanel>("Main menu");
        game.Player.StandBy(menu, distance: 0.6f).HoldOn(menu);
        game.AwaitNextScene();
        Assert.Equal(SceneType.MainMenu, game.SceneType);
    }

    /// <summary>
    /// Sets the flag directly instead of playing the story up to it. Saving is needed because the
    /// next game on the folder reads only what was written.
    /// </summary>
    private static void Open(TestGame game)
    {
        game.Service<SaveLoadProgressService>().IsSecretRoomOpened = true;
        game.Service<SaveLoadProgressService>().SaveProgress();
    }

    /// <summary>
    /// Returns the player so that the caller can chain its own wait.
    /// </summary>
    private static TestPlayer Use<T>(TestGame game, string name)
        where T : Component => game.Player.StandBy(game.Find<T>(name), distance: 0.6f).Interact();

    private static void GoThrough(TestGame game, string way, SceneType to)
    {
        var hole = game.Find<TransitionHole>(way).Transform;
        // The cat stops 0.9 m before the hole, pauses, and then walks on to 0.15 m short of its
        // centre, so the change of scene has to start before the middle is reached. Subtracting
        // Forward puts both points on the side that the hole faces away from.
        game.Player.WalkTo(hole.Position - hole.Forward * 0.9f).Wait(1.5f).WalkTo(hole.Position - hole.Forward * 0.15f);
        game.AwaitNextScene();
        Assert.Equal(to, game.SceneType);
    }
}
