using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Knows where the things of the watch's tasks are, and so which task the cat is at.</summary>
internal sealed class NearbyTasks(TaskPanel[] lines)
{
    /// <summary>Metres.</summary>
    private const float Near = 1.5f;

    private readonly List<SceneObject>[] _things = [.. lines.Select(_ => new List<SceneObject>())];

    /// <summary>Looks anew for what is in the scene by now.</summary>
    public void Refresh()
    {
        for (var i = 0; i < lines.Length; i++)
        {
            _things[i].Clear();
            foreach (var hint in lines[i].CurrentQuestTask?.HintAwards ?? [])
                _things[i].AddRange(hint.Find());
        }
    }

    /// <summary>Null when the cat is near none of them.</summary>
    public TaskPanel? At(Vector3 cat)
    {
        var (best, least) = ((TaskPanel?)null, Near);
        for (var i = 0; i < lines.Length; i++)
            foreach (var thing in _things[i])
                if (
                    !thing.IsDestroyed
                    && Vector3.Distance(thing.Transform.Position, cat) is var distance
                    && distance < least
                    && lines[i].CurrentQuestTask?.IsMissing(thing) == true
                )
                    (best, least) = (lines[i], distance);

        return best;
    }
}
