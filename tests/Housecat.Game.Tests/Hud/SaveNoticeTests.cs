/*
 * Checks what the player is told when progress cannot be written, was damaged or has been erased.
 * Each test prepares a data folder, starts a HudGame on it and reads the banner and pause text of
 * SaveNotice. Game time is run by the test but files are written in real time, so waiting for a
 * write goes through Await.
 */
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Pause;

namespace Housecat.Game.Tests.Hud;

public sealed class SaveNoticeTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has a folder of its own. The games are
    /// disposed of inside the tests, before Dispose deletes it.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("housecat-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Progress_that_cannot_be_written_is_told_once_and_on_the_pause_card_until_it_can_be()
    {
        // A file with the name of the data folder keeps that folder from being created, so writing
        // fails until the file is deleted.
        var obstacle = Path.Combine(_folder, "data");
        File.WriteAllText(obstacle, "A file where the folder should be.");
        using var game = new HudGame(options: new RuntimeOptions { DataFolder = obstacle });

        // Changes a setting so that there is something to write, and Flush asks for it now.
        game.Runtime.Settings.SetInt("Any", 1);
        game.Runtime.Settings.Flush();
        Await(game, () => Notice(game)._banner.IsActiveAndEnabled);
        Assert.Contains("can't be saved", Notice(game)._pauseText.Text);

        game.Reload();
        game.RunSeconds(1);
        // The banner is not repeated after the reload, but the pause card goes on telling as long
        // as the trouble lasts.
        Assert.False(Notice(game)._banner.IsActiveAndEnabled);
        Assert.Contains("can't be saved", Notice(game)._pauseText.Text);

        // No setting is changed after this, so the game has to try the failed write again by
        // itself.
        File.Delete(obstacle);
        Await(game, () => Notice(game)._pauseText.Text.Contains("saves itself"));
        Assert.Contains(Directory.GetFiles(obstacle), file => file.EndsWith("settings.json"));
    }

    [Fact]
    public void A_damaged_save_is_told()
    {
        // A lone brace is not complete JSON, so the settings cannot be read.
        File.WriteAllText(Path.Combine(_folder, "settings.json"), "{");
        using var game = new HudGame(options: new RuntimeOptions { DataFolder = _folder });
        game.RunSeconds(5);

        Assert.True(Notice(game)._banner.IsActiveAndEnabled);
        Assert.Contains("damaged", Notice(game)._bannerText.Text);
    }

    [Fact]
    public void Progress_that_was_erased_is_kept_and_told_of_once()
    {
        using (var game = new HudGame(options: new RuntimeOptions { DataFolder = _folder }))
        {
            var reset = game.Find<ResetProgressLogic>();
            // A marker to look for later in the copy that is kept.
            game.Runtime.Settings.SetInt("Old", 1);
            game.Player.Press(Key.Escape).Wait(0.5f).Click(reset.resetProgressButton).Wait(0.5f);
            game.Player.Click(reset._resetProgressPanel.yesButton);
            game.RunUntil(() => Notice(game)._banner.IsActiveAndEnabled, withinSeconds: 6);

            // It comes back after a card that matters more.
            game.Find<InfoPanelHUD>().Tell("Ouch!", CardRank.Blow, seconds: 0.5f);
            game.RunSeconds(3);
            Assert.Contains("erased", Notice(game)._bannerText.Text);
            Assert.True(Notice(game)._banner.IsActiveAndEnabled);
        }
        // The erased settings live on under another name. They are read after the first game has
        // been disposed of.
        Assert.Contains("Old", File.ReadAllText(Path.Combine(_folder, "settings.json.erased-1")));

        using var next = new HudGame(options: new RuntimeOptions { DataFolder = _folder });
        next.RunSeconds(5);
        Assert.False(Notice(next)._banner.IsActiveAndEnabled);
    }

    /// <summary>
    /// Looks the notice up anew on each call, because a reload replaces the one from the old scene.
    /// </summary>
    private static SaveNotice Notice(HudGame game) => game.Find<SaveNotice>();

    /// <summary>The file is written on a thread of its own, in real time.</summary>
    private static void Await(HudGame game, Func<bool> hasHappened) =>
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    // Each turn runs half a second of game time and then sleeps 20 real
                    // milliseconds, so both the game and the writing thread get on. The limit of
                    // 30 seconds is real time.
                    game.RunSeconds(0.5f);
                    Thread.Sleep(20);
                    return hasHappened();
                },
                TimeSpan.FromSeconds(30)
            )
        );
}
