/*
 * Clones in two passes. CopyTree first builds the objects and bare components, noting each
 * original with its copy in _copies; then Clone goes through _components, where CopySettings
 * writes the values and RemapValue swaps references by that table. The table has to be full before
 * the first value is written, since a component may refer to one that comes later in the tree. An
 * instance serves a single call of Clone and holds its state.
 */
using System.Collections;
using System.Reflection;

namespace Housecat.Engine.Scenes;

/// <summary>
/// Copies a subtree. A component's copy gets what content could have set: its public fields and settable properties,
/// and outside the engine its internal ones. Arrays and lists are copied, references into the subtree are pointed at
/// the copy, and other objects are shared. Delegates are left behind, since they would act on the original.
/// </summary>
public sealed class Cloner
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Keyed by identity, so a value that merely equals an original, or a boxed number, is not
    /// mistaken for it.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> _components = [];

    private Cloner() { }

    /// <summary>The copy's counterpart of something that the original refers to.</summary>
    public T Remap<T>(T value) => (T)RemapValue(value)!;

    internal static SceneObject Clone(SceneObject original)
    {
        var cloner = new Cloner();
        var copy = cloner.CopyTree(original, parent: null);
        foreach (var (from, to) in cloner._components)
        {
            // OnClonedFrom follows the component's own settings at once, so it can remap anything
            // in the subtree, but components later in the list still lack their settings.
            cloner.CopySettings(from, to);
            to.OnClonedFrom(from, cloner);
        }

        return copy;
    }

    /// <summary>
    /// Goes by the declaring class, so an engine class's internal members stay behind even in a
    /// subclass from outside. A property is judged by its setter: InstanceId, set privately, is not
    /// copied.
    /// </summary>
    private static bool IsCopied(MemberInfo member, Type type, bool isPublic, bool isInternal) =>
        (isPublic || (isInternal && member.DeclaringType!.Assembly != typeof(Cloner).Assembly))
        && !type.IsByRefLike
        && !type.IsAssignableTo(typeof(Delegate))
        && !member.IsDefined(typeof(NotClonedAttribute));

    private SceneObject CopyTree(SceneObject original, SceneObject? parent)
    {
        var copy = new SceneObject(original.Name, parent) { Layer = original.Layer };
        // Comes before the components are added, so those of an inactive object never arrive on an
        // active copy.
        copy.SetActive(original.IsActiveSelf);
        copy.Transform.SetLocalPose(original.Transform.LocalPosition, original.Transform.LocalRotation);
        copy.Transform.LocalScale = original.Transform.LocalScale;
        _copies[original] = copy;
        _copies[original.Transform] = copy.Transform;

        foreach (var component in original.Components)
        {
            var twin = copy.Add((Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!);
            _copies[component] = twin;
            _components.Add((component, twin));
        }

        foreach (var child in original.Transform.Children)
            CopyTree(child.SceneObject, copy);
        return copy;
    }

    private void CopySettings(Component from, Component to)
    {
        foreach (var field in from.GetType().GetFields(Members))
            if (IsCopied(field, field.FieldType, field.IsPublic, field.IsAssembly))
                field.SetValue(to, RemapValue(field.GetValue(from)));

        // Values go through the setters, whose effects therefore run: Enabled, for one, checks
        // whether to disable or enable the copy.
        foreach (var property in from.GetType().GetProperties(Members))
            if (
                property is { CanRead: true, SetMethod: { } setter }
                && property.GetIndexParameters().Length == 0
                && IsCopied(property, property.PropertyType, setter.IsPublic, setter.IsAssembly)
            )
                property.SetValue(to, RemapValue(property.GetValue(from)));
    }

    /// <summary>
    /// With a inside the subtree and b outside, the array [a, b] becomes a new array [a's copy, b].
    /// Only one-dimensional arrays and exact List types are rebuilt, nested ones too; a dictionary
    /// or a struct is passed on without a look inside.
    /// </summary>
    private object? RemapValue(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case Array { Rank: 1 } array:
                var elements = (Array)array.Clone();
                for (var i = 0; i < elements.Length; i++)
                    elements.SetValue(RemapValue(array.GetValue(i)), i);
                return elements;
            case IList list
                when value.GetType() is { IsGenericType: true } type
                    && type.GetGenericTypeDefinition() == typeof(List<>):
                var items = (IList)Activator.CreateInstance(type)!;
                foreach (var item in list)
                    items.Add(RemapValue(item));
                return items;
            default:
                return _copies.GetValueOrDefault(value, value);
        }
    }
}
