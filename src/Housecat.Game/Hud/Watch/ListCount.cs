using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Watch;

/// <summary>Tells which of the place's lists of tasks this is, for a player who wonders how long a door stays shut.</summary>
public sealed class ListCount : Behaviour
{
    internal Label _text;

    /// <summary>Follows the count.</summary>
    internal string _advice = "";

    private QuestSystem _questSystem;
    private QuestPhase? _shown;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    protected override void OnFrame()
    {
        if (_questSystem.CurrentActivePhase is not { } phase || phase == _shown)
            return;

        _shown = phase;
        _text.Text = $"List {phase.PhaseNumber} of {_questSystem.SceneQuestPhases.Count}. {_advice}";
    }
}
