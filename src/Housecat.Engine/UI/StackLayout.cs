namespace Housecat.Engine.UI;

/// <summary>Lines up its active children, top to bottom or left to right.</summary>
public sealed class StackLayout : UiElement
{
    public bool IsHorizontal { get; set; }

    public float Spacing { get; set; }

    public float Padding { get; set; }

    /// <summary>Where the children gather when there is room to spare; an <see cref="Anchor"/>.</summary>
    public Vector2 Alignment { get; set; } = Anchor.Top;

    /// <summary>Makes each child as wide as a column, or as tall as a row.</summary>
    public bool StretchesChildren { get; set; }

    /// <summary>The size that just holds the children.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            var length = -Spacing;
            var breadth = Vector2.Zero;
            for (var i = 0; i < Transform.ChildCount; i++)
            {
                if (Item(i) is not { } item)
                    continue;

                length += Vector2.Dot(item.PlacedRect.Size, Along) + Spacing;
                breadth = Vector2.Max(breadth, item.PlacedRect.Size * Across);
            }

            return Along * MathF.Max(length, 0) + breadth + new Vector2(2 * Padding);
        }
    }

    private Vector2 Along => IsHorizontal ? Vector2.UnitX : Vector2.UnitY;

    private Vector2 Across => Vector2.One - Along;

    internal void StretchChildren()
    {
        var room = FlatSpace.Grow(Panel.PlacedRect, -Padding).Size;
        for (var i = 0; StretchesChildren && i < Transform.ChildCount; i++)
        {
            if (Item(i) is { } item)
                item.Size = item.Size * Along + room * Across;
        }
    }

    internal void PlaceChildren()
    {
        var room = FlatSpace.Grow(Panel.PlacedRect, -Padding);
        var content = PreferredSize - new Vector2(2 * Padding);
        var cursor = (room.Min + (room.Size - content) * Alignment) * Along;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            // Y is up, so a column is filled from its last child.
            if (Item(IsHorizontal ? i : Transform.ChildCount - 1 - i) is not { } item)
                continue;

            var size = item.PlacedRect.Size;
            item.MoveCornerTo(cursor + (room.Min + (room.Size - size) * Alignment) * Across);
            cursor += (size + new Vector2(Spacing)) * Along;
        }
    }

    private Panel? Item(int index) =>
        Transform.Children[index].SceneObject is { IsActiveSelf: true } child ? child.Get<Panel>() : null;
}
