/*
 * Reports reference fields that are declared as never null but hold null in a given component.
 * Find picks those fields once for each component type and the cache keeps them, while the values
 * are read afresh at each check.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Housecat.Engine.Scenes;

namespace Housecat.Dev.Checks;

/// <summary>A field that content can set, and whose type is not nullable, must be set.</summary>
internal static class RequiredFields
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Required = new();

    public static IEnumerable<string> Check(Component component) =>
        from field in Required.GetOrAdd(component.GetType(), Find)
        where field.GetValue(component) is null
        select $"{component}: {field.Name} is not set.";

    /// <summary>
    /// Takes in inherited fields too. IsAssembly is true for plain internal fields only, so
    /// private, protected and protected internal ones are left out.
    /// </summary>
    public static IEnumerable<FieldInfo> SettingsOf(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(field => field.IsPublic || field.IsAssembly);

    private static FieldInfo[] Find(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return
        [
            .. SettingsOf(type)
                .Where(field =>
                    !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull
                ),
        ];
    }
}
