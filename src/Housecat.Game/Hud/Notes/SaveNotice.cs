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
    internal IReadOnlyDictionary<StorageTrouble, string> _explanations;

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
            _pauseText.Text = trouble == StorageTrouble.None ? _usualText : _explanations[trouble];
        }

        if (IsUntold && !_stage.Has(this) && IsInView)
            _stage.Ask(this, CardRank.News, ReadingTime);
    }

    public void Appear()
    {
        // It gives way to other cards, and may come back when the trouble is over.
        if (_shown != StorageTrouble.None)
            _bannerText.Text = _explanations[_shown];
        _banner.SceneObject.SetActive(true);
        if (_shown == StorageTrouble.Erased)
            ConfirmErased();
        else
            _saveLoadProgressService.ToldTroubles.Add(_shown);
    }

    public void Disappear() => _banner.SceneObject.SetActive(false);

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
