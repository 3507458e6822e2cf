/*
 * Answers questions about types by reflection, looking only at a type's own generic arguments, not
 * at those nested inside them.
 */
namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    /// <summary>
    /// Throws if the type has no generic arguments.
    /// </summary>
    public static Type GetFirstGenericType(this Type type) => type.GetGenericArguments()[0];

    public static bool ContainsGenericType(this Type type, Type genericType) =>
        type.GetGenericArguments().Contains(genericType);

    /// <summary>
    /// Also true when both are the same type.
    /// </summary>
    public static bool ImplementsOrInherits(this Type type, Type to) => type.IsAssignableTo(to);
}
