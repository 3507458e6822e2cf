using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>
/// Text that stands in the world by itself, read by someone who looks along its +Z. It is aligned on its object's
/// position; give its panel a size in metres and set <see cref="Label.Wraps"/> for a paragraph.
/// </summary>
public sealed class WorldLabel : Label
{
    public WorldLabel() => Wraps = false;

    /// <summary>Metres to an em. Size tags, outline and shadow still count in the units of the font size.</summary>
    public float LetterHeight
    {
        get;
        set => Change(ref field, value);
    } = 0.1f;

    private protected override float Unit => LetterHeight / FontSize;

    public static WorldLabel Create(string text, float letterHeight, Colour colour, SceneObject? parent = null) =>
        new SceneObject("Label", parent)
            .Add(
                new WorldLabel
                {
                    Text = text,
                    LetterHeight = letterHeight,
                    Colour = colour,
                }
            )
            .Sized(0, 0);

    protected override void OnWake()
    {
        if (SceneObject.Get<Canvas>() is not null)
            return;

        if (SceneObject.Get<Panel>() is null)
            Panel.SizeDelta = Vector2.Zero;
        SceneObject.Add(new Canvas { Space = CanvasSpace.World });
    }
}
