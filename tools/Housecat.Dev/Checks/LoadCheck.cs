using Housecat.Content.Locations;
using Housecat.Dev.Sessions;
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Checks;

/// <summary>
/// Loads a scene at every task of its story, and once with everything done. What earlier visits have changed must be
/// there without a stir: by the time the screen clears nobody has noticed it, no task counts it, and nothing still
/// moves or sounds.
/// </summary>
internal sealed class LoadCheck
{
    /// <summary>Seconds after a load. Far things fall asleep soon afterwards.</summary>
    private const float LastMoves = 2.9f;

    /// <summary>Seconds after a load, in which whoever has noticed something would show it.</summary>
    private const float LastReactions = 5f;

    // In metres and degrees. What stirs at all in an untouched scene may do so in any.
    private static readonly (float Move, float Turn) AtAll = (0.001f, 0.2f);
    private static readonly (float Move, float Turn) Visibly = (0.03f, 6f);

    /// <summary>
    /// They come with the story, and have a life of their own. What is broken once more, such as the piggy bank with the
    /// coins and the key in it, takes a while to settle. The den's switches turn once its bulbs listen to them.
    /// </summary>
    private static readonly string[] Living =
    [
        "/Pigeon/",
        "/Guest/",
        "MechanicFootstep",
        "PetRobot",
        "WaterSplash",
        " piece ",
        "Coin",
        "Safe key",
        "/Bulb puzzle/Switch",
    ];

    private readonly SceneType _type;
    private readonly HeadlessGame _game;
    private readonly QuestSystem _quests;
    private readonly List<(string Name, SoundInstance Sound)> _sounds = [];

    private LoadCheck(SceneType type, HeadlessGame game)
    {
        (_type, _game) = (type, game);
        _quests = game.Runtime.Container.Resolve<QuestSystem>();
        game.Runtime.Audio.Started += sound => _sounds.Add(($"{sound.Event}", sound));
    }

    private float Age => _game.Runtime.Time.SinceSceneLoad;

    /// <param name="onlyPhases">Loads it at the first task of each phase only, which is quicker.</param>
    public static IReadOnlyList<string> Run(SceneType type, bool onlyPhases = false)
    {
        using var game = new HeadlessGame(type);
        return [.. new LoadCheck(type, game).Run(onlyPhases)];
    }

    private IEnumerable<string> Run(bool onlyPhases)
    {
        if (!_quests.IsStoryLocationLoaded)
            yield break;

        // The watch opens by itself once its first message has been read.
        var usual = new HashSet<string>();
        foreach (var isRead in new[] { false, true })
        {
            _quests.SceneQuestPhases[0].IsTransmissionShown = isRead;
            usual.UnionWith(Load(AtAll));
        }

        var tasks = onlyPhases ? _quests.SceneQuestPhases.Select(phase => phase.Tasks[0]) : _quests.SceneStoryTasks;
        foreach (var task in tasks.Skip(1).ToArray())
        {
            _quests.SkipTo(task);
            foreach (var stir in Load(Visibly).Except(usual))
                yield return $"At \"{task.TaskName}\" {stir}.";
        }

        _quests.FinishScene();
        foreach (var stir in Load(Visibly).Except(usual))
            yield return $"At the end {stir}.";
    }

    private IEnumerable<string> Load((float Move, float Turn) least)
    {
        var left = _game.Runtime.Scene;
        _sounds.Clear();
        _game.Runtime.Container.Resolve<SceneLoadingService>().LoadScene(_type);
        while (_game.Runtime.Scene == left)
            _game.Step();

        var tasks = Array.FindAll(_quests.GetAllInChildren<QuestTask>(), task => task is not TaskLevelStart);
        var counts = Array.ConvertAll(tasks, Count);
        RunUntil(Stage.SettleTime);
        _sounds.RemoveAll(sound => !sound.Sound.IsPlaying);
        var poses = FindThings();
        RunUntil(LastMoves);

        var stirs = new HashSet<string>();
        foreach (var (thing, position, rotation) in poses)
            if (
                !thing.SceneObject.IsDestroyed
                && (
                    Vector3.Distance(thing.Position, position) > least.Move
                    || Quaternion.Angle(thing.Rotation, rotation) > least.Turn
                )
            )
                stirs.Add($"{thing.SceneObject} moves");

        // What runs for good, such as a fire, may be heard.
        foreach (var (name, _) in _sounds)
            if (!name.EndsWith("Loop", StringComparison.Ordinal))
                stirs.Add($"{name} sounds");

        RunUntil(LastReactions, () => NoteNews(stirs));
        foreach (var (task, before) in tasks.Zip(counts))
            if (Count(task) != before)
                stirs.Add($"\"{task.TaskName}\" counts");
        return stirs.Where(stir => !Array.Exists(Living, stir.Contains));
    }

    private static (bool, int) Count(QuestTask task) => (task.IsCompleted, task.SubTaskCompletedCount);

    private (Transform Thing, Vector3 Position, Quaternion Rotation)[] FindThings() =>
        [
            .. _game
                .Runtime.Scene.FindAll<MeshRenderer>()
                .Where(thing => thing.GetInParent<ActorAI>() is null && thing.GetInParent<PlayerMovement>() is null)
                .Select(thing => (thing.Transform, thing.Transform.Position, thing.Transform.Rotation)),
        ];

    private void NoteNews(HashSet<string> stirs)
    {
        foreach (var actors in _game.Runtime.Scene.FindAll<ActorsContainer>())
        foreach (var actor in actors.GetAllInChildren<ActorAI>())
        foreach (var (fact, value) in actor.GetModule<ActorWorldStates>()!.WorldData.Entries)
            if (value != 0 && ActorUtilities.CheckCategory(fact, StateCategory.Events))
                stirs.Add($"{actor.Personality} knows {actors.FindState(fact)?.stateName}");
    }

    private void RunUntil(float age, Action? afterEach = null)
    {
        while (Age < age)
        {
            _game.Step();
            afterEach?.Invoke();
        }
    }
}
