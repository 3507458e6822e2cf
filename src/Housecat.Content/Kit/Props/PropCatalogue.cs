using System.Reflection;

namespace Housecat.Content.Kit;

/// <summary>
/// Every template under Props whose settings all have defaults, so that it can be shown and checked by itself.
/// </summary>
internal static class PropCatalogue
{
    private const string Folder = "Housecat.Content.Props";

    /// <summary>By names such as "Crockery.Plate".</summary>
    public static IReadOnlyDictionary<string, Func<Prop>> Templates { get; } =
        typeof(Prop)
            .Assembly.GetTypes()
            .Where(type => type.Namespace?.StartsWith(Folder) == true)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => method.ReturnType == typeof(Prop) && !method.IsGenericMethod)
            .Where(method => method.GetParameters().All(parameter => parameter.IsOptional))
            .ToDictionary(method => $"{method.DeclaringType!.Name}.{method.Name}", WithDefaults);

    private static Func<Prop> WithDefaults(MethodInfo template) =>
        () =>
            (Prop)
                template.Invoke(
                    null,
                    BindingFlags.DoNotWrapExceptions,
                    null,
                    [.. template.GetParameters().Select(_ => Type.Missing)],
                    null
                )!;
}
