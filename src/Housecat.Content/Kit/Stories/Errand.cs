using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Kit.Stories;

/// <summary>A task with its words, its hint and its awards. Awards are granted in the order they are written.</summary>
public sealed class Errand
{
    private readonly SceneObject _holder;

    /// <param name="kind">What counts.</param>
    public Errand(string name, QuestTask kind)
    {
        _holder = new SceneObject(name);
        Task = _holder.Add(kind);
        Task.TaskName = name;
        Task.SubTaskCount = 1;
        Then(new AwardAddExperience());
    }

    public QuestTask Task { get; }

    /// <param name="description">
    /// Says what to do, and where. How is for the place to show, and a surprise stays one.
    /// </param>
    public Errand Shown(Sprite icon, string description)
    {
        (Task.Icon, Task.TaskDescription) = (icon, description);
        return this;
    }

    /// <param name="deed">For a side task whose name leaves open what the cat has done. Two dozen letters fit.</param>
    public Errand Explained(string deed)
    {
        Task.TaskDescription = deed;
        return this;
    }

    public Errand Times(int count)
    {
        Task.SubTaskCount = count;
        return this;
    }

    public Errand Pays(int experience, int money)
    {
        (Task.XpAward, Task.MoneyAward) = (experience, money);
        return this;
    }

    /// <param name="unasked">Shows the hint without a press of its button.</param>
    public Errand Hint<TTag>(bool unasked = false)
        where TTag : Component, ITag
    {
        _holder.Add(new TagHintAward { _hintTags = [typeof(TTag)] });
        Task.IsStartWithHint |= unasked;
        return this;
    }

    /// <summary>Points at a tool as well as at what it is for.</summary>
    public Errand Hint<TTag, TOther>()
        where TTag : Component, ITag
        where TOther : Component, ITag
    {
        _holder.Add(new TagHintAward { _hintTags = [typeof(TTag), typeof(TOther)] });
        return this;
    }

    /// <summary>Celebrates with a popup. For story tasks only.</summary>
    public Errand Cheers(string message) => Then(new AwardSendMessageToInfoPanel { _message = message });

    /// <param name="atOnce">Clear it where the player has already made the change by doing the task.</param>
    public Errand Sets(ScenePoint point, int state = 1, bool atOnce = true) =>
        Then(
            new AwardChangeScenePointState
            {
                _scenePoint = point,
                _stateIndex = state,
                _isNeedToRealizeState = atOnce,
            }
        );

    public Errand Then(TaskAward award)
    {
        _holder.Add(award);
        return this;
    }

    /// <summary>Grants its awards every time and never completes, so it can't be in a phase.</summary>
    public Errand Cycled()
    {
        Task.IsCycled = true;
        return this;
    }

    internal void FileUnder(SceneObject group) => _holder.Transform.SetParent(group.Transform);
}
