/*
 * Follows the pause menu from Escape to resuming, along with the settings and the erasing of
 * progress that are reached from it. Most tests press Escape, wait for the menu and click its
 * buttons, then read the effect from the runtime, the services or the stored settings. Reload
 * stands for a change of scene, and a second HudGame on the same data folder for another run.
 * Erasing darkens the screen and replaces the scene, so those tests keep the old scene and run
 * until game.Scene differs from it.
 */
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Quests.Experience;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Cat.Paws;

namespace Housecat.Game.Tests.Hud;

public sealed class PauseTests
{
    [Fact]
    public void Escape_stops_time_and_frees_the_pointer_until_the_player_resumes()
    {
        using var game = new HudGame();
        var pause = game.Find<PauseServicePC>();

        game.Player.Press(Key.Escape).Wait(0.5f);
        // A time scale of 0 stops the play, while the waits and clicks of the test still work the
        // menu.
        Assert.Equal((0f, false), (game.Runtime.Time.TimeScale, game.Input.IsPointerCaptured));
        Assert.False(pause._goToSecretRoomButton.Interactable);

        game.Player.Click(pause._soundSwitchButton).Wait(1.1f);
        Assert.Equal((0f, "Off"), (game.Service<AudioEventSystem>().MasterVolume, pause._soundButtonText.Text));

        game.Player.Click(pause._resumeGameButton).Wait(0.5f);
        Assert.Equal((1f, true), (game.Runtime.Time.TimeScale, game.Input.IsPointerCaptured));
        Assert.False(pause._pauseScreen.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void The_menu_shows_over_a_fade_that_it_has_stopped()
    {
        using var game = new HudGame();
        var fader = game.Find<Fader>();
        // The screen is left black on purpose: with time stopped no fade would clear it, so the
        // menu has to be drawn above it.
        fader.SetBlackScreen();

        game.Player.Press(Key.Escape).Wait(0.5f);

        var menu = game.Find<PauseServicePC>()._pauseScreen;
        // The canvas with the higher order is drawn on top, so the comparison holds whatever the
        // two numbers are.
        Assert.True(menu.GetInParent<Canvas>()!.Order > fader._blackScreenRenderer.GetInParent<Canvas>()!.Order);
    }

    [Fact]
    public void Sound_that_was_switched_off_stays_off_through_fades_scenes_and_runs()
    {
        var folder = Directory.CreateTempSubdirectory("housecat");
        try
        {
            // The block disposes of the first game before the second one opens the same folder.
            using (var game = new HudGame(options: new RuntimeOptions { DataFolder = folder.FullName }))
            {
                game.Find<PauseServicePC>().SwitchSound();
                // A fade touches the sound as well as the picture; once it is over, the volume
                // must still be 0 and not back at full.
                game.Find<Fader>().FadeInOut(0.2f);
                game.RunSeconds(1.5f);
                Assert.Equal(0, game.Service<AudioEventSystem>().MasterVolume);

                game.Reload();
                game.RunSeconds(3);
                AssertSound(game, (0f, "Off"));
            }

            using var next = new HudGame(options: new RuntimeOptions { DataFolder = folder.FullName });
            // No time is run before this check, so the stored choice has to be in force as soon as
            // the game is up.
            AssertSound(next, (0f, "Off"));
            next.Find<PauseServicePC>().SwitchSound();
            next.RunSeconds(1.1f);
            AssertSound(next, (1f, "On"));
        }
        finally
        {
            // The second game is declared inside the try, so it is disposed of before the folder
            // is deleted here.
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void The_question_before_erasing_does_not_wait_in_the_next_pause()
    {
        using var game = new HudGame();
        var reset = game.Find<ResetProgressLogic>();
        game.Player.Press(Key.Escape).Wait(0.5f).Click(reset.resetProgressButton).Wait(0.5f);
        Assert.True(reset._resetProgressPanel.IsActiveAndEnabled);

        // The first Escape dismisses the question and the second follows a tenth of a second
        // later, which must not leave the question half closed.
        game.Player.Press(Key.Escape).Wait(0.1f).Press(Key.Escape).Wait(0.5f);

        // IsActiveSelf reads the panel's own flag, so a hidden parent cannot make this pass.
        Assert.False(reset._resetProgressPanel.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void Settings_take_effect_and_hold_in_the_next_scene()
    {
        using var game = new HudGame();
        game.Player.Press(Key.Escape).Wait(0.5f).Click(game.Find<ChangeFPSPanel>());
        game.Find<RotateSpeedBar>().slider.Value = 0.75f;
        game.Player.Press(Key.Escape);
        // The fallback is 0, so a value that was not stored would fail here.
        Assert.Equal(0.75f, game.Runtime.Settings.GetFloat(RotateSpeedBar.StoredKey, 0));

        game.Reload();

        // The slider's 0.75 comes back as a sensitivity of 1.5 and a label of 0.50, so three
        // different scales are checked.
        Assert.Equal(1.5f, game.Player.Movement.MouthSensityFromSettings);
        // Formatting the expected text here gives it the decimal mark of the machine's culture, as
        // a fixed "0.50" would not.
        Assert.Equal($"{0.5:F2}", game.Find<RotateSpeedBar>().speedValueLabel.Text);
        // The longest step follows the chosen frame rate: at 30 frames a second it is one
        // thirtieth of a second.
        Assert.Equal((30, 1f / 30), (game.Runtime.Time.TargetFrameRate, game.Runtime.Time.MaximumDeltaTime));
        Assert.True(game.Find<ChangeFPSPanel>().leftActive.IsActiveSelf);
    }

    [Fact]
    public void Starting_over_asks_first_then_erases_everything_and_restarts_unpaused()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        var (reset, scene) = (game.Find<ResetProgressLogic>(), game.Scene);
        var question = reset._resetProgressPanel;
        var saves = game.Service<SaveLoadProgressService>();
        // Sets both flags so that there is something to erase besides the task and the slider.
        saves.IsTutorialEnded = saves.IsSecretRoomOpened = true;
        game.Task("B").Do();
        game.Find<RotateSpeedBar>().slider.Value = 1;

        // The first round answers no, which has to leave B completed before the same button is
        // tried with yes.
        game.Player.Press(Key.Escape)
            .Wait(0.5f)
            .Click(reset.resetProgressButton)
            .Wait(0.5f)
            .Click(question.noButton)
            .Wait(0.5f);
        Assert.True(game.Task("B").IsCompleted);

        game.Player.Click(reset.resetProgressButton).Wait(0.5f).Click(question.yesButton);
        game.RunUntil(() => game.Scene != scene, withinSeconds: 3);
        game.RunSeconds(0.5f);

        Assert.False(game.Task("B").IsCompleted);
        // Saving again would write back any flag that was still held in memory, so the check below
        // covers the running service as well as the file.
        saves.SaveProgress();
        // A record that is missing altogether passes too; what must not come back is either flag
        // set to true.
        Assert.False(saves.LoadProgress() is { IsTutorialEnded: true } or { IsSecretRoomOpened: true });
        Assert.False(game.Runtime.Settings.Has(RotateSpeedBar.StoredKey));
        Assert.False(game.Runtime.Settings.Has(RateUsPopup.AnsweredKey));
        Assert.Equal(1, game.Player.Movement.MouthSensityFromSettings);
        // The restart has to bring the sound back to full as well, not leave it where the
        // darkening took it.
        Assert.Equal(1, game.Runtime.Audio.GetBus(SoundBuses.Characters)!.Volume);
        Assert.True(game.Input.IsPointerCaptured);
    }

    [Fact]
    public void What_happens_while_the_screen_darkens_does_not_bring_the_old_progress_back()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        var (reset, rewards, scene) = (
            game.Find<ResetProgressLogic>(),
            game.Service<RewardsCounterService>(),
            game.Scene
        );
        // Enough experience to leave level 1, so a return to level 1 can be seen at the end.
        rewards.AddExperience(200);
        game.Player.Press(Key.Escape).Wait(0.5f).Click(reset.resetProgressButton).Wait(0.5f);

        game.Player.Click(reset._resetProgressPanel.yesButton).Wait(0.5f);
        // A step of A is done after the yes but before the scene changes, when a late save could
        // bring the old progress back.
        game.Task("A").Do();
        game.RunUntil(() => game.Scene != scene, withinSeconds: 3);

        Assert.Equal((0, 1), (game.Task("A").SubTaskCompletedCount, rewards.CurrentLevel));
    }

    [Theory]
    [InlineData(Key.F)]
    [InlineData(Key.Q)]
    public void A_paused_cat_keeps_what_it_holds(Key letGo)
    {
        using var game = PawGame.WithCube(out var cube);

        // The key is pressed during the pause and the game then resumes, so the cube must neither
        // drop at once nor drop late from a remembered press.
        game.Player.Interact().Press(Key.Escape).Wait(0.2f).Press(letGo).Wait(0.2f).Press(Key.Escape).Wait(0.5f);
        Assert.True(cube.IsGrabbed);

        // The same key works once play goes on, which shows that the pause held it back and not a
        // key without effect.
        game.Player.Press(letGo).Wait(0.5f);
        Assert.False(cube.IsGrabbed);
    }

    /// <summary>
    /// Compares volume and button text as one pair, so a label that disagrees with the real sound
    /// fails.
    /// </summary>
    private static void AssertSound(HudGame game, (float, string) expected) =>
        Assert.Equal(
            expected,
            (game.Service<AudioEventSystem>().MasterVolume, game.Find<PauseServicePC>()._soundButtonText.Text)
        );
}
