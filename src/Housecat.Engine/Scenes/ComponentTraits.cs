using System.Collections.Concurrent;
using System.Reflection;

namespace Housecat.Engine.Scenes;

/// <summary>What the engine needs to know about a class of component, worked out once.</summary>
internal sealed record ComponentTraits(int Order, Hooks Hooks)
{
    private static readonly ConcurrentDictionary<Type, ComponentTraits> Known = new();
    private static int _count;

    /// <summary>From 0, in the order in which the classes are first used.</summary>
    public int Number { get; } = Interlocked.Increment(ref _count) - 1;

    public static ComponentTraits Of(Type type) => Known.GetOrAdd(type, Examine);

    private static ComponentTraits Examine(Type type)
    {
        var hooks = Hooks.None;
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var isOverride =
                method.DeclaringType != typeof(Behaviour)
                && method.GetBaseDefinition().DeclaringType == typeof(Behaviour);
            if (isOverride && Enum.TryParse<Hooks>(method.Name.AsSpan("On".Length), out var hook))
                hooks |= hook;
        }

        return new(type.GetCustomAttribute<ExecutionOrderAttribute>()!.Order, hooks);
    }
}
