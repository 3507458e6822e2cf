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

/// <summary>Posts with a pad that does something weighty, once a ring has had time to fill.</summary>
internal static class HoldPosts
{
    public static Prop Make(string caption, Colour colour, Sprite glyph, HoldAction action)
    {
        var (post, pad, ring) = Post(caption, colour, glyph);
        (action._circleImage, action._touchPanel) = (ring, pad.Get<TouchPanel>());
        return post.With(action);
    }

    /// <summary>The cat dozes off, and wakes when its scene has been loaded afresh.</summary>
    public static Prop Nap(string caption)
    {
        var (post, pad, ring) = Post(caption, Palette.Lavender, Glyphs.Sleep);
        pad.Renamed("Nap pad").With(new FallAsleepPaw { _circleImage = ring, _sceneForLoading = SceneType.VoidScene });
        return post;
    }

    private static (Prop Post, Prop Pad, Image Ring) Post(string caption, Colour colour, Sprite glyph)
    {
        const float Face = -0.06f;

        var name = caption.Replace('\n', ' ');
        var post = Prop.Named($"{name} post")
            .Looks(
                new Model()
                    .Solid(Extrusion(Contours.Arch(0.42f, 0.8f, 0.14f), -2 * Face, 0.015f), Patterns.Wood(colour))
                    .Add(Box(0.5f, 0.06f, 0.18f), Patterns.Wood(colour.Darker()))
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

        var face = Canvas.InWorld("Face", 100, 100, metresWide: 0.24f);
        new Prop(face.SceneObject).Under(post, new(0, 0.34f, Face - 0.033f));
        face.AddImage(glyph, Theme.Ink).Sized(60);
        return (post, pad, pad.AddHoldDial(glyph));
    }
}
