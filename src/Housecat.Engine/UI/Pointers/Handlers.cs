using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Pointers;

/// <summary>Finds and calls the enabled components of an object that handle pointers.</summary>
internal static class Handlers
{
    public static bool Has<T>(SceneObject target)
    {
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is T and Component { IsActiveAndEnabled: true })
                return true;
        }

        return false;
    }

    /// <summary>The object itself or the nearest one above it that has such a handler.</summary>
    public static SceneObject? Nearest<T>(SceneObject? target)
    {
        while (target is not null && !Has<T>(target))
            target = target.Parent;
        return target;
    }

    public static void Call<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call)
    {
        for (var i = 0; i < target?.Components.Count; i++)
        {
            var component = target.Components[i];
            try
            {
                if (component.IsActiveAndEnabled && component is T handler)
                    call(handler, pointer);
            }
            catch (Exception exception)
            {
                target.Runtime.Log.Exception(exception, component);
            }
        }
    }
}
