using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>A block of facts about a task that fades in and out.</summary>
public sealed class TaskInfoPanel : Component
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    public Image iconImage;
    public Label titleLabel;
    public Label descriptionLabel;
    public Label awardFishLabel;

    public void Appear() => Require<UiGroup>().FadeTo(1f, FadeTime);

    public void Disappear() => Require<UiGroup>().FadeTo(0f, FadeTime);
}
