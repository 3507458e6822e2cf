/*
 * Hands itself, with its message and icon, to the scene's TaskCompleteOfferLogic, which Init looks
 * up and EraseData lets go.
 */
using Housecat.Engine.UI;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>Shows the task-complete popup with a message. It belongs on the task's own object.</summary>
public sealed class AwardSendMessageToInfoPanel : TaskAward
{
    internal string _message = "";
    internal Sprite? _icon;

    private TaskCompleteOfferLogic? _taskCompleteLogic;

    public string Message
    {
        get => _message;
        set => _message = value;
    }

    public Sprite? Icon => _icon;

    public override void Init(QuestTask? task)
    {
        _taskCompleteLogic = Scene.Find<TaskCompleteOfferLogic>();
        // With no task, the icon that was set before stays.
        if (task is not null)
            _icon = task.Icon;
    }

    public override void EraseData() => _taskCompleteLogic = null;

    public override void GetAward()
    {
        // Nothing is shown without a QuestTask on this object, nor before Init or after EraseData,
        // when the reference is null.
        if (Get<QuestTask>() is not null)
            _taskCompleteLogic?.ActivatePopup(this);
    }
}
