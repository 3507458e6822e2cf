/*
 * Lays out a row of paint tins, each with a flat disc of paint that can ripple, and sometimes a
 * lid that comes off. Tins makes two materials for every colour and gives them to the one colour
 * changer on the row, while the tin's disc uses the same wet material, so a change to it shows in
 * the tin. Tin builds the vessel, then the lid's socket if there is one, and then the area around
 * the paint, which holds on to that socket. The changer looks for these areas only when the row is
 * complete.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Paints;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting.Brushes;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Tins of paint, and things to put it on.</summary>
public static class Paints
{
    // Metres. A tin is low enough for the cat to look into.
    private const float Radius = 0.11f;
    /// <summary>
    /// The rim, 25 mm above the paint at Level. The lid's resting place and the streak of spilt
    /// paint are worked out from it.
    /// </summary>
    private const float Height = 0.16f;
    private const float Level = 0.135f;
    /// <summary>
    /// Between the centres of two tins. It is also the width of the area in which each tin looks
    /// for the cat, and part of the changer's bounds.
    /// </summary>
    private const float Spacing = 0.32f;

    /// <summary>A row of tins, the last of several with its lid on. One row to a scene.</summary>
    public static Prop Tins(Colour[]? colours = null)
    {
        // Null means these three. An empty array makes a row without tins.
        colours ??= [Palette.Tomato, Palette.Cobalt, Palette.Lemon];
        var row = Prop.Named("Paint tins");
        // The bounds grow with the row: three tins give 0.32 * 3 + 0.5 = 1.46 m, centred on the
        // row.
        var changer = row.SceneObject.Add(
            new PaintBucketColorChanger
            {
                slapPower = 5,
                slapMaxPower = 0.05f,
                minMaxRadius = new(0.03f, 0.07f),
                boundsCenters = [row.Transform],
                boundsSize = new(Spacing * colours.Length + 0.5f),
            }
        );
        // The lid goes on the last tin, but never on a lone one: with three colours that is index
        // 2, with one colour none. The row is centred on its origin, so three tins stand at -0.32,
        // 0 and 0.32, and two at -0.16 and 0.16. The palettes are added in the same order as the
        // tins.
        foreach (var (index, colour) in colours.Index())
        {
            var (surface, bristles) = (PaintLooks.WetPaint(colour), PaintLooks.Bristles());
            bristles.SetColour(BrushProperties.Colour, colour);
            Tin(colour, surface, hasLid: index > 0 && index == colours.Length - 1)
                .Under(row, new((index - (colours.Length - 1) / 2f) * Spacing, 0, 0));
            changer.colorPalletes.Add(new() { paintData = new(surface, bristles, colour) });
        }
        // After the loop, when all the tins are under the row and all the palettes are in the
        // list. A tin added later would need this call again.
        changer.FindColorAreas(rewriteAllAreas: true);
        return row;
    }

    private static Prop Tin(Colour colour, Material surface, bool hasLid)
    {
        var tin = Prop.Named("Paint tin")
            .Looks(
                new Model()
                    .Add(Vessel([(Radius, 0), (Radius, Height)], sides: 24), Palette.Silver)
                    .Add(Torus(Radius - 0.002f, 0.006f, sides: 24).At(y: Height), Palette.Steel)
                    .Add(Lathe([(Radius + 0.001f, 0.03f), (Radius + 0.001f, 0.115f)], sides: 24), Palette.China)
                    .Add(Spot(0.032f, Radius + 0.002f).At(y: 0.072f).Around(3), colour)
                    .Add(Blob(0.022f, 0.07f, 0.012f, sides: 10).At(0, Height - 0.03f, -Radius).Turned(y: 35), colour)
                    .Add(Torus(Radius + 0.012f, 0.003f, sides: 16).Turned(x: 28).At(y: 0.1f), Palette.Steel)
                    .Solid(Block(Radius * 1.6f, Height - 0.005f, Radius * 1.6f))
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .With(new PaintBucket { Color = colour, Size = new(Radius * 2, Level * 2, Radius * 2) });
        // Null for an open tin, and passed on as null to the colour area.
        var socket = hasLid ? AddLid(tin, colour) : null;

        // Rings of vertices, for the ripples to move.
        var disc = Lathe(
            [.. Enumerable.Range(0, 7).Select(ring => ((Radius - 0.005f) * (1 - ring / 6f), 0f))],
            sides: 24
        );
        // Its layer is the one that the brush's varnish probes for, so it must stay Dynamic for a
        // dip to be noticed. The disc has seven rings, from a radius of 0.105 in to 0 in steps of
        // 0.0175.
        var paint = tin.Part("Paint", new Model().Add(disc, surface).Floating(), new(0, Level, 0))
            .OnLayer(GameLayers.Dynamic);
        // The check area takes its size from this scale. As wide as the spacing, it reaches
        // half-way to the next tin, so neighbours don't claim the same spot.
        var near = paint.Point("Near the paint");
        near.LocalScale = new(Spacing, 0.5f, Spacing);
        // A trigger, so a brush passes through the surface instead of resting on it. It is 0.06
        // high though the disc is flat, which gives a probe some depth to meet.
        paint
            .With(new BoxCollider { Size = new(Radius * 2, 0.06f, Radius * 2), IsTrigger = true })
            .With(
                new PaintBucketColorArea
                {
                    detectAgentArea = near.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box }),
                    clipCenter = tin.Transform,
                    topPoint = paint.Transform,
                    clipRadius = Radius,
                    _springSocket = socket,
                }
            );
        return tin;
    }

    private static SpringSocket AddLid(Prop tin, Colour colour)
    {
        const SpringSocket.SocketType Type = SpringSocket.SocketType.BucketLidSmall;
        // Plug and socket use this same rotation and the same type, so the lid fits the way it
        // lies. The spot is 4 mm above the rim.
        var (top, downwards) = (new Vector3(0, Height + 0.004f, 0), Quaternion.Euler(90, 0, 0));
        var lid = Prop.Named("Paint lid")
            .Looks(
                new Model()
                    .Add(Cylinder(Radius + 0.006f, 0.014f, 0.005f, sides: 24), Palette.Silver)
                    .Add(Cylinder(Radius * 0.6f, 0.017f, 0.002f), colour)
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable();
        lid.AsSpringPlug(Type, lid.Point("Underside", rotation: downwards));
        // The lid is made into a plug first, then handed to the socket, and last placed at the
        // socket's own position, so it starts out closed.
        var socket = tin.AddSpringSocket(Type, top, downwards, lid);
        socket.SceneObject.Add<BucketCapSpringSocketSound>();
        lid.Under(tin, top);
        return socket;
    }
}
