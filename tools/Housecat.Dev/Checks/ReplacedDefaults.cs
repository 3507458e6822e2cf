using System.Collections.Concurrent;
using System.Reflection;
using Housecat.Engine.Scenes;
using Housecat.Game;

namespace Housecat.Dev.Checks;

/// <summary>
/// Numbers that a class gives and no scene keeps: whoever changed them there would see nothing happen.
/// </summary>
internal static class ReplacedDefaults
{
    private static readonly ConcurrentDictionary<Type, (FieldInfo Setting, FieldInfo Field, object Value)[]> Defaults =
        new();

    /// <summary>
    /// The numbers that have a default in those kinds of component, and whether any of these keeps it.
    /// </summary>
    public static IReadOnlyDictionary<FieldInfo, bool> Compare(IEnumerable<Component> components)
    {
        var isKept = new Dictionary<FieldInfo, bool>();
        foreach (var component in components)
        foreach (var (setting, field, value) in Defaults.GetOrAdd(component.GetType(), Find))
            isKept[setting] = isKept.GetValueOrDefault(setting) || value.Equals(field.GetValue(component));
        return isKept;
    }

    /// <param name="scenes">The comparisons of all scenes.</param>
    public static IReadOnlyList<string> FindMismarked(IEnumerable<IReadOnlyDictionary<FieldInfo, bool>> scenes) =>
        [
            .. from entry in scenes.SelectMany(scene => scene)
            group entry.Value by entry.Key into uses
            let isKept = uses.Any(isKept => isKept)
            where isKept == uses.Key.IsDefined(typeof(SetByContentAttribute))
            let name = $"{uses.Key.DeclaringType!.FullName}.{uses.Key.Name}"
            orderby name
            select isKept
                ? $"{name} is marked as set by content, but some keep its default."
                : $"{name} has a default that no scene keeps.",
        ];

    private static (FieldInfo, FieldInfo, object)[] Find(Type type)
    {
        if (type.Assembly != typeof(SetByContentAttribute).Assembly || type.GetConstructor(Type.EmptyTypes) is null)
            return [];

        var fresh = Activator.CreateInstance(type)!;
        return
        [
            .. from field in RequiredFields.SettingsOf(type)
            where field.DeclaringType!.Assembly == type.Assembly
            where field.FieldType != typeof(bool) && (field.FieldType.IsPrimitive || field.FieldType == typeof(Vector2))
            where !field.IsInitOnly
            let value = field.GetValue(fresh)!
            where !value.Equals(Activator.CreateInstance(field.FieldType))
            select (Declared(field), field, value),
        ];
    }

    /// <summary>As its own class sees it, so that all heirs share it.</summary>
    private static FieldInfo Declared(FieldInfo field)
    {
        var owner = field.DeclaringType!;
        return (owner.IsGenericType ? owner.GetGenericTypeDefinition() : owner).GetField(
            field.Name,
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
        )!;
    }
}
