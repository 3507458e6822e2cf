using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What can be thrown on to a person's head.</summary>
public static class Helmets
{
    /// <summary>Metres. It has to go over a very large head.</summary>
    private const float Radius = 0.27f;

    /// <summary>
    /// A brass diving helmet. It snaps on when it comes loose near a head, and can be taken off again.
    /// </summary>
    public static Prop Diving()
    {
        const float Middle = 0.25f;

        var helmet = Prop.Named("Diving helmet")
            .Looks(
                new Model()
                    .Add(
                        Sphere(Radius, sides: 24)
                            .At(y: Middle)
                            .Warped(point => point with { Y = MathF.Max(point.Y, -Middle + 0.01f) }),
                        Palette.Copper
                    )
                    // The collar, with the nuts that hold it on a suit.
                    .Add(
                        Lathe(
                            [(0.2f, 0), (0.235f, 0), (0.242f, 0.012f), (0.232f, 0.026f), (0.2f, 0.04f), (0.17f, 0.09f)],
                            sides: 22
                        ),
                        Palette.Brass
                    )
                    .Add(
                        Cone(0.013f, 0.02f, 0.012f, sides: 6).At(0, 0.026f, -0.216f).Around(6),
                        Palette.Copper.Darker(0.25f)
                    )
                    .Add(Porthole(0.112f), Vector3.Up * Middle)
                    .Add(Porthole(0.06f), Vector3.Up * Middle, turn: 82)
                    .Add(Porthole(0.06f), Vector3.Up * Middle, turn: -82)
                    // Where the air comes in.
                    .Add(
                        Tube(
                            [(0.08f, 0.36f, 0.2f), (0.1f, 0.38f, 0.26f), (0.1f, 0.33f, 0.3f)],
                            0.028f,
                            steps: 2,
                            sides: 7
                        ),
                        Palette.Brass
                    )
                    .Glossy()
            )
            .Body(mass: 1, InteractionObject.None, SurfaceMaterial.Metal)
            .Grabbable();
        return helmet.With(
            new Socketable
            {
                _category = SocketCategory.Helmet,
                _socketAttachPoint = helmet.Point("Head", Vector3.Up * Middle, Quaternion.Euler(0, 180, 0)),
            }
        );
    }

    /// <summary>A pane behind two bars, in a ring of that radius inside, on the front of the ball.</summary>
    private static Model Porthole(float radius)
    {
        const float Pane = Radius + 0.003f;
        const float Rim = Pane + 0.024f;
        var foot = MathF.Sqrt(Radius * Radius - radius * radius * 1.7f) - 0.004f;
        var bar = Rod(new(0, Rim - 0.009f, -radius), new(0, Rim - 0.009f, radius), 0.006f, sides: 4);
        return new Model()
            .Add(
                Lathe(
                        [
                            (radius * 1.28f, foot),
                            (radius * 1.26f, Rim - 0.01f),
                            (radius * 1.2f, Rim),
                            (radius * 1.06f, Rim),
                            (radius, Rim - 0.008f),
                            (radius, Pane),
                        ],
                        sides: radius > 0.1f ? 22 : 14
                    )
                    .Facing(),
                Palette.Brass
            )
            .Add(Disc(radius * 1.01f, sides: radius > 0.1f ? 22 : 14).At(y: Pane).Facing(), Palette.Teal)
            .Add(bar.Row(2, x: radius * 0.72f).Facing(), Palette.Brass);
    }
}
