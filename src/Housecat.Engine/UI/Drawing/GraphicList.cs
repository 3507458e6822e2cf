/*
 * Walks a canvas's objects depth first and records each graphic that would show, with its
 * rectangle, version and inherited DrawState. Refresh swaps two lists, refills one through Collect
 * and Add, and compares it with the other, so that CanvasView can keep its mesh when nothing
 * differs. The state is passed down by value: what an object does to it reaches its descendants
 * but not its siblings.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Drawing;

/// <summary>The visible graphics of a canvas, back to front, with all that decides how each looks.</summary>
internal sealed class GraphicList
{
    /// <summary>How far a half clip reaches: past any text, yet near enough to stay exact in metres.</summary>
    private const float HalfClipReach = 1000;

    private static readonly Colour UnusableTint = new(1, 1, 1, 0.5f);

    private List<Item> _items = [];
    private List<Item> _previous = [];

    /// <summary>
    /// The span looks straight into the list, so use it up before the next Refresh, which swaps and
    /// refills the lists.
    /// </summary>
    public ReadOnlySpan<Item> Items => CollectionsMarshal.AsSpan(_items);

    /// <summary>Lists the canvas afresh, and tells whether anything has changed since the last time.</summary>
    public bool Refresh(Canvas canvas)
    {
        (_items, _previous) = (_previous, _items);
        _items.Clear();
        Collect(canvas.SceneObject, new DrawState(Matrix4x4.Identity, Colour.White).Faded(AlphaAbove(canvas)));
        return !Items.SequenceEqual(CollectionsMarshal.AsSpan(_previous));
    }

    /// <summary>
    /// Collect starts at the canvas's own object, so the fading by groups further up has to be
    /// multiplied in here.
    /// </summary>
    private static float AlphaAbove(Canvas canvas)
    {
        var alpha = 1f;
        for (var above = canvas.SceneObject.Parent; above is not null; above = above.Parent)
            alpha *= above.Get<UiGroup>() is { Enabled: true } group ? group.Alpha : 1;
        return alpha;
    }

    private static DrawState WithMaterial(DrawState state, Material material)
    {
        state = state with { Tint = state.Tint * material.Colour * material.GetColour(UiShader.FaceColour) };
        var side = material.GetVector(UiShader.HalfClip).Y;
        // A Y of -1 gives x from -1000 to 0, which keeps what is left of the pivot; a Y of 1 gives
        // 0 to 1000. Zero clips nothing.
        var half = new Rect(side < 0 ? -HalfClipReach : 0, -HalfClipReach / 2, HalfClipReach, HalfClipReach);
        return side == 0 ? state : state.Clipped(half, radius: 0);
    }

    private void Collect(SceneObject holder, DrawState state)
    {
        if (holder.Get<UiGroup>() is { Enabled: true } group)
            state = state.Faded(group.Alpha);
        // Leaves out the whole branch, since children can only multiply a zero alpha or a
        // collapsed axis.
        if (state.Tint.A <= 0 || state.ToCanvas.AxisX == Vector3.Zero || state.ToCanvas.AxisY == Vector3.Zero)
            return;

        var rect = holder.Get<Panel>()?.PlacedRect ?? default;
        if (holder.Get<Widget>() is { Enabled: true } widget)
        {
            // Scales about the rectangle's centre, and stands on the left of the product so that
            // it acts before the object's own placement. Children inherit it, along with the
            // unusable tint.
            var press = Matrix4x4.CreateScale(widget.DrawnScale, new Vector3(rect.Centre, 0));
            var tint = widget.Interactable ? state.Tint : state.Tint * UnusableTint;
            state = state with { ToCanvas = press * state.ToCanvas, Tint = tint };
        }

        // Added before the mask and the children: the mask does not clip its own object's graphic,
        // children are drawn over it, and Shade stays with this graphic alone.
        if (holder.Get<Graphic>() is { Enabled: true } graphic)
            Add(graphic, rect, state with { Tint = state.Tint * graphic.Shade });
        if (holder.Get<Mask>() is { Enabled: true } mask)
            state = state.Clipped(rect, mask.CornerRadius);

        foreach (var child in holder.Transform.Children)
        {
            if (!child.SceneObject.IsActiveSelf || child.SceneObject.Get<Canvas>() is not null)
                continue;

            var local = Matrix4x4.TRS(child.LocalPosition, child.LocalRotation, child.LocalScale);
            Collect(child.SceneObject, state with { ToCanvas = local * state.ToCanvas });
        }
    }

    private void Add(Graphic graphic, Rect rect, DrawState state)
    {
        if (graphic.OwnMaterial is { } material)
            state = WithMaterial(state, material);
        if (graphic.Alpha * state.Tint.A > 0)
            _items.Add(new Item(graphic, graphic.Version, rect, state));
    }

    /// <summary>
    /// Version stands in for the graphic's own settings when two lists are compared, so a setting
    /// that alters the look must raise it.
    /// </summary>
    public readonly record struct Item(Graphic Graphic, int Version, Rect Rect, DrawState State);
}
