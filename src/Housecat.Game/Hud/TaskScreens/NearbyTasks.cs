using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Props.Fires;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Knows where the things of the watch's tasks are, and so which task the cat is at.</summary>
internal sealed class NearbyTasks(TaskPanel[] lines)
{
    // Metres. Whoever is still about a task passes the things of others, and a list that changed with each step would
    // confuse.
    private const float Near = 2f;
    private const float StillAbout = 3f;

    private readonly List<SceneObject>[] _things = [.. lines.Select(_ => new List<SceneObject>())];

    /// <summary>Looks anew for what is in the scene by now.</summary>
    public void Refresh()
    {
        for (var i = 0; i < lines.Length; i++)
        {
            _things[i].Clear();
            foreach (var hint in lines[i].CurrentQuestTask?.HintAwards ?? [])
                _things[i].AddRange(hint.Find().Where(thing => !IsBuried(thing)));
        }
    }

    /// <summary>Null when the cat is near none of them, or still about the one that is shown.</summary>
    public TaskPanel? At(Vector3 cat, TaskPanel? shown)
    {
        var current = Array.IndexOf(lines, shown);
        if (current >= 0)
            foreach (var thing in _things[current])
                if (IsWithin(StillAbout, thing, lines[current], cat))
                    return null;

        var (best, least) = ((TaskPanel?)null, Near);
        for (var i = 0; i < lines.Length; i++)
            foreach (var thing in _things[i])
                if (IsWithin(least, thing, lines[i], cat))
                    (best, least) = (lines[i], Vector3.Distance(thing.Transform.Position, cat));

        return best;
    }

    /// <summary>Under a heap that must burn down first, which is another task's matter.</summary>
    private static bool IsBuried(SceneObject thing) =>
        thing.Transform.Parent?.SceneObject.GetInParent<Fireplace>() is not null;

    private static bool IsWithin(float metres, SceneObject thing, TaskPanel line, Vector3 cat) =>
        !thing.IsDestroyed
        && Vector3.Distance(thing.Transform.Position, cat) < metres
        && line.CurrentQuestTask?.IsMissing(thing) == true;
}
