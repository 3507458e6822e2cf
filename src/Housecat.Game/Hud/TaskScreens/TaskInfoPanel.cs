using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>A block of facts about a task that fades in and out.</summary>
public sealed class TaskInfoPanel : Component, ICard
{
    /// <summary>Seconds.</summary>
    public const float FadeTime = 0.3f;

    public Image iconImage;
    public Label titleLabel;

    public Label descriptionLabel;
    public Label awardFishLabel;

    /// <summary>The icon that it was made with, for a task that has none.</summary>
    private Sprite? _plainIcon;

    public void Fill(QuestTask task)
    {
        _plainIcon ??= iconImage.Sprite;
        iconImage.Sprite = task.Icon ?? _plainIcon;
        titleLabel.Text = task.NewsTitle;
        descriptionLabel.Text = task.NewsText;
        awardFishLabel.Text = $"+{task.MoneyAward}";
        awardFishLabel.SceneObject.SetActive(task.MoneyAward > 0);
    }

    public void Appear() => Require<UiGroup>().FadeTo(1f, FadeTime);

    public void Disappear() => Require<UiGroup>().FadeTo(0f, FadeTime);
}
