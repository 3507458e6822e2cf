using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Clips;

/// <summary>A number on a component that clips can key. Clips blend on it only if they share the instance.</summary>
public sealed class AnimatedProperty
{
    private AnimatedProperty(Func<SceneObject, object?> find, Func<object, float> get, Action<object, float> set) =>
        (Find, Get, Set) = (find, get, set);

    /// <summary>Switches the object on from a half upwards.</summary>
    public static AnimatedProperty Active { get; } =
        new(
            target => target,
            target => ((SceneObject)target).IsActiveSelf ? 1f : 0f,
            (target, value) => ((SceneObject)target).SetActive(value >= 0.5f)
        );

    internal Func<SceneObject, object?> Find { get; }
    internal Func<object, float> Get { get; }
    internal Action<object, float> Set { get; }

    public static AnimatedProperty Of<T>(Func<T, float> get, Action<T, float> set)
        where T : Component =>
        new(target => target.Get<T>(), target => get((T)target), (target, value) => set((T)target, value));
}
