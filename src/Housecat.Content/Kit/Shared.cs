using System.Collections.Concurrent;

namespace Housecat.Content.Kit;

/// <summary>All that is shared, of every type.</summary>
internal static class Shared
{
    internal static event Action? OnForgetAll;

    /// <summary>For when what makes it has changed.</summary>
    public static void ForgetAll() => OnForgetAll?.Invoke();
}

/// <summary>Makes a mesh or a texture once for the whole process. Nobody may change what it hands out.</summary>
public static class Shared<T>
    where T : class
{
    private static readonly ConcurrentDictionary<object, Lazy<T>> Made = new();

    static Shared() => Shared.OnForgetAll += Forget;

    /// <param name="key">Compared by value: a tuple of a name and everything that the result depends on.</param>
    public static T Get(object key, Func<T> make) =>
        Made.GetOrAdd(key, static (_, make) => new Lazy<T>(make), make).Value;

    /// <summary>What has been handed out stays good; what is asked for again is made again.</summary>
    public static void Forget() => Made.Clear();
}
