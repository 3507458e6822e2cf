using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers;

namespace Housecat.Content.Props;

/// <summary>Things that are pushed into a socket and pulled out again.</summary>
public static class Plugs
{
    /// <summary>A mains plug with a tail of flex, its pins along +Z.</summary>
    public static Prop MainsPlug(Colour? colour = null)
    {
        var plastic = (colour ?? Palette.Orange).Glossy();
        var plug = new Model()
            .Add(Shapes.Cylinder(0.038f, 0.014f, 0.004f, sides: 20).Facing(), plastic)
            .Add(Shapes.Box(0.054f, 0.05f, 0.036f, 0.012f).Facing(), plastic)
            .Add(
                Shapes.Cylinder(0.012f, 0.006f, 0.002f).Row(3, y: 0.008f).At(y: 0.056f).Facing(),
                Palette.Charcoal.Glossy()
            )
            .Add(Shapes.Rod(new(0.015f, 0, 0), new(0.015f, 0, 0.026f), 0.005f).Paired(), Palette.Silver.Glossy())
            .Add(
                Shapes.Tube([new(0, 0, -0.055f), new(0, -0.002f, -0.085f), new(0.012f, -0.026f, -0.11f)], 0.007f),
                Palette.Charcoal.Glossy()
            )
            .Floating();
        return Prop.Named("Plug").Looks(plug).AsRigidKey();
    }

    /// <summary>A wall socket, standing on its lower edge, for any of those plugs.</summary>
    public static Prop WallSocket(params Prop[] plugs)
    {
        // Deeper than the pins are long: a plug that touches the wall is torn out.
        const float Side = 0.13f,
            Face = -0.034f;

        var socket = Prop.Named("Wall socket")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(Side, Side, -Face, 0.01f).At(z: Face / 2), Palette.China.Glossy())
                    .Add(Shapes.Torus(0.044f, 0.005f).Facing().At(y: Side / 2, z: Face), Palette.Steel.Glossy())
                    .Add(
                        Shapes.Cylinder(0.007f, 0.002f).Facing().At(0.015f, Side / 2, Face).Paired(),
                        Palette.Ink.Glossy()
                    )
                    .Floating()
            );
        socket.AsRigidLock(socket.Point("Seat", new(0, Side / 2, Face)), plugs);
        return socket.Tagged<AudioPlayerElectroPlugAttacher>();
    }
}
