/*
 * Builds upright boards, facing negative z, whose pad has to be held. Post does the work for both
 * kinds: it makes the board and its pad, hangs the glyph before the pad, and returns post, pad and
 * the dial's ring. Make ties the ring and the pad's panel to an action from the caller, while Nap
 * puts its own component on the pad. The outline helpers give shapes in metres for the board's
 * front.
 */
using Housecat.Content.Hud;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Boards like a cat that stands up, with a pad that does something weighty, once a ring has had time to fill.</summary>
internal static class HoldPosts
{
    /// <summary>Metres forward from the middle.</summary>
    private const float Face = -0.06f;

    /// <summary>
    /// The action is changed and then attached, so each post needs an action of its own. One that
    /// is used twice would lose its links to the first ring and panel.
    /// </summary>
    public static Prop Make(string caption, Colour colour, Sprite glyph, HoldAction action)
    {
        var (post, pad, ring) = Post(caption, colour, glyph);
        (action._circleImage, action._touchPanel) = (ring, pad.Get<TouchPanel>());
        return post.With(action);
    }

    /// <summary>The cat dozes off, and wakes when its scene has been loaded afresh.</summary>
    public static Prop Nap(string caption)
    {
        // The dial has taken its name from the pad by now, so the renaming below doesn't reach it.
        var (post, pad, ring) = Post(caption, Palette.Lavender, Glyphs.Sleep);
        pad.Renamed("Nap pad").With(new FallAsleepPaw { _circleImage = ring, _sceneForLoading = SceneType.VoidScene });
        return post;
    }

    /// <summary>Of a cat's head, with its ears up.</summary>
    private static (float X, float Y)[] Outline()
    {
        (float X, float Y)[] half =
        [
            (0.15f, 0.12f),
            (0.235f, 0.15f),
            (0.235f, 0.4f),
            (0.235f, 0.62f),
            (0.225f, 0.88f),
            (0.08f, 0.735f),
        ];
        // The half runs up the right side. Its mirror image is taken in reverse, so that the
        // twelve points go round in one loop and the outline doesn't cross itself.
        var whole = half.Concat(half.Reverse().Select(point => (-point.X, point.Y))).ToArray();
        return Contours.Smooth(Contours.Smooth(whole, isClosed: true), isClosed: true);
    }

    private static (float X, float Y)[] Ear() =>
        Contours.Smooth([(0.2f, 0.72f), (0.2f, 0.81f), (0.13f, 0.735f)], isClosed: true);

    /// <summary>
    /// Centred on x = 0, for Post to move to one foot and mirror to the other.
    /// </summary>
    private static Shape Toes() => Sphere(0.024f, sides: 8).At(0, 0.014f, Face - 0.062f).Row(3, x: 0.036f);

    private static (Prop Post, Prop Pad, Image Ring) Post(string caption, Colour colour, Sprite glyph)
    {
        // Half of this is added to Face, which puts the board's front exactly at Face, where the
        // pad and the collider's front are too.
        const float Thick = 0.05f;

        // A caption may have line breaks for the sign, but names of objects are kept to one line.
        var name = caption.Replace('\n', ' ');
        var post = Prop.Named($"{name} post")
            .Looks(
                new Model()
                    .Add(Extrusion(Outline(), Thick, bevel: 0.008f).At(z: Face + Thick / 2), Patterns.Wood(colour))
                    .Add(Extrusion(Ear(), 0.004f).At(z: Face).Paired(), colour.Lighter(0.45f))
                    .Add(Box(0.07f, 0.2f, 0.045f, 0.01f).At(0.115f, 0.02f, Face + Thick / 2).Paired(), colour.Darker())
                    .Add(Blob(0.13f, 0.085f, 0.15f).Standing().At(0.115f, -0.016f, Face).Paired(), Palette.China)
                    .Add(Toes().At(0.115f).Paired(), Palette.China.Darker(0.03f))
                    .Solid(Block(0.46f, 0.74f, 0.1f).At(z: -0.01f))
                    .Add(
                        Card(0.34f, 0.17f).At(0, 0.6f, Face - 0.002f),
                        Pictures.Sign($"{caption}\n(hold E)", Palette.Ink, Palette.China)
                    )
            )
            .Fixed();
        var pad = post.TouchPad(
            name,
            new Model().Add(Cylinder(0.13f, 0.03f, 0.01f), Palette.China),
            new(0, 0.34f, Face),
            Links.OnFront
        );

        // The pad is 3 cm thick, so the glyph floats 3 mm before it. It is a child of the post and
        // not of the pad.
        var face = Canvas.InWorld("Face", 100, 100, metresWide: 0.24f);
        new Prop(face.SceneObject).Under(post, new(0, 0.34f, Face - 0.033f));
        face.AddImage(glyph, Theme.Ink).Sized(60);
        return (post, pad, pad.AddHoldDial(glyph));
    }
}
