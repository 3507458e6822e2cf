/*
 * Builds interface elements as small trees of child objects. AddPanel creates the object on the
 * parent's layer, AddChild puts an element on it, and the larger controls are put together from
 * those simpler pieces. Graphics are drawn in the order of the hierarchy, so the order of the
 * calls decides what covers what. Buttons, sliders and joysticks are added after their parts,
 * because they are handed references to them.
 */
using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>
/// Adds ready-made children to an element. Each starts in the middle of it; see <see cref="Placing"/>.
/// </summary>
public static class Elements
{
    private const float CardRadius = 16;
    private const float TextMargin = 14;
    private const float ControlWidth = 260;
    private const float ControlHeight = 56;

    extension(UiElement parent)
    {
        /// <summary>An empty rectangle.</summary>
        public Panel AddPanel(string name = "Panel") =>
            new SceneObject(name, parent.SceneObject) { Layer = parent.SceneObject.Layer }.Add<Panel>();

        /// <summary>A sprite at its own size.</summary>
        public Image AddImage(Sprite sprite, Colour? tint = null) =>
            parent
                .AddChild(
                    "Image",
                    new Image
                    {
                        Sprite = sprite,
                        Colour = tint ?? Colour.White,
                        KeepsAspect = sprite.Border == 0,
                    }
                )
                .Sized(sprite.Size.X, sprite.Size.Y);

        /// <summary>A plain rectangle with square corners.</summary>
        public Image AddBox(Colour colour) => parent.AddChild("Box", new Image { Colour = colour });

        // The radius is cut down to half the shorter side when drawn, so a card 20 high with the
        // default 16 gets corners of 10.
        public Image AddCard(Colour colour, float radius = CardRadius) =>
            parent.AddChild("Card", new Image { Colour = colour, CornerRadius = radius });

        // Image.Round is larger than any side, so drawing limits it to half the diameter, which
        // makes the square a circle.
        public Image AddDisc(Colour colour, float diameter) => parent.AddCard(colour, Image.Round).Sized(diameter);

        /// <summary>A ring whose fill amount runs clockwise.</summary>
        public Image AddRing(Colour colour, float diameter, float width) =>
            parent
                .AddChild(
                    "Ring",
                    new Image
                    {
                        Colour = colour,
                        CornerRadius = Image.Round,
                        RingWidth = width,
                        FillMode = FillMode.Radial,
                    }
                )
                .Sized(diameter);

        /// <summary>A label as wide as the parent is now and one line high.</summary>
        public Label AddLabel(string text, float size, Colour colour, Vector2? alignment = null) =>
            parent
                .AddChild(
                    "Label",
                    new Label
                    {
                        Text = text,
                        FontSize = size,
                        Colour = colour,
                        Alignment = alignment ?? Anchor.Centre,
                    }
                )
                .Sized(parent.Panel.Size.X, size * Font.LineHeight);

        /// <summary>A rounded button with a caption, which also names its object.</summary>
        public Button AddButton(string caption, Colour colour, Colour ink, float fontSize = 24)
        {
            // The size is set before the label is added, because AddLabel reads the parent's width
            // at that moment.
            var card = parent.AddCard(colour).Sized(ControlWidth, ControlHeight).Named(caption);
            // Stretching replaces the label's first size: with 14 at either side, a card 260 wide
            // leaves 232 for the caption. It stays on one line and shrinks if it is longer.
            var label = card.AddLabel(caption, fontSize, ink).Stretched(TextMargin, 0, TextMargin, 0);
            (label.Wraps, label.ShrinksToFit) = (false, true);
            // The button goes on the card's own object and has the card, not the label, as its
            // target graphic.
            return card.AsButton();
        }

        public Slider AddSlider(Colour track, Colour accent)
        {
            var area = parent.AddPanel("Slider").Sized(ControlWidth, 36);
            // Margins of 12 leave a groove 12 high in the middle of the 36 of the area. The bar
            // starts out covering all of it.
            var groove = area.AddCard(track, Image.Round).Stretched(0, 12, 0, 12);
            var bar = groove.AddCard(accent, Image.Round).Stretched();
            // The handle is a child of the area and not of the bar, so resizing the bar does not
            // move or stretch it, and it comes after the groove so as to lie on top.
            var handle = area.AddDisc(Colour.White, 32).Outlined(accent, 5).Shadowed(drop: 2, blur: 3);
            return area.SceneObject.Add(
                new Slider
                {
                    Bar = bar,
                    Handle = handle.Panel,
                    TargetGraphic = handle,
                }
            );
        }

        public Joystick AddJoystick(Colour plate, Colour knob, float diameter = 180)
        {
            var disc = parent.AddDisc(plate, diameter).Named("Joystick");
            // At the default diameter of 180 the knob is 75.6 across. With the joystick's default
            // HandleRange its middle travels up to 0.6 * 90 = 54, so its edge reaches 91.8 from
            // the centre, just past the plate's 90.
            var handle = disc.AddDisc(knob, diameter * 0.42f).Shadowed();
            // Sits on the plate's object because Joystick takes its radius from its own panel; on
            // the knob it would measure the knob instead.
            return disc.SceneObject.Add(new Joystick { Handle = handle.Panel, TargetGraphic = handle });
        }

        /// <summary>A masked carousel; every child added to it is a page.</summary>
        public Carousel AddCarousel(float pageSpacing) =>
            parent.AddChild("Carousel", new Carousel { PageSpacing = pageSpacing }).Masked();

        // Gives each element an object of its own, so that adding several to one parent never puts
        // two graphics on the same object.
        private T AddChild<T>(string name, T element)
            where T : UiElement => parent.AddPanel(name).SceneObject.Add(element);
    }

    /// <summary>Makes a button of any card or picture.</summary>
    public static Button AsButton(this Graphic face) => face.SceneObject.Add(new Button { TargetGraphic = face });
}
