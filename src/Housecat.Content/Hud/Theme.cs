using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Content.Hud;

/// <summary>The interface's colours, layers and recurring pieces.</summary>
public static class Theme
{
    /// <summary>Units between anything and the edge of the screen.</summary>
    public const float Margin = 20;

    public static readonly Colour Accent = Palette.Orange;

    /// <summary>Cards that lie over the game while it is played.</summary>
    public static readonly Colour Night = Palette.Ink;

    public static readonly Colour Dusk = Colour.Hex(0x4A425C);

    /// <summary>Cards that ask for the player's whole attention.</summary>
    public static readonly Colour Paper = Palette.China;

    public static readonly Colour Sand = Colour.Hex(0xF3E4C8);
    public static readonly Colour Ink = Palette.Ink;
    public static readonly Colour FaintInk = Colour.Hex(0x8B7F92);
    public static readonly Colour FaintPaper = Colour.Hex(0xC9BFD6);
    public static readonly Colour Veil = Palette.Ink.WithAlpha(0.6f);

    extension(UiElement parent)
    {
        public Image AddPaper(float width, float height) =>
            parent.AddCard(Paper, 26).Sized(width, height).Outlined(Sand, 4).Shadowed(drop: 6, blur: 14);

        /// <summary>One line that shrinks rather than spills.</summary>
        public Label AddLine(string text, float size, Colour colour, float width, Vector2? alignment = null)
        {
            var label = parent.AddParagraph(text, size, colour, width, size * 1.4f, alignment);
            label.Wraps = false;
            return label;
        }

        public Label AddParagraph(
            string text,
            float size,
            Colour colour,
            float width,
            float height,
            Vector2? alignment = null
        )
        {
            var label = parent.AddLabel(text, size, colour, alignment).Sized(width, height);
            label.ShrinksToFit = true;
            return label;
        }

        /// <summary>A key of the keyboard, as wide as its name needs.</summary>
        public Image AddKey(string name, float height = 20)
        {
            var width = height * MathF.Max(1, 0.55f + 0.4f * name.Length);
            var cap = parent.AddCard(Paper, height * 0.28f).Sized(width, height).Named($"Key {name}");
            cap.Shadowed(drop: height * 0.12f, blur: 0, FaintInk);
            cap.AddLine(name, height * 0.64f, Ink, width);
            return cap;
        }

        public Button AddMainButton(string caption, float width, float height = 50) =>
            parent.AddPill(caption, width, height, Accent);

        public Button AddQuietButton(string caption, float width, float height = 46) =>
            parent.AddPill(caption, width, height, Sand);

        private Button AddPill(string caption, float width, float height, Colour colour)
        {
            var button = parent.AddButton(caption, colour, Ink, height * 0.42f).Sized(width, height);
            button.Require<Image>().Shadowed(drop: 4, blur: 0, colour.Darker(0.25f)).CornerRadius = height * 0.36f;
            return button;
        }
    }

    /// <summary>
    /// Light letters that must be read against any part of the scene. The larger they are, the thinner their line is
    /// for their size, or it would fill the round ones.
    /// </summary>
    public static Label Legible(this Label label) => label.Outlined(Night, 1 + label.FontSize / 16);
}
