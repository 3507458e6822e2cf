/*
 * Lets callers test in one null-tolerant call whether an object is still usable.
 */
using System.Diagnostics.CodeAnalysis;

namespace Housecat.Engine.Scenes;

public static class Destroyables
{
    /// <summary>Neither missing nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };
}
