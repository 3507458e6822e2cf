/*
 * Builds a running scene around the cat from one prop or from a build callback, and files the
 * given tasks as side errands of a story so that they are live from the start. Both public
 * constructors end in half a second of simulation, so props have had time to settle before a test
 * acts. The helpers then find components, move the player and work the claws: Claw keeps the right
 * button held while its callback runs, and RubUntil is the stroke to run inside it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Stories;
using Housecat.Engine.Audio;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Props;

/// <summary>The cat at the origin, some props about it, and side tasks that listen to them.</summary>
internal sealed class PropGame : CatGame
{
    public PropGame(Func<Prop> prop, Vector3 at, params QuestTask[] tasks)
        : this(scene => Put(scene, prop(), at), tasks) { }

    public PropGame(Action<Scene> build, params QuestTask[] tasks)
        : base(build, quests: () => [Filed(tasks)]) => RunSeconds(0.5f);

    public static Prop Put(Scene scene, Prop prop, Vector3 at, float turn = 0) =>
        scene.Spawn(prop, at, Quaternion.Euler(0, turn, 0));

    /// <summary>
    /// Inactive objects are searched too, so parts that start switched off can be found.
    /// </summary>
    public T Find<T>()
        where T : Component => Scene.Require<T>(includeInactive: true);

    public SceneObject Named(string name) => Scene.FindNamed(name)!;

    public bool Hears(string sound) => Runtime.Audio.IsPlaying(new SoundEvent(sound));

    public void Take(SceneObject thing) => Player.StandBy(thing).Interact(thing).Wait(0.6f);

    /// <summary>Puts the claws out at something, and keeps them out meanwhile.</summary>
    public void Claw(Spot target, Action meanwhile) =>
        Player
            .LookAt(target)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    Player.Wait(0.6f);
                    meanwhile();
                }
            );

    /// <summary>Sweeps the view from side to side.</summary>
    public void RubUntil(Func<bool> isDone, float degreesAFrame = 0.5f)
    {
        // The half-swing offset centres the sweep: frames 0 to 14 turn one way, 15 to 44 back, 45
        // to 74 forward again. At 0.5 degrees that is 7.5 degrees to either side of the start.
        for (var frame = 0; frame < 900 && !isDone(); frame++)
            Player.Turn((frame + 15) / 30 % 2 == 0 ? degreesAFrame : -degreesAFrame);
        // Running out of the 900 frames fails here.
        Assert.True(isDone());
    }

    private static QuestContainer Filed(QuestTask[] tasks) =>
        new Story(SceneType.GrannyHouseScene).Side(tasks.Select((task, i) => new Errand($"Task {i}", task)));
}
