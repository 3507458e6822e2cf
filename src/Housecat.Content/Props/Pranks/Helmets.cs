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
                        Sphere(Radius, sides: 22)
                            .At(y: Middle)
                            .Warped(point => point with { Y = MathF.Max(point.Y, -Middle + 0.01f) }),
                        Palette.Copper
                    )
                    .Add(Torus(0.17f, 0.03f).At(y: 0.03f), Palette.Brass)
                    .Add(
                        Cylinder(0.14f, 0.06f, 0.012f, sides: 32).Facing().At(0, Middle, 0.04f - Radius),
                        Palette.Brass
                    )
                    .Add(Cylinder(0.11f, 0.064f, sides: 32).Facing().At(0, Middle, 0.04f - Radius), Palette.Teal)
                    .Add(
                        Block(0.012f, 0.2f, 0.012f).Centred().Row(2, x: 0.08f).At(0, Middle, -Radius - 0.026f),
                        Palette.Brass
                    )
                    .Add(
                        Cylinder(0.06f, 0.04f, 0.01f).Turned(z: -90).At(Radius - 0.015f, Middle).Paired(),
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
}
