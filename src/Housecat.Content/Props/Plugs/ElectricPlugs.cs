/*
 * Builds sockets with cabled plugs and an indicator lamp, either as a single outlet or as a board
 * of three. Both props follow the same path: make the plugs, tie each to the owner with AddCable,
 * add the sockets, and finish with WithLamp. A socket accepts every plug it is given but is linked
 * to just one as its own, which is what lets a wrong plug go in and draw sparks.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Plugs;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Plugs on cables, and the sockets whose lamp they light. Both stand at the foot of a wall; a scene has one of them.
/// </summary>
public static class ElectricPlugs
{
    /// <summary>Metres that a cable reaches.</summary>
    private const float Reach = 1f;

    /// <summary>One low socket, with its plug lying on the floor before it.</summary>
    public static Prop Outlet(Prop? plug = null)
    {
        var outlet = Prop.Named("Outlet")
            .Looks(new Model().Add(Box(0.17f, 0.28f, 0.03f, 0.008f).At(0, 0.13f, -0.015f), Palette.Slate).Floating())
            .Fixed(SurfaceMaterial.Metal);
        // A plug passed in should have its flex end where MainsPlug has it, as AddCable ties the
        // rope to that point.
        plug ??= Plugs.MainsPlug();
        outlet.AddCable(plug, x: 0.3f, Palette.Charcoal);
        outlet.AddSocket(new(0, 0.15f, -0.03f), plug, [plug]);
        return outlet.WithLamp(new(0, 0.345f, -0.03f));
    }

    /// <summary>
    /// A board 0.9 m wide, with three plugs that lie in the wrong order for the colours of its sockets.
    /// </summary>
    public static Prop Switchboard()
    {
        Colour[] colours = [Palette.Tomato, Palette.Cobalt, Palette.Leaf];
        var look = new Model().Add(Panels.Plate(0.9f, 0.42f, 0.03f, Palette.Slate), new Vector3(0, 0.1f, 0));
        // For each colour, a plate behind the socket with a short strip above and below it. The
        // upper strip runs into the steel bar that joins the three columns.
        foreach (var (i, colour) in colours.Index())
            look.Add(Box(0.19f, 0.19f, 0.006f, 0.003f).At(Column(i), 0.16f, -0.031f), colour)
                .Add(Box(0.022f, 0.07f, 0.005f, 0.002f).At(Column(i), 0.345f, -0.031f), colour)
                .Add(Box(0.022f, 0.05f, 0.005f, 0.002f).At(Column(i), 0.115f, -0.031f), colour);
        look.Add(Box(0.58f, 0.022f, 0.005f, 0.002f).At(0, 0.405f, -0.031f), Palette.Steel);

        var board = Prop.Named("Switchboard").Looks(look.Floating()).Fixed(SurfaceMaterial.Metal);
        // The array is needed: a lazy query would make new plugs each time it was read. All the
        // plugs must also exist before the first socket, since each socket lists them all.
        var plugs = colours.Select((colour, i) => Plugs.MainsPlug(colour).Renamed($"Plug {i + 1}")).ToArray();
        foreach (var (i, plug) in plugs.Index())
        {
            // The shift by one column puts no plug before its own socket: plug 1 lies at column 2,
            // plug 2 at column 3 and plug 3 at column 1.
            board.AddCable(plug, Column((i + 1) % plugs.Length), colours[i].Darker());
            board.AddSocket(new(Column(i), 0.19f, -0.034f), plug, plugs).Renamed($"Socket {i + 1}");
        }
        return board.WithLamp(new(0, 0.45f, -0.03f));

        // Centred for three columns, giving -0.28, 0 and 0.28.
        static float Column(int index) => (index - 1) * 0.28f;
    }

    /// <summary>
    /// Every plug in fitting can enter the lock, but only own is handed to ElectroPlug as the
    /// matching one.
    /// </summary>
    private static Prop AddSocket(this Prop owner, Vector3 at, Prop own, Prop[] fitting)
    {
        var socket = Plugs.WallSocket(fitting.StartingWith(own)).Under(owner, at);
        var sparks = socket.Plume(
            "Sparks",
            ParticleLook.Chip,
            Palette.Lemon,
            new(0, 0.09f, -0.04f),
            rate: 40,
            speed: 0.9f,
            size: 0.014f,
            life: 0.25f,
            width: 0.08f
        );
        // The sparks wait on an inactive object, and switching it on is enough to play them.
        sparks.PlaysOnEnable = true;
        sparks.SceneObject.SetActive(false);
        return socket.With(
            new ElectroPlug
            {
                plugAttacher = own.Get<RigidbodyAttacher>(),
                socketAttacher = socket.Get<RigidbodyAttacher>(),
                wrongPlugFx = sparks,
            }
        );
    }

    /// <summary>
    /// Moves the plug under the owner and slings a rope from a gland at the foot of the wall to the
    /// end of the plug's flex. The point "Tail" repeats the last point of the tube in MainsPlug,
    /// and the rope has the tube's thickness, so the two look like one cable.
    /// </summary>
    private static void AddCable(this Prop owner, Prop plug, float x, Colour colour)
    {
        var gland = owner
            .Part(
                "Cable gland",
                new Model().Add(Box(0.05f, 0.06f, 0.06f).Centred(), Palette.Steel).Floating(),
                new(x, 0.03f, -0.04f)
            )
            .Transform;
        var tail = plug.Under(owner, new(x - 0.08f, 0.04f, -0.45f), turn: 150)
            .Point("Tail", new(0.012f, -0.026f, -0.11f));
        var cable = owner.SlingRope(gland, tail, 0.007f, colour, slack: 1);

        (float X, float Z)[] bends =
        [
            (0, -0.11f),
            (-0.3f, -0.12f),
            (-0.32f, -0.2f),
            (-0.02f, -0.22f),
            (-0.02f, -0.29f),
        ];
        // Lays the slack in folds on the floor between gland and plug, all relative to x, so that
        // cables in neighbouring columns keep the same shape.
        cable.LaidAlong(bends.Select(bend => new Vector3(x + bend.X, 0.02f, bend.Z)));

        // One limiter serves both the plug and the rope, where it goes ahead of the preprocessors
        // already there. On the switchboard the farthest socket is 0.56 m across and about 0.23 m
        // up from a gland, some 0.6 m in all and so within Reach.
        var limiter = new PlugLimitter { centerPoint = gland, limitDistance = Reach };
        cable.ropePreProcessors = [limiter, .. cable.ropePreProcessors];
        plug.With(limiter).With(new RopeActivityController { rope = cable });
    }

    private static Prop WithLamp(this Prop owner, Vector3 at) =>
        owner.With(new ElectroPlugsLogic { tvLamp = SwitchedLamps.Indicator().Under(owner, at).Get<TVLamp>() });
}
