using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Hud.Watch;

/// <summary>
/// The task watch on the screen. Its object is on the cat: areas know the cat's presence agent by it.
/// </summary>
public sealed class CatWatchPC : TaskWatch, IStoryWatch
{
    /// <summary>Seconds.</summary>
    private const float StandByTime = 0.3f;

    internal SceneObject mainCanvas;
    internal TaskScreen _taskScreen;
    internal TransmissionTaskScreen _transmissionTaskScreen;
    internal Label _tasksTitleText;
    internal Image _expandButtonImage;
    internal PanelButton _openTasksButton;

    public event Action? OnNewTaskAdded;

    protected override float WarmUpTime => 0.02f;

    public void SwitchTaskMenu() => Toggle();

    /// <summary>For a touch report: only a touch of a watch switches the menu.</summary>
    public void SwitchTaskMenu(SurfaceType type, SceneObject obj, float speed, Collider collider)
    {
        if (obj.Get<CatWatchPC>() is not null)
            Toggle();
    }

    public void SetAsReadyForNewPhase()
    {
        IsTaskMenuOpen = false;
        _taskScreen.Hide(StandByTime);
        _openTasksButton.SceneObject.SetActive(true);
    }

    public override void WaitAttention(float cooldown)
    {
        // The warm-up hides the button after a scene's first phase has asked for it.
        _openTasksButton.SceneObject.SetActive(!IsTaskMenuOpen);
        base.WaitAttention(cooldown);
    }

    public override void ChangeParentPanel(ParentPanelType type, float animationTime)
    {
        if (!Enum.IsDefined(type))
            throw new ArgumentOutOfRangeException(nameof(type), type, null);

        if (type == ParentPanelType.Tasks)
        {
            _taskScreen.Show(animationTime);
            // A finished story sends no task, and would leave room for three.
            _taskScreen.RefreshExpandedTasksPanel();
        }
        else
        {
            _taskScreen.Hide(animationTime);
        }

        if (type == ParentPanelType.Transmission)
            _transmissionTaskScreen.Show();
        else
            _transmissionTaskScreen.Hide();
    }

    protected override void ShowMenu(bool isOpen)
    {
        mainCanvas.SetActive(isOpen);
        if (!isOpen)
            return;

        _openTasksButton.SceneObject.SetActive(false);
        // A captured mouse cannot reach the expand button, so the list would stay folded after the first step.
        _taskScreen.ForceExpand();
    }

    protected override void OnTaskSent() => OnNewTaskAdded?.Invoke();

    protected override void OnLocationFinished()
    {
        _tasksTitleText.TweenAlpha(0f, FinishTextTime);
        _expandButtonImage.TweenAlpha(0f, FinishTextTime);
    }
}
