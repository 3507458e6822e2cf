using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Quests.Progress;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says that progress isn't kept: once in play, and on the pause card for as long as it lasts.</summary>
public sealed class SaveNotice : Behaviour, ICard
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 12f;

    /// <summary>Seconds of real time.</summary>
    private const float RetryTime = 2f;

    internal CardStage _stage;
    internal Graphic _banner;
    internal Label _bannerText;
    internal Label _pauseText;

    private SaveLoadProgressService _saveLoadProgressService;
    private string _usualText = "";
    private StorageTrouble _shown;

    private bool IsUntold => _shown != StorageTrouble.None && !_saveLoadProgressService.ToldTroubles.Contains(_shown);

    /// <summary>Not behind the splash, nor in the last frame.</summary>
    private bool IsInView =>
        !Application.IsQuitRequested && Scene.Find<SceneController>() is not { ThisSceneType: SceneType.SplashScene };

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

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

        if (IsUntold && !_stage.Has(this) && IsInView)
            _stage.Ask(this, CardRank.News, ReadingTime);
    }

    public void Appear()
    {
        _bannerText.Text = Explain(_shown);
        _banner.SceneObject.SetActive(true);
        if (_shown == StorageTrouble.Erased)
            ConfirmErased();
        else
            _saveLoadProgressService.ToldTroubles.Add(_shown);
    }

    public void Disappear() => _banner.SceneObject.SetActive(false);

    private static string Explain(StorageTrouble trouble) =>
        trouble switch
        {
            StorageTrouble.NotWritten => "Your progress can't be saved!\nIs the disk full, or its folder locked?",
            StorageTrouble.OlderCopyUsed => "Your newest save can't be read,\nso you go on from the one before.",
            StorageTrouble.Unread => "Your save can't be read just now,\nso you play a new one beside it.",
            StorageTrouble.OldGameWaits => "Your old game can be read again!\nQuit and reopen Housecat to get it.",
            StorageTrouble.OldGameBack => "Your old game could be read again.\nThe one you began was kept.",
            StorageTrouble.FromLaterVersion =>
                "Your save is from a later version,\nwhich may know more. A copy was kept.",
            StorageTrouble.Erased => "All progress was erased, as you asked.\nThe old file was kept.",
            _ => "Your save was damaged, so this is\na new one. The old file was kept.",
        };

    private void ConfirmErased()
    {
        Settings.ConfirmErased();
        Settings.Flush();
    }

    // The disk may have room again, or the old save be free, long before the next task is done.
    private IEnumerator<Wait> RetryWriting()
    {
        while (true)
        {
            yield return Wait.RealSeconds(RetryTime);
            if (_shown is StorageTrouble.NotWritten or StorageTrouble.Unread)
                Settings.Flush();
        }
    }
}
