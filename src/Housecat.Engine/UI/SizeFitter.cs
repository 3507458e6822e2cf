namespace Housecat.Engine.UI;

/// <summary>Sizes its panel to the stack or the label on the same object.</summary>
public sealed class SizeFitter : UiElement
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; } = true;

    internal void Fit()
    {
        var size = Panel.Size;
        var preferred =
            SceneObject.Get<StackLayout>()?.PreferredSize
            ?? SceneObject.Get<Label>()?.Measure(FitsWidth ? float.PositiveInfinity : size.X)
            ?? size;
        Panel.Size = new Vector2(FitsWidth ? preferred.X : size.X, FitsHeight ? preferred.Y : size.Y);
    }
}
