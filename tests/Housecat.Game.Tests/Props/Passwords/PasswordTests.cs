/*
 * Tests the secret case, which needs two puzzles solved, and the keypad that takes its code. The
 * case is driven by calling its puzzle handlers, the keypad by using its keys as the player would.
 * After a reload the board is restored through a scene point and has to be found in the scene
 * again.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Tasks.Locks;

namespace Housecat.Game.Tests.Props;

public sealed class PasswordTests
{
    [Fact]
    public void The_secret_case_wakes_only_when_both_puzzles_are_solved()
    {
        using var game = new FixtureGame(scene => scene.Put(SecretCases.Console(), 0, 0, 1));
        var secret = game.Scene.Require<SecretCaseTV>();
        // One puzzle alone must leave the board off and the screen dark, even after the 1.1
        // seconds in which it would light up.
        secret.OnBulbsLighted();
        game.RunSeconds(1.1f);
        Assert.Equal((false, 0f), State());

        secret.OnElectroPlugged();
        game.RunSeconds(1.1f);
        Assert.Equal((true, 1f), State());

        (bool, float) State() =>
            (secret.passwordBoard.IsActivated, secret.tVActivator.tvScreenMaterial.GetFloat("_EnablingPower"));
    }

    [Fact]
    public void The_password_board_takes_keys_once_activated_and_can_be_restored_as_solved()
    {
        var task = new TaskEnterCorrectPassword();
        using var game = DeviceGames.With(scene => scene.Put(PasswordBoards.Keypad("258"), 0, 0, 0.6f), task);
        var board = game.Scene.Require<PasswordBoardLogic>();
        // Pressed before activation, so it must be ignored: if it counted, 2, 5, 8 would be the
        // right code and not be declined.
        game.Use("Pad 2");
        board.Activate();

        game.Use("Pad 5", "Pad 8", "Pad enter");
        Assert.Equal(("Decline!", false), (board.PasswordPanel._resultText.Text, task.IsCompleted));
        game.Player.Wait(1);
        // The backspace removes the 7, leaving 2, 5, 8. Enter is not pressed, so the right code
        // opens by itself.
        game.Use("Pad 2", "Pad 7", "Pad backspace", "Pad 5", "Pad 8");
        game.Player.Wait(2);
        Assert.Equal(
            ("Opened!", 1f, true),
            (board.PasswordPanel._resultText.Text, board.PasswordPanel._resultText.Alpha, task.IsCompleted)
        );

        game.Reload();
        var point = game.Spawn(new ScenePointUpdatePasswordLogic { StateIndex = 1 });
        // Init comes before RealizeState, which applies state 1 to the freshly loaded board.
        point.Init();
        point.RealizeState();
        game.Player.Ready().Land();
        // A solved board must ignore keys: the input stays empty and the message stays up.
        game.Use("Pad 1");
        var display = game.Scene.Require<PasswordPanel>();
        Assert.Equal(("Opened!", ""), (display._resultText.Text, display._textInput.Text.Text));
    }
}
