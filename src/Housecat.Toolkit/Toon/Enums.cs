using System.Reflection;
using Housecat.Engine;

namespace Housecat.Toolkit.Toon;

/// <summary>Lists an enumeration's values for a tool to show.</summary>
public static class Enums
{
    /// <summary>Those with an <see cref="Order"/>, in that order; null for a type that is no enumeration.</summary>
    public static OrderedEnum[]? GetOrderedEnumValues(Type enumType)
    {
        if (!enumType.IsEnum)
        {
            Runtime.Current.Log.Error($"Not an enum type: {enumType.Name}");
            return null;
        }

        var values =
            from field in enumType.GetFields()
            let place = field.GetCustomAttribute<Order>()
            where place is not null
            orderby place.order
            select new OrderedEnum(
                (Enum)field.GetValue(null)!,
                field.GetCustomAttribute<Label>()?.label ?? field.Name,
                place.order
            );
        return [.. values];
    }

    public readonly record struct OrderedEnum(Enum value, string displayName, int order);

    [AttributeUsage(AttributeTargets.Field)]
    public sealed class Label(string text) : Attribute
    {
        public string label => text;
    }

    [AttributeUsage(AttributeTargets.Field)]
    public sealed class Order(int place) : Attribute
    {
        public int order => place;
    }
}
