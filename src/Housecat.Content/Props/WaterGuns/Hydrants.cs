/*
 * Builds a hydrant that stays put and a loose cap for it. The spout's position ties everything
 * together: the pipe ends there, the jet starts there, the socket holds there and the cap begins
 * there. Cap and socket are matched by the same socket type, and a SpringSocketJet on the socket's
 * object links it to the jet.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

public static class Hydrants
{
    /// <summary>A fire hydrant with a cap on its spout that the cat can pull off and put back.</summary>
    public static Prop Hydrant()
    {
        var (red, brass) = (Palette.Tomato.Glossy(), Palette.Brass.Glossy());
        // The pipe's length is taken from -Z of this point, so Z must stay negative. The dark disc
        // lies 1 mm further out, at -0.141, to show in front of the pipe's end.
        var spout = new Vector3(0, 0.3f, -0.14f);
        var hydrant = Prop.Named("Hydrant")
            .Looks(
                new Model()
                    .Solid(Shapes.Cylinder(0.095f, 0.46f), red)
                    .Add(
                        Shapes.Cylinder(0.13f, 0.035f, 0.01f).Row(2, y: 0.42f).At(y: 0.21f),
                        Palette.Tomato.Darker().Glossy()
                    )
                    .Add(Shapes.Dome(0.1f).At(y: 0.455f), red)
                    .Add(Shapes.Cylinder(0.022f, 0.04f, sides: 6).At(y: 0.545f), brass)
                    .Add(Shapes.Cylinder(0.04f, 0.14f, 0.01f).Turned(z: 90).At(y: 0.33f).Paired(), red)
                    .Add(Shapes.Cylinder(0.05f, -spout.Z).Facing().At(y: spout.Y), red)
                    .Add(Shapes.Disc(0.036f).Facing().At(spout - Vector3.Forward * 0.001f), Palette.Ink.Glossy())
            )
            .Fixed(SurfaceMaterial.Metal);
        var cap = Prop.Named("Hydrant cap")
            .Looks(
                new Model()
                    .Add(Shapes.Cylinder(0.06f, 0.035f, 0.01f).Facing(), Palette.SafetyYellow.Glossy())
                    .Add(Shapes.Cylinder(0.024f, 0.06f, sides: 6).Facing(), brass)
                    .Floating()
            )
            .Body(0.8f, material: SurfaceMaterial.Metal)
            .Grabbable()
            .AsSpringPlug(SpringSocket.SocketType.Hydrant);
        var jet = hydrant.AddJet(spout, LiquidMaterials.Water, speed: 6, radius: 0.03f, frames: 30);
        // A jet points along +Z until turned, while the spout faces -Z.
        jet.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        var socket = hydrant.AddSpringSocket(SpringSocket.SocketType.Hydrant, spout, Quaternion.Identity, cap);
        socket.SceneObject.Add<BucketCapSpringSocketSound>();
        socket.SceneObject.Add(new SpringSocketJet { _jet = jet, _hitLayer = Pouring.Wettable });
        // The cap starts at the socket's own point, so the hydrant begins closed.
        cap.Under(hydrant, spout);
        return hydrant;
    }
}
