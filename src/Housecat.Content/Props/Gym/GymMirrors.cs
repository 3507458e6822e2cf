/*
 * Hangs a mirror as a slate frame with steel clips, and adds the reflecting glass to it as a
 * separate shadowless part. That part carries the LookingGlass component and the material from
 * Glass.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Mirrors;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The wide mirror of the gym, before which the cat sees itself lift weights.</summary>
public static class GymMirrors
{
    /// <summary>
    /// Frame, card and LookingGlass all take their size from these two, so the reflection keeps to
    /// the glass.
    /// </summary>
    private const float Width = 2.4f;
    private const float Height = 1.5f;

    /// <summary>Hung by its middle.</summary>
    public static Prop MirrorWall()
    {
        var frame = Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(Box(Width + 0.1f, Height + 0.1f, 0.03f).Centred(), Palette.Slate)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, Height / 2 - 0.02f, -0.02f).Paired(), Palette.Steel)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, -Height / 2 - 0.03f, -0.02f).Paired(), Palette.Steel)
                    .Floating()
            )
            .Fixed();
        // The frame is 0.03 thick about its middle, so 0.017 puts the glass 2 mm clear of its
        // face.
        frame
            .Part("Looking glass", new Model().Add(Card(Width, Height), Glass).Floating(), Vector3.Back * 0.017f)
            .Shadowless()
            .With(new LookingGlass { _size = new(Width, Height) });
        return frame;
    }

    /// <summary>
    /// Asked for by the class name, with a factory that loads the shader.
    /// </summary>
    internal static Material Glass =>
        Materials.Get(nameof(GymMirrors), () => new Material(Shader.Load(typeof(GymMirrors), "MirrorWall.glsl")));
}
