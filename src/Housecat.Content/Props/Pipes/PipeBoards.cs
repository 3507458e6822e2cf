/*
 * Builds the pipe puzzle: a board with a cell for each entry of Route, the pipe pieces, a valve,
 * three lamps, a gauge and a gate. Waterworks makes every socket first, then links each to its
 * neighbours and seats or scatters the pieces, and only then wires the valve and the end of the
 * route. Slots and pieces both list their directions in the order of Sides, so that order has to
 * stay the same throughout. In play the valve's activation calls StartFlow on the first cell, and
 * its deactivation calls the particle stopper.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The pipe puzzle.</summary>
public static class PipeBoards
{
    // Metres.
    private const float Cell = 0.24f;
    /// <summary>
    /// Used as a radius. Joints and collars are 1.35 times as thick, about 0.047 m, and PlaceOf
    /// stands the pieces off the board by enough to clear that.
    /// </summary>
    private const float Bore = 0.035f;

    /// <summary>Up, right, down, left.</summary>
    private static readonly (int X, int Y)[] Sides = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    /// <summary>
    /// From the valve to the last cell: where each piece belongs, its open sides, and whether it has fallen off.
    /// </summary>
    private static readonly (int X, int Y, string Open, bool IsLoose)[] Route =
    [
        (0, 0, "R", false),
        (1, 0, "LU", true),
        (1, 1, "DR", false),
        (2, 1, "LR", true),
        (3, 1, "LD", false),
        (3, 0, "UR", true),
        (4, 0, "L", false),
    ];

    /// <summary>
    /// A board 1.6 m wide for the foot of a wall, with a gate 0.8 m wide on its right. Three pieces lie before it: drop
    /// each at its cell and use the valve.
    /// </summary>
    public static Prop Waterworks()
    {
        // The board's face is at z = -0.05. The post centred on x = 1.63 begins at 1.6, where the
        // gate ends, and the two rods bring a pipe up from the floor, past the valve and into the
        // first cell.
        var look = new Model()
            .Solid(Box(1.6f, 0.95f, 0.05f).At(0, 0, -0.025f), Patterns.Brushed(Palette.Teal.Darker()))
            .Add(
                Dome(0.013f, sides: 10).Facing().Row(9, x: 0.188f).Row(2, y: 0.87f).At(0, 0.475f, -0.05f),
                Palette.Steel
            )
            .Add(Rod(new(-0.68f, 0.3f, -0.08f), new(-0.48f, 0.3f, -0.08f), Bore * 0.7f), Palette.Steel)
            .Add(Rod(new(-0.68f, 0, -0.08f), new(-0.68f, 0.3f, -0.08f), Bore * 0.7f), Palette.Steel)
            .Solid(Box(0.06f, 0.95f, 0.08f).At(1.63f, 0, -0.04f), Palette.Teal.Darker());
        // Each frame is 1 cm narrower than its cell, so neighbours do not touch. It is half sunk
        // in the board with its front at z = -0.056, and the card lies 1 mm before that so that
        // the two surfaces do not flicker.
        foreach (var cell in Route)
            look.Add(
                    Box(Cell - 0.01f, Cell - 0.01f, 0.012f, 0.005f).Centred().At(PlaceOf(cell.X, cell.Y).WithZ(-0.05f)),
                    Palette.Steel
                )
                .Add(Card(Cell - 0.035f, Cell - 0.035f).At(PlaceOf(cell.X, cell.Y).WithZ(-0.057f)), Recess);
        var board = Prop.Named("Pipe board").Looks(look).Fixed(SurfaceMaterial.Metal);

        // The sockets come first, so that each is kept clear of the board alone.
        var slots = Route.ToDictionary(cell => (cell.X, cell.Y), cell => board.AddCell(PlaceOf(cell.X, cell.Y)));
        // Takes a pair of socket and plug for each cell, the seated pieces included, so a loose
        // piece counts as right in one socket only.
        var solution = board.SceneObject.Add(new PipeCompleteLogic());
        foreach (var (i, (x, y, open, isLoose)) in Route.Index())
        {
            var (slot, piece) = (slots[(x, y)], Piece(open, isLoose));
            // A side with no cell on the route gets null. Cell (1, 0) has (1, 1) above and (0, 0)
            // on its left, and null for right and down.
            slot.UpRightDownLeft = [.. Sides.Select(side => slots.GetValueOrDefault((x + side.X, y + side.Y)))];
            // Loose pieces are entries 1, 3 and 5, which puts them at x = 0.44, 0 and -0.44: the
            // piece for the left of the board lies on the right. At a height of 0.085 their hulls,
            // 0.16 m high, start just off the floor.
            piece.Under(board, isLoose ? new((3 - i) * 0.22f, 0.085f, -0.55f) : PlaceOf(x, y));
            slot.Socket!._attachOnStart = isLoose ? null : piece.Get<SpringPlug>();
            solution._correctSockets.Add(new(slot.Socket, piece.Get<SpringPlug>()));
        }

        // The route's order matters here: its first entry is where the water enters and its last
        // is the end that PipeLogic watches.
        var (valve, last) = (board.AddValve(), slots[(Route[^1].X, Route[^1].Y)]);
        last.SceneObject.Add<PipeEndTag>();
        valve.OnActivation += slots[(Route[0].X, Route[0].Y)].StartFlow;
        // Has to come after the loop, because the search finds the segments among the board's
        // children, and the pieces are put there by the loop.
        valve.OnDeactivation += board
            .SceneObject.Add(new PipeParticleStopper { Pipes = board.SceneObject.GetAllInChildren<PipeSegment>() })
            .Stop;
        return board.With(
            new PipeLogic
            {
                _endPipeSlot = last,
                _doorAnimator = board.AddGate(),
                _lightsRenderers =
                [
                    .. Enumerable.Range(0, 3).Select(i => board.AddLamp(new(0.05f + i * 0.14f, 0.8f, -0.05f))),
                ],
                _arrow = board.GaugeAboutX("Pressure gauge", new(-0.25f, 0.8f, -0.05f), 0.1f),
                _valveActivator = valve,
                soundCenter = board.Point("Steam", new(0, 0.4f, -0.1f)),
            }
        );
    }

    /// <summary>A pale plate set back in its frame, with a cross to centre a pipe by.</summary>
    private static Texture Recess =>
        Sketch.Icon(
            nameof(Recess),
            page =>
                page.Fill(Palette.Frost, Palette.PowderBlue)
                    .Path("M50 12 V88 M12 50 H88", Palette.Cobalt.WithAlpha(0.2f), 2)
                    .Circle(50, 50, 24, Palette.Cobalt.WithAlpha(0.2f), outline: 2)
                    .Box(0, 0, 100, 9, Palette.Ink.WithAlpha(0.22f))
                    .Box(0, 0, 7, 100, Palette.Ink.WithAlpha(0.16f))
        );

    /// <summary>
    /// Centre of a cell in the board's space. Cell (0, 0) is at x = -0.42, y = 0.3 and cell (4, 0)
    /// at x = 0.54. With z = -0.105 the back of a collar comes to about -0.058, barely in front of
    /// the card at -0.057.
    /// </summary>
    private static Vector3 PlaceOf(int x, int y) => new((x - 2) * Cell + 0.06f, 0.3f + y * Cell, -0.105f);

    /// <summary>Nothing turns a held piece, so a cell has one pose.</summary>
    private static PipeSlot AddCell(this Prop board, Vector3 at)
    {
        // A radius of 0.11 is less than half a cell, so the reaches of two neighbouring sockets do
        // not overlap. Keep it below 0.12 if the cells change.
        var socket = board.AddSpringSocket(SpringSocket.SocketType.Pipe, at, Quaternion.Identity);
        (socket.Radius, socket.AttachPoint) = (0.11f, new Prop(socket.SceneObject).Point("Seat"));
        socket.Offset = new(0.02f, 0, -0.08f);
        socket.SceneObject.Add<PipeSlotSpringSocketSound>();
        socket.SceneObject.Add(new AttachPointSnapRotator { Socket = socket, SnapTransforms = [socket.Transform] });
        return socket.SceneObject.Add(new PipeSlot { Socket = socket });
    }

    /// <param name="isLoose">The others sit right, so no paw can pull them out by mistake.</param>
    private static Prop Piece(string open, bool isLoose)
    {
        // The hull is the same block whichever sides are open, and at 0.16 m it leaves room
        // between pieces in neighbouring cells.
        var look = new Model().Add(Sphere(Bore * 1.35f), Palette.Copper).Solid(Block(0.16f, 0.16f, 0.09f).Centred());
        // Keeps four entries, with null for a closed side, so that an index still means up, right,
        // down or left further on. "DR" gives null, (1, 0), (0, -1), null; the order of the
        // letters in the text does not matter.
        var mouths = Sides
            .Select((side, i) => open.Contains("URDL"[i]) ? new Vector3(side.X, side.Y, 0) : (Vector3?)null)
            .ToArray();
        foreach (var mouth in mouths.OfType<Vector3>())
        {
            // The cylinders are made along +Y from the middle of the piece, then turned to the
            // mouth. The collar is raised before the turn and ends at 0.118 m, 2 mm short of the
            // cell's edge, so joined pieces meet without overlapping.
            var turn = Quaternion.FromTo(Vector3.Up, mouth);
            look.Add(Cylinder(Bore, Cell / 2 - 0.01f).Turned(turn), Palette.Copper)
                .Add(Cylinder(Bore * 1.35f, 0.022f, 0.005f).At(y: Cell / 2 - 0.024f).Turned(turn), Palette.Brass);
        }

        var piece = Prop.Named($"Pipe {open}")
            .Looks(look.Glossy().Floating())
            .Body(0.6f, material: SurfaceMaterial.Metal)
            .AsSpringPlug(SpringSocket.SocketType.Pipe);
        // Held near the aim, or it would be dropped at the cell beside the one that the cat looks at.
        if (isLoose)
            piece.Grabbable(grip: new(0.07f, -0.05f, -0.04f));
        // Runs once the piece exists, since Spray adds to it. The flags and the particles below
        // are read from this one array, so a side is open exactly when it has a spray.
        var sprays = Array.ConvertAll(mouths, mouth => mouth is { } way ? Spray(way) : null);
        return piece.With(
            new PipeSegment
            {
                _up = sprays[0] is not null,
                _right = sprays[1] is not null,
                _down = sprays[2] is not null,
                _left = sprays[3] is not null,
                _upParticle = sprays[0],
                _rightParticle = sprays[1],
                _downParticle = sprays[2],
                _leftParticle = sprays[3],
            }
        );

        // Sets the spray on the cell's edge, 0.12 m from the middle and just past the collar, and
        // tilts it about 27 degrees out of the plane of the board.
        ParticleSystem Spray(Vector3 way) =>
            piece.Plume(
                "Spray",
                ParticleLook.Puff,
                Palette.SkyBlue.Lighter(),
                way * Cell / 2,
                rate: 50,
                speed: 0.9f,
                size: 0.06f,
                life: 0.4f,
                width: Bore,
                Quaternion.LookRotation(way + Vector3.Back * 0.5f)
            );
    }

    /// <summary>
    /// The wheel sits where the two rods of the board meet. The "Open" point has the wheel's place
    /// and starting pose but for half a turn about its own Y axis, so a change to the wheel's pose
    /// has to be made in both.
    /// </summary>
    private static ValveActivator AddValve(this Prop board)
    {
        var at = new Vector3(-0.68f, 0.3f, -0.1f);
        var wheel = board
            .Knob("Valve", ControlLooks.Crank(Palette.Tomato, 0.085f), at, Links.OnFront, degrees: 180)
            .GoesRound();
        return board.SceneObject.Add(
            new ValveActivator
            {
                Valve = wheel.Transform,
                ActivationDirection = board.Point("Open", at, Links.OnFront * Quaternion.Euler(0, 180, 0)),
            }
        );
    }

    /// <summary>
    /// Each call makes a new material for the dome, so that a change to one lamp's material does
    /// not show on the other two.
    /// </summary>
    private static Renderer AddLamp(this Prop board, Vector3 at) =>
        board
            .Part(
                "Lamp",
                new Model()
                    .Add(Cylinder(0.05f, 0.012f, 0.004f).Facing(), Palette.Steel)
                    .Add(Dome(0.038f).Facing().At(z: -0.012f), new Material(BuiltInShaders.Toon, Palette.Charcoal))
                    .Floating(),
                at
            )
            .Renderer;

    /// <summary>
    /// The holder's x of 1.2 is the middle of the opening, which runs from the board's edge at 0.8
    /// to the post at 1.6.
    /// </summary>
    private static Animator AddGate(this Prop board)
    {
        var gate = board.Holder("Gateway", new(1.2f, 0, -0.03f)).Tagged<SewingGatesTag>();
        gate.Part(
            "Gate",
            new Model()
                .Solid(Block(0.8f, 0.85f, 0.03f))
                .Add(Cylinder(0.012f, 0.85f).Row(8, x: 0.1f), Palette.Slate)
                .Add(Box(0.8f, 0.04f, 0.035f).Row(2, y: 0.6f).At(y: 0.4f), Palette.SafetyYellow)
                .Glossy()
        );
        // The clip finds what it moves by name, so "Gate" has to match the part above. The gate
        // goes up 0.7 m of its 0.85 m in 1.2 seconds.
        var rise = new ClipBuilder("Rise")
            .Key(0, Pose.Rest)
            .Then(1.2f, Pose.Rest.Move("Gate", y: 0.7f), Ease.InOutSine)
            .Once();
        // Shut holds until the trigger "Open" is set. No transition leads back, so the gate stays
        // up once raised.
        return gate.Animated(layer =>
            layer.State(ClipBuilder.Still("Shut", Pose.Rest)).To(layer.State(rise), 0).OnTrigger("Open")
        );
    }
}
