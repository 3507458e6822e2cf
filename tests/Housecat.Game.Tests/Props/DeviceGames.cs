using Housecat.Engine.Audio;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

/// <summary>Ways to set a device up and to work it as a player would.</summary>
internal static class DeviceGames
{
    /// <summary>A game with running side tasks, whose props have slept once while the cat was away.</summary>
    public static CatGame With(Action<Scene> build, params QuestTask[] tasks)
    {
        var game = new CatGame(build, quests: () => [SideTasks(SceneType.GrannyHouseScene, tasks)]);
        game.Player.StandAt(new(25, 0, 0)).Wait(4).StandAt(Vector3.Zero).Wait(0.2f);
        return game;
    }

    public static QuestContainer SideTasks(SceneType scene, QuestTask[] tasks)
    {
        var quests = QuestContainer.Create(scene, isStory: false);
        foreach (var (i, task) in tasks.Index())
        {
            task.TaskName = $"Task {i}";
            new SceneObject(task.TaskName, quests.SideTasksParent).Add(task);
        }
        return quests;
    }

    /// <summary>The middle of what can be hit of a part.</summary>
    public static Vector3 MiddleOf(SceneObject part) => part.GetInChildren<Collider>()!.Bounds.Centre;

    extension(CatGame game)
    {
        /// <summary>Aims at each part and presses the interact key.</summary>
        public void Use(params string[] parts)
        {
            foreach (var part in parts)
                game.Player.Interact(MiddleOf(game.Thing(part))).Wait(0.3f);
        }

        public void ClickAt(Vector3 point)
        {
            game.Input.Click(game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(point).AsVector2());
            game.RunFrames(4);
        }

        public void ClickOn(string name)
        {
            var shown = game
                .Scene.FindAll<Collider>()
                .First(part => part.SceneObject.Name == name && part.Transform.LossyScale.X > 0);
            game.ClickAt(shown.Bounds.Centre);
            game.RunSeconds(0.5f);
        }

        public void Tap(params Key[] keys)
        {
            foreach (var key in keys)
                game.Player.Press(key).Wait(0.35f);
        }

        public void Type(string digits) => game.Tap([.. digits.Select(digit => Enum.Parse<Key>($"Digit{digit}"))]);

        /// <summary>Every sound of that event that starts from now on.</summary>
        public List<SoundInstance> Hear(Func<AudioEventSystem, SoundEvent> sound)
        {
            var (heard, wanted) = (new List<SoundInstance>(), sound(game.Service<AudioEventSystem>()));
            game.Runtime.Audio.Started += started => heard.AddRange(started.Event == wanted ? [started] : []);
            return heard;
        }
    }
}
