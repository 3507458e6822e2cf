using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>Places and dresses an element in one chain: <c>card.At(Anchor.Top, 0, -20).Sized(400, 80)</c>.</summary>
public static class Placing
{
    extension<T>(T element)
        where T : UiElement
    {
        /// <summary>Pins this point of the element to the same point of its parent, then offsets it; Y is up.</summary>
        public T At(Vector2 anchor, float x = 0, float y = 0)
        {
            var panel = element.Panel;
            panel.AnchorMin = panel.AnchorMax = panel.Pivot = anchor;
            panel.AnchoredPosition = new Vector2(x, y);
            return element;
        }

        /// <summary>
        /// Puts the element's middle at an offset from a point of its parent, so it scales about its middle.
        /// </summary>
        public T CentredAt(Vector2 anchor, float x = 0, float y = 0) => element.At(anchor, x, y).Pivoted(Anchor.Centre);

        public T Pivoted(Vector2 pivot)
        {
            element.Panel.Pivot = pivot;
            return element;
        }

        public T Sized(float width, float height)
        {
            element.Panel.Size = new Vector2(width, height);
            return element;
        }

        public T Sized(float side) => element.Sized(side, side);

        /// <summary>Fills the parent, whatever size that takes.</summary>
        public T Stretched(float margin = 0) => element.Stretched(margin, margin, margin, margin);

        public T Stretched(float left, float top, float right, float bottom)
        {
            element.Between(Anchor.BottomLeft, Anchor.TopRight);
            element.Panel.SizeDelta = -new Vector2(left + right, top + bottom);
            element.Panel.AnchoredPosition = new Vector2(left - right, bottom - top) / 2;
            return element;
        }

        /// <summary>Fills the part of the parent between two anchors.</summary>
        public T Between(Vector2 min, Vector2 max)
        {
            var panel = element.Panel;
            (panel.AnchorMin, panel.AnchorMax, panel.Pivot) = (min, max, Anchor.Centre);
            panel.SizeDelta = panel.AnchoredPosition = Vector2.Zero;
            return element;
        }

        /// <summary>Stacks the children from the top, each as wide as the element.</summary>
        public T AsColumn(float spacing = 0, float padding = 0) =>
            element.With(
                new StackLayout
                {
                    Spacing = spacing,
                    Padding = padding,
                    StretchesChildren = true,
                }
            );

        /// <summary>Lines the children up from left to right, around the middle.</summary>
        public T AsRow(float spacing) =>
            element.With(
                new StackLayout
                {
                    IsHorizontal = true,
                    Spacing = spacing,
                    Alignment = Anchor.Centre,
                }
            );

        /// <summary>Keeps a column or a label just high enough for what it holds.</summary>
        public T Fitted() => element.With(new SizeFitter());

        public T Masked(float cornerRadius = 0) => element.With(new Mask { CornerRadius = cornerRadius });

        /// <summary>Adds a <see cref="UiGroup"/>.</summary>
        public T Grouped(float alpha = 1) => element.With(new UiGroup { Alpha = alpha });

        public T With(Component component)
        {
            element.SceneObject.Add(component);
            return element;
        }

        public T Named(string name)
        {
            element.SceneObject.Name = name;
            return element;
        }

        /// <summary>Switches the element's object off.</summary>
        public T Hidden()
        {
            element.SceneObject.SetActive(false);
            return element;
        }
    }

    extension<T>(T graphic)
        where T : Graphic
    {
        public T Outlined(Colour colour, float width = 2)
        {
            graphic.Outline = new Outline(colour, width);
            return graphic;
        }

        public T Shadowed(float drop = 3, float blur = 6, Colour? colour = null)
        {
            graphic.Shadow = new Shadow(colour ?? Colour.Black.WithAlpha(0.3f), new Vector2(0, -drop), blur);
            return graphic;
        }

        /// <summary>Keeps the pointer from what lies behind.</summary>
        public T Blocking()
        {
            graphic.BlocksPointer = true;
            return graphic;
        }
    }
}
