using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Quests.Tasks;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Hud.Hints;

/// <summary>Points at every active object that carries one of its tags.</summary>
public sealed class TagHintAward : QuestHintAward
{
    internal Type[] _hintTags = [];

    public override List<SceneObject> Find() => Utilities.FindObjectsByTag(_hintTags);

    public override void Activate()
    {
        hintObjects.Clear();
        hintObjects.AddRange(Find());
        foreach (var tag in ActiveTags())
        {
            tag.HintActive = true;
            tag.Activate();
        }
    }

    public override void Deactivate()
    {
        foreach (var tag in ActiveTags())
        {
            tag.HintActive = false;
            tag.Deactivate();
        }
    }

    // The award outlives the scene whose objects it last found.
    private IEnumerable<IActiveTag> ActiveTags() =>
        hintObjects.Where(found => !found.IsDestroyed).Select(found => found.Get<IActiveTag>()).OfType<IActiveTag>();
}
