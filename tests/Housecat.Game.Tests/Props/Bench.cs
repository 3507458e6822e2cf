using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Tests.Props;

/// <summary>The cat, with one prop a step in front of it.</summary>
internal sealed class Bench(Func<Prop> build, float distance = 0.7f)
    : CatGame(scene => scene.Spawn(build(), Vector3.Forward * distance, Quaternion.Identity))
{
    /// <summary>A low wall whose front face is at z = 0, with whatever is fitted to it.</summary>
    public static Bench Panel(Action<Prop> fit) =>
        new(
            () =>
                Prop.Named("Panel")
                    .Looks(new Model().Solid(Shapes.Box(1, 0.7f, 0.1f).At(z: 0.05f), Palette.Sage))
                    .Fixed()
                    .With(fit),
            distance: 0.5f
        );

    public EnvironmentEventCollector Hub => Service<EnvironmentEventCollector>();

    public T Find<T>(string? name = null)
        where T : Component =>
        name is null
            ? Scene.Require<T>(includeInactive: true)
            : Scene.FindAll<T>().Single(part => part.SceneObject.Name == name);

    /// <summary>The states that a control reports from now on.</summary>
    public static List<int> StatesOf(PhysicController control)
    {
        var states = new List<int>();
        control.OnStateChanged += (_, state, _, _) => states.Add(state);
        return states;
    }

    /// <summary>Nothing breaks by a collision in a scene's first seconds.</summary>
    public Bench Settled()
    {
        RunUntil(() => Runtime.Time.SinceSceneLoad > 3.2f, withinSeconds: 4);
        return this;
    }
}
