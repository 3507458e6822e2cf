using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.UI.Drawing;

namespace Housecat.Engine.UI;

/// <summary>Something that a canvas draws. Later objects of the hierarchy cover earlier ones.</summary>
public abstract class Graphic : UiElement
{
    public Colour Colour
    {
        get;
        set => Change(ref field, value);
    } = Colour.White;

    /// <summary>The colour's alpha, which also fades the outline and the shadow.</summary>
    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    public Outline Outline
    {
        get;
        set => Change(ref field, value);
    }

    public Shadow Shadow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Keeps the pointer from what lies behind, as a popup's backdrop must. Widgets do so anyway.</summary>
    public bool BlocksPointer { get; set; }

    /// <summary>
    /// For code that fades things by their material: "_BaseColor" and "_FaceColor" multiply the colour, and a
    /// "_UVClipRect" of (0, -1, 0, 0) or (0, 1, 0, 0) keeps what is left or right of the pivot. The rest is not read.
    /// </summary>
    public Material Material => OwnMaterial ??= UiShader.CreateMaterial();

    internal Material? OwnMaterial { get; private set; }

    /// <summary>Changes whenever the look does.</summary>
    internal int Version { get; private set; }

    /// <summary>How the widget that it belongs to shades it.</summary>
    internal Colour Shade { get; set; } = Colour.White;

    internal abstract void Draw(CanvasMesh mesh, Rect rect);

    private protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        Version++;
    }

    private protected Colour Faded(Colour colour) => colour.WithAlpha(colour.A * Alpha);
}
