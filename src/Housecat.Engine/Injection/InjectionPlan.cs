/*
 * Works out by reflection what a class wants injected, then meets those needs from a container.
 * For builds a plan at the first request for a type and reuses it for later targets. Apply sets
 * the fields before it calls any Construct, so those methods can already use them.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Housecat.Engine.Injection;

/// <summary>What one class asks for, worked out once. Base classes are served first.</summary>
internal sealed class InjectionPlan
{
    /// <summary>
    /// Without DeclaredOnly, Collect's walk through the base classes would list inherited members
    /// again at each level.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = new();

    private readonly List<(FieldInfo Field, Need Need)> _fields = [];
    private readonly List<(MethodInfo Method, Need[] Needs)> _methods = [];

    private InjectionPlan(Type type) => Collect(type, new NullabilityInfoContext());

    public static InjectionPlan For(Type type) => Plans.GetOrAdd(type, static type => new InjectionPlan(type));

    public void Apply(object target, Container container)
    {
        foreach (var (field, need) in _fields)
            field.SetValue(target, need.Meet(target, container));

        foreach (var (method, needs) in _methods)
        {
            // A missing binding throws before this method runs, but fields already set stay set.
            var arguments = Array.ConvertAll(needs, need => need.Meet(target, container));
            // An exception from Construct reaches the caller as itself, not inside a
            // TargetInvocationException.
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
    }

    private void Collect(Type type, NullabilityInfoContext nullability)
    {
        if (type.BaseType is { } baseType)
            Collect(baseType, nullability);

        foreach (var field in type.GetFields(Declared).Where(field => field.IsDefined(typeof(InjectAttribute))))
            _fields.Add((field, new Need(nullability.Create(field))));

        // An override is reached through the method it overrides.
        foreach (
            var method in type.GetMethods(Declared).Where(m => m.Name == "Construct" && m.GetBaseDefinition() == m)
        )
            _methods.Add((method, [.. method.GetParameters().Select(p => new Need(nullability.Create(p)))]));
    }

    private sealed class Need(NullabilityInfo asked)
    {
        public object? Meet(object target, Container container)
        {
            // An array is never missing: with nothing bound it is empty.
            if (asked.Type.IsArray)
                return container.ResolveAll(asked.Type.GetElementType()!);

            var found = container.TryResolve(asked.Type);
            // Only an explicit nullable annotation makes a need optional; a type from code without
            // annotations counts as required.
            return found is not null || asked.WriteState == NullabilityState.Nullable
                ? found
                : throw new InjectionException($"{target} asks for {asked.Type.Name}, but nothing is bound to it.");
        }
    }
}
