/*
 * Plays a switchboard and a wall outlet through the player. One test pairs plugs with sockets,
 * wrongly and then rightly, and follows the effect to the lamp, the quest task and the secret
 * case; the other walks off with a plug until its cable stops it.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Props.Plugs;
using Housecat.Game.Quests.Tasks.Attaching;

namespace Housecat.Game.Tests.Props;

public sealed class PlugTests
{
    [Fact]
    public void Only_the_right_plugs_light_the_lamp_end_the_task_and_wake_the_secret_case()
    {
        var task = new TaskButcherElectroPlugsCorrect();
        using var game = DeviceGames.With(
            scene =>
            {
                scene.Put(ElectricPlugs.Switchboard(), 0, 0, 1.5f);
                scene.Put(SecretCases.Console(), 3, 0, 1.5f);
            },
            task
        );
        var (lamp, secret) = (game.Scene.Require<TVLamp>(), game.Scene.Require<SecretCaseTV>());
        var first = game.Thing("Socket 1").Get<ElectroPlug>();
        // Called directly in place of lighting the bulbs, so that from here on the plugs decide
        // when the secret case shows.
        secret.OnBulbsLighted();

        Connect("Plug 3", "Socket 1");
        Assert.True(
            first is { IsAttached: true, IsAttachedCorrect: false, _stateIndex: 1, wrongPlugFx.IsPlaying: true }
        );

        // Moving the plug to its own socket must also clear the first socket and its warning
        // effect.
        Connect("Plug 3", "Socket 3");
        Assert.False(first.IsAttached);
        Assert.False(first.wrongPlugFx.SceneObject.IsActiveSelf);
        Connect("Plug 1", "Socket 1");
        Assert.False(lamp.IsActive);
        Assert.False(task.IsCompleted);
        Assert.False(secret.IsShowing);
        Connect("Plug 2", "Socket 2");
        Assert.True(lamp.IsActive);
        Assert.True(task.IsCompleted);
        Assert.True(secret.IsShowing);

        // Without a socket as target, this takes the plug out again, and the lamp must follow at
        // once.
        game.Use("Plug 2");
        Assert.False(lamp.IsActive);

        void Connect(string plug, string socket)
        {
            game.Player.StandAt(new(game.Thing(plug).Transform.Position.X, 0, 0.75f));
            game.Use(plug, socket);
            game.Player.Wait(0.6f);
        }
    }

    [Fact]
    public void A_plug_carried_beyond_its_cable_is_pulled_out_of_the_paw()
    {
        using var game = DeviceGames.With(scene => scene.Put(ElectricPlugs.Outlet(), 0, 0, 1));
        var plug = game.Scene.Require<PlugLimitter>();

        game.Use("Plug");
        Assert.NotNull(game.Held);
        game.Player.Hold(Key.S, 1).Wait(1);

        Assert.Null(game.Held);
        // The plug may not rest beyond its cable's reach, nor may it have sprung all the way back
        // to the centre.
        Assert.InRange(Vector3.Distance(plug.Transform.Position, plug.centerPoint.Position), 0.5f, 1.02f);
    }
}
