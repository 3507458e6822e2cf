using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Pause;

/// <summary>Erases all progress and every stored setting, after asking, but keeps a copy of them.</summary>
public sealed class ResetProgressLogic : Component
{
    internal ResetProgressPanel _resetProgressPanel;
    internal Button resetProgressButton;

    private QuestSystem _questSystem;

    /// <summary>Raised before the settings are erased: whoever would store one again must forget it now.</summary>
    public event Action? OnResetting;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    /// <summary>A question that the player walked away from must not wait in the next pause.</summary>
    public void Dismiss() => _resetProgressPanel.Hide(immediate: true);

    protected override void OnEnable()
    {
        resetProgressButton.Clicked += Ask;
        _resetProgressPanel.OnYesButtonClick += Reset;
        _resetProgressPanel.OnNoButtonClick += Decline;
    }

    protected override void OnDisable()
    {
        resetProgressButton.Clicked -= Ask;
        _resetProgressPanel.OnYesButtonClick -= Reset;
        _resetProgressPanel.OnNoButtonClick -= Decline;
    }

    private void Ask() => _resetProgressPanel.Show(immediate: false);

    private void Decline() => _resetProgressPanel.Hide(immediate: false);

    private void Reset()
    {
        _resetProgressPanel.Hide(immediate: true);
        var isErased = Settings.Erase(ForgetProgress);
        Settings.Flush();

        // The pause card says that the disk refuses.
        if (!isErased)
            return;

        Scene.Find<PauseScreen>()?.Hide();
        Time.TimeScale = 1f;
        Log.Info("RESET PROGRESS");
        Scene.Require<SceneController>().RestartScene();
    }

    private void ForgetProgress()
    {
        OnResetting?.Invoke();

        // The world runs on while the screen darkens, and a task that counted now would save the old level again.
        _questSystem.EraseData();
        _questSystem.ResetProgress();
    }
}
