using Housecat.Engine.Scenes;
using Housecat.Game.Startup;

namespace Housecat.Dev.Checks;

/// <summary>
/// Keeps the game's Unused folder true: what lies in it is in no scene, and what lies outside is in one.
/// </summary>
internal static class KindCheck
{
    /// <summary>Made while the game runs, or only when the remote configuration has a link to show.</summary>
    private static readonly string[] MadeLater = ["DiscordButtonListener", "ExtruderShape", "MainMenuTargetURLPanel"];

    /// <summary>Exceptions that a thing may carry. The game heeds them, and nothing has needed them so far.</summary>
    private static readonly string[] Optional = ["SkinnedColliderProperties", "WaterPondIgnore"];

    private static readonly Type[] Kinds =
    [
        .. typeof(GlobalInstaller)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component))),
    ];

    /// <param name="seen">The kinds in one scene.</param>
    public static IEnumerable<string> FindAwakened(IEnumerable<Type> seen) =>
        from kind in WithTheirBases(seen)
        where IsUnused(kind)
        select $"{kind.Name} is in the scene: move it out of Unused.";

    /// <param name="seen">The kinds in all scenes.</param>
    public static IEnumerable<string> FindIdle(IEnumerable<Type> seen) =>
        from kind in Kinds.Except(WithTheirBases(seen))
        where !IsUnused(kind) && !MadeLater.Contains(kind.Name) && !Optional.Contains(kind.Name)
        select $"{kind.Name} is in no scene: place it, or move it to Unused.";

    private static bool IsUnused(Type kind) => $"{kind.Namespace}.".Contains(".Unused.", StringComparison.Ordinal);

    private static HashSet<Type> WithTheirBases(IEnumerable<Type> kinds)
    {
        var all = new HashSet<Type>();
        foreach (var kind in kinds)
            for (var type = kind; type is not null; type = type.BaseType)
                all.Add(type.IsGenericType ? type.GetGenericTypeDefinition() : type);
        return all;
    }
}
