using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>What the objects above a graphic do to it.</summary>
/// <param name="Clip">In the canvas's space. Nested masks overlap, and the innermost rounds the corners.</param>
internal readonly record struct DrawState(Matrix4x4 ToCanvas, Colour Tint, Rect? Clip = null, float ClipRadius = 0)
{
    public DrawState Faded(float alpha) => this with { Tint = Tint.WithAlpha(Tint.A * alpha) };

    /// <summary>Also clipped to a rectangle of the current object's space.</summary>
    public DrawState Clipped(Rect rect, float radius)
    {
        var clip = FlatSpace.Enclose(rect, ToCanvas);
        clip = Clip?.Intersection(clip) ?? clip;
        var largest = MathF.Min(clip.Width, clip.Height) / 2;
        return this with { Clip = clip, ClipRadius = MathF.Min(radius * ToCanvas.AxisX.Length(), largest) };
    }
}
