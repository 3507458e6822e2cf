using Housecat.Engine.Scenes;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Menus;

/// <summary>Asks for a rating after each finished story task, until the player has answered once.</summary>
public sealed class RateUSMobileController : Behaviour
{
    internal RateUsPopup _rateUsPopup;

    private QuestSystem _questSystem;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void RateUs()
    {
        if (Settings.GetInt(RateUsPopup.AnsweredKey, 0) < 1)
            _rateUsPopup.Show();
    }

    protected override void OnEnable() => _questSystem.OnStoryTaskCompleted += RateUs;

    protected override void OnDisable() => _questSystem.OnStoryTaskCompleted -= RateUs;
}
