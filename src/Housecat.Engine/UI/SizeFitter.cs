namespace Housecat.Engine.UI;

/// <summary>Makes its panel just high enough for the stack or the label on the same object.</summary>
public sealed class SizeFitter : UiElement
{
    internal void Fit()
    {
        var size = Panel.Size;
        var preferred =
            SceneObject.Get<StackLayout>()?.PreferredSize ?? SceneObject.Get<Label>()?.Measure(size.X) ?? size;
        Panel.Size = size with { Y = preferred.Y };
    }
}
