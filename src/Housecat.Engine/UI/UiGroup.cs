using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>Fades or deadens everything on and below its object. Nested groups combine.</summary>
public sealed class UiGroup : UiElement
{
    public float Alpha
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    /// <summary>When false, widgets ignore the pointer but still stop it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, the pointer passes through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    internal static bool AllowsInteraction(SceneObject target) => AllAbove(target, static group => group.Interactable);

    internal static bool AllowsPointer(SceneObject target) => AllAbove(target, static group => group.BlocksPointer);

    private static bool AllAbove(SceneObject target, Func<UiGroup, bool> test)
    {
        for (var at = target.Transform; at is not null; at = at.Parent)
        {
            if (at.SceneObject.Get<UiGroup>() is { Enabled: true } group && !test(group))
                return false;
        }

        return true;
    }
}
