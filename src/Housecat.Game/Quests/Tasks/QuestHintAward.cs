using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.Tasks;

/// <summary>The part of a task that knows which objects its hint points at.</summary>
public abstract class QuestHintAward : Component
{
    protected readonly List<SceneObject> hintObjects = [];

    /// <summary>As of the last <see cref="Activate"/>.</summary>
    public IReadOnlyList<SceneObject> HintObjects => hintObjects;

    /// <summary>What it would point at now.</summary>
    public abstract List<SceneObject> Find();

    public abstract void Activate();

    public abstract void Deactivate();
}
