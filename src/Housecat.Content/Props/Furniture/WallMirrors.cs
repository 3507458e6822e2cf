using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Mirrors;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Mirrors that show their room, and the cat that looks into them. They are hung by their middle.</summary>
public static class WallMirrors
{
    internal static Material Glass =>
        Materials.Get(nameof(WallMirrors), () => new Material(Shader.Load(typeof(WallMirrors), "WallMirror.glsl")));

    /// <summary>
    /// An old one in a brass frame. It leans forward on its cord, or a cat on the floor would see only the ceiling.
    /// </summary>
    public static Prop Oval()
    {
        const float Width = 0.5f;
        const float Height = 0.7f;
        const float Thickness = 0.02f;
        var lean = Matrix4x4.TRS(Vector3.Back * 0.09f, Quaternion.Euler(-12, 0, 0), Vector3.One);
        return Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(
                        new Model()
                            .Add(
                                Torus(0.25f, 0.028f, sides: 36).Facing().Scaled(1, 1.4f, 1).At(z: -0.01f),
                                Palette.Brass.Glossy()
                            )
                            .Add(
                                Extrusion(Contours.Ellipse(Width + 0.02f, Height + 0.02f, 24), 0.01f).At(z: 0.016f),
                                Palette.Walnut
                            ),
                        lean
                    )
                    .Add(
                        Rod(new(0.1f, 0.32f, -0.15f), new(0, 0.47f, -0.008f), 0.004f, sides: 6).Paired(),
                        Palette.OxBlood
                    )
                    .Add(Sphere(0.011f, sides: 10).At(0, 0.472f, -0.008f), Palette.Brass)
                    .Floating()
            )
            .Fixed()
            .Reflecting(
                Extrusion(Contours.Ellipse(Width, Height, 36), Thickness).At(z: Thickness / 2),
                new(Width, Height),
                Matrix4x4.CreateTranslation(0, 0, -0.01f) * lean
            );
    }

    /// <summary>The gym's, before which the cat sees itself lift weights.</summary>
    public static Prop Wide()
    {
        const float Width = 2.4f;
        const float Height = 1.5f;
        return Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(Box(Width + 0.1f, Height + 0.1f, 0.03f).Centred(), Palette.Slate)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, Height / 2 - 0.02f, -0.02f).Paired(), Palette.Steel)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, -Height / 2 - 0.03f, -0.02f).Paired(), Palette.Steel)
                    .Floating()
            )
            .Fixed()
            .Reflecting(Card(Width, Height), new(Width, Height), Matrix4x4.CreateTranslation(0, 0, -0.017f));
    }

    /// <param name="pane">With its front at z = 0.</param>
    /// <param name="pose">Of that front in the frame.</param>
    private static Prop Reflecting(this Prop frame, Shape pane, Vector2 size, in Matrix4x4 pose)
    {
        var glass = frame
            .Part("Looking glass", new Model().Add(pane, Glass).Floating(), pose.Translation)
            .Shadowless()
            .With(new LookingGlass { _size = size });
        glass.Transform.LocalRotation = pose.Rotation;
        return frame;
    }
}
