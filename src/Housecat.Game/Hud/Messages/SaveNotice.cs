/*
 * Watches the save service's trouble each frame and tells the player. The pause text follows the
 * present trouble, while the banner waits until the screen is in view and then appears for a
 * limited time. A separate routine keeps trying to write while saving fails, relying on the
 * trouble that OnFrame last noted.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Progress;

namespace Housecat.Game.Hud.Messages;

/// <summary>Says that progress isn't kept: once in play, and on the pause card for as long as it lasts.</summary>
public sealed class SaveNotice : Behaviour
{
    // Seconds of real time.
    private const float ShownTime = 12f;
    private const float RetryTime = 2f;

    internal Graphic _banner;
    internal Label _bannerText;
    internal Label _pauseText;

    private SaveLoadProgressService _saveLoadProgressService;
    private string _usualText = "";
    /// <summary>
    /// The trouble that the pause text now reflects; RetryWriting reads it too.
    /// </summary>
    private StorageTrouble _shown;

    /// <summary>Not behind the splash, a menu or a fade, nor in the last frame.</summary>
    private bool IsInView =>
        !Input.IsDialogOpen
        && !Application.IsQuitRequested
        && Scene.Find<Fader>() is not ({ IsInProgress: true } or { IsCovering: true })
        && Scene.Find<SceneController>() is not { ThisSceneType: SceneType.SplashScene };

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    /// <summary>
    /// Taken before OnFrame can replace the text, so that it can be put back when the trouble ends.
    /// </summary>
    protected override void OnWake() => _usualText = _pauseText.Text;

    protected override void OnStart() => StartRoutine(RetryWriting());

    protected override void OnFrame()
    {
        var trouble = _saveLoadProgressService.Trouble;
        if (trouble != _shown)
        {
            _shown = trouble;
            _pauseText.Text = trouble == StorageTrouble.None ? _usualText : Explain(trouble);
        }

        // A trouble that arises out of view isn't marked as told, so it is tried again each frame
        // until it can be seen. The told ones are kept in the service, not in this component.
        if (trouble != StorageTrouble.None && !_saveLoadProgressService.ToldTroubles.Contains(trouble) && IsInView)
        {
            // An erasure is acknowledged in the settings instead of the told list.
            if (trouble == StorageTrouble.Erased)
                ConfirmErased();
            else
                _saveLoadProgressService.ToldTroubles.Add(trouble);
            ShowBanner(Explain(trouble));
        }
    }

    /// <summary>
    /// The last arm takes every other value, None included, so callers must rule out None first.
    /// </summary>
    private static string Explain(StorageTrouble trouble) =>
        trouble switch
        {
            StorageTrouble.NotWritten => "Your progress can't be saved!\nIs the disk full, or its folder locked?",
            StorageTrouble.OlderCopyUsed => "Your newest save was damaged,\nso you go on from the one before.",
            StorageTrouble.Erased => "All progress was erased, as you asked.\nThe old file was kept.",
            _ => "Your saved game was damaged, so this is\na new one. The old file was kept.",
        };

    private void ConfirmErased()
    {
        Settings.ConfirmErased();
        Settings.Flush();
    }

    private void ShowBanner(string text)
    {
        _bannerText.Text = text;
        _banner.SceneObject.SetActive(true);
        // Real time, so the banner goes away even while game time stands still.
        After(Wait.RealSeconds(ShownTime), () => _banner.SceneObject.SetActive(false));
    }

    // The disk may have room again long before the next task is done.
    private IEnumerator<Wait> RetryWriting()
    {
        // Runs as long as the routine does, and flushes only while writing is what failed; the
        // other troubles wouldn't be helped by it.
        while (true)
        {
            yield return Wait.RealSeconds(RetryTime);
            if (_shown == StorageTrouble.NotWritten)
                Settings.Flush();
        }
    }
}
