/*
 * Builds the things that keep food from the cat or take it in: a fish showcase with its key and
 * lock, a breakable cake cover and a cutting spot. Fish joins most of the private methods: Cabinet
 * makes the fixed body with Back and Garnish, Glass makes the still pane, and SlidingPane hangs a
 * second one on a joint. One KeyLock object ties the key to ShowcaseLogic, which also receives the
 * sliding body. The constants are shared by all the parts of the showcase, whose origin is on the
 * floor in its middle, with the shop at -Z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Showcases;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Glass between the cat and what it wants.</summary>
public static class Showcases
{
    // Metres.
    private const float Width = 1.8f;
    private const float Depth = 0.6f;
    private const float Height = KitchenUnits.Height;
    /// <summary>
    /// Height of the ice. The panes, the two lower ledges, the parsley and the cupboard doors all
    /// start from it.
    /// </summary>
    private const float Bed = 0.16f;
    private const float Pillar = 0.2f;
    /// <summary>
    /// Two panes, the left wall of 0.04 and the pillar fill the width exactly: 0.78 + 0.78 + 0.04 +
    /// 0.2 = 1.8. Change one and another has to give, or there will be a gap or an overlap.
    /// </summary>
    private const float Pane = 0.78f;
    private const float Front = -Depth / 2;

    /// <summary>A <see cref="Keys.DoorKey"/> that turns in its lock.</summary>
    public static Prop Key()
    {
        var key = Keys.DoorKey(Palette.Cobalt, "Showcase key");
        // The child draws the same mesh with the same materials, so that the visible key can turn
        // while the object with the body and the grip stays as it is held.
        var turning = key.Holder("Turning part")
            .With(new MeshRenderer(key.Renderer.Mesh!, key.Renderer.SharedMaterials));
        // Without this the key would be drawn twice, and a still copy would show behind the
        // turning one.
        key.Renderer.Enabled = false;
        return key.With(new ShowcaseKey { moveablePart = turning.Transform });
    }

    /// <summary>
    /// The key leaves its right pane ajar, before the paw that has turned it. Its ledges are the ice behind that pane,
    /// the ice behind the other, and its top.
    /// </summary>
    public static Prop Fish(Prop? key = null)
    {
        // Middle of the left pane, -0.47. Adding one pane's width gives the middle of the right
        // one, 0.31.
        const float Left = 0.04f - Width / 2 + Pane / 2;
        // The still pane is 0.055 behind the front and the sliding one 0.02, so their frames, 0.02
        // deep, pass each other with 15 mm to spare.
        var showcase = Prop.Named("Fish showcase")
            .Looks(Cabinet().Add(Glass(), new Vector3(Left, Bed, Front + 0.055f)))
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Bed, Left + Pane)
            .WithLedge(Bed, Left)
            .WithLedge(Height);
        // Only a key made here is put under the showcase, on the floor 0.3 before its front. A key
        // from the caller stays where the caller has placed it.
        key ??= Key().Under(showcase, new(0, 0.02f, -0.6f));

        // In the middle of the pillar, at x = 0.8, so the sliding pane never covers it.
        var keyhole = showcase.AddLock(key, new((Width - Pillar) / 2, 0.36f, Front));
        Prop barrel = keyhole.SceneObject;
        var keyLock = new KeyLock
        {
            visualLock = barrel.Part("Barrel", Keys.Keyhole(Palette.Cobalt)).Transform,
            openAngle = new(0, 0, -90),
            visualLockOpenAngle = new(0, 0, -90),
            openDuration = 0.5f,
        };
        barrel.With(keyLock);
        // The logic gets the same KeyLock that was added to the barrel, and the body of the right
        // pane, which starts 5 mm above the ice so as not to scrape on it.
        return showcase.With(
            new ShowcaseLogic
            {
                showcasePanelBodies = [SlidingPane(showcase, new(Left + Pane, Bed + 0.005f, Front + 0.02f))],
                keyLock = keyLock,
                distanceToDetectAsOpen = 0.3f,
                onOpenDistanceTarget = 0.15f,
            }
        );
    }

    /// <summary>A cover that shatters when something is thrown at it. Its ledge is inside.</summary>
    public static Prop CakeCover()
    {
        const float Side = 0.46f,
            Tall = 0.26f,
            Tray = 0.025f;
        // The tray is a prop of its own, so it and its ledge remain when the cover on it breaks.
        var stand = Prop.Named("Cake case")
            .Looks(new Model().Solid(Box(Side + 0.05f, Tray, Side + 0.05f), Palette.Brass.Glossy()))
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Tray);
        var glass = Palette.Frost.Glass(0.3f);
        // Each wall ends at 0.22 and its neighbour's inner face is at 0.225, so the panes do not
        // overlap and no corner looks doubly thick. The lid is 0.47 wide, flush with the walls'
        // outer faces.
        stand
            .Part(
                "Cake cover",
                new Model()
                    .Solid(Block(Side - 0.02f, Tall, 0.01f).At(z: Side / 2).Around(4), glass)
                    .Solid(Block(Side + 0.01f, 0.01f, Side + 0.01f).At(y: Tall + 0.001f), glass)
                    .Floating(),
                Vector3.Up * Tray
            )
            .Fixed(SurfaceMaterial.Glass)
            .Unmerged()
            .Breaks(into: 6, atSpeed: 1.5f, Palette.Frost, PartingType.BreakFromAnySurface);
        return stand.Tagged<ShowcaseBreakableLogic>();
    }

    /// <summary>
    /// A board that draws showcase food to its middle, where the ghost of <paramref name="food"/> is. One to a scene.
    /// </summary>
    public static Prop CuttingSpot(Prop? food = null)
    {
        const float Thickness = 0.03f;
        // The picture is 192 by 128 for a patch of 0.48 by 0.32, the same proportions, so the fish
        // is not stretched. The patch lies 1 mm above the wood to keep the two from flickering.
        var board = Prop.Named("Cutting spot")
            .Looks(
                new Model()
                    .Solid(Box(0.56f, Thickness, 0.4f), Patterns.Wood(Palette.Pine))
                    .Add(
                        Patch(0.48f, 0.32f).At(y: Thickness + 0.001f),
                        Sketch.Paint(
                            nameof(CuttingSpot),
                            192,
                            128,
                            page =>
                                page.Fill(Palette.Cream)
                                    .Border(3, 1.5f, Palette.Oak, 5)
                                    .Fish(50, 33, 30, Palette.Linen.Darker(0.1f))
                        )
                    )
            )
            .Fixed();
        var middle = board.Point("Middle", Vector3.Up * (Thickness + 0.003f));
        // The radius is half of the board's width of 0.56. Place, ghost and magnet all use this
        // one point, so food is drawn to the spot where it is looked for.
        middle.SceneObject.Add(new OpenPlace<ShowcaseFoodTag> { _radius = 0.28f });
        // Without a food there is no ghost, and the board works as before. The creator goes on the
        // food itself, not on the board.
        food?.With(new HologramCreator { hologramObject = KeysAndLocks.GhostOf(food, middle) });
        // The box is 0.7 wide, 0.07 more than the board on either side, so the pull begins before
        // the food is over the wood.
        board
            .AddBox("Pull", default, width: 0.7f, height: 0.6f)
            .Add(new MagneticShowcaseFoodArea { _magnetPoint = middle, _isActiveOnStart = true });
        return board;
    }

    private static ArticulationBody SlidingPane(Prop showcase, Vector3 at)
    {
        var look = Glass()
            .Add(Fittings.Handle(0.14f).Turned(z: 90).At(Pane / 2 - 0.07f, 0.3f, -0.005f), Palette.Silver.Glossy());
        // The turn lays the joint's Z axis along the pane's width. Z is then the only direction
        // left open, and the pane can slide but not lift or tip out.
        var pane = showcase.Link("Showcase pane", look, at, mass: 2).StaysAwake().Shielding().Get<ArticulationBody>();
        (pane.JointType, pane.AnchorRotation) = (ArticulationJointType.Prismatic, Quaternion.Euler(0, -90, 0));
        (pane.XMotion, pane.YMotion, pane.ZMotion) = (AxisMotion.Locked, AxisMotion.Locked, AxisMotion.Limited);
        // Fully open, the pane has moved 0.76 and stands 2 cm short of the still one, which keeps
        // it off the left wall. The drive is given damping but no stiffness, so it slows the pane
        // and does not pull it back.
        pane.ZDrive = new() { UpperLimit = Pane - 0.02f, Damping = 1 };
        return pane;
    }

    private static Model Glass()
    {
        // The underside of the top is at Height - 0.05, so a pane standing on the ice ends 1 cm
        // below it. The sliding pane is raised by 5 mm and still has 5 mm left.
        const float Tall = Height - Bed - 0.06f;
        // Used for both panes, so they carry the same marks. The glass has its front face at
        // -0.006, and streaks and prints lie at -0.007 to be drawn before it.
        return new Model()
            .Solid(Block(Pane, Tall, 0.012f), Palette.Frost.Glass(0.22f))
            // From near nothing else tells that there is glass. Some cat has tried it already.
            .Add(Gleam(-0.22f, 0.1f), Colour.White.Glass(0.2f))
            .Add(Gleam(-0.08f, 0.03f), Colour.White.Glass(0.2f))
            .Add(PawPrint(), new Vector3(-0.27f, 0.15f, -0.007f))
            .Add(PawPrint(), new Vector3(-0.17f, 0.19f, -0.007f))
            .Add(PawPrint(), new Vector3(0.1f, 0.14f, -0.007f))
            .Add(PawPrint(), new Vector3(0.24f, 0.2f, -0.007f))
            .Add(Block(0.02f, Tall, 0.02f).At(Pane / 2 - 0.01f).Paired(), Palette.Silver.Glossy());
    }

    private static Model PawPrint()
    {
        var film = Colour.White.Glass(0.32f);
        return new Model()
            .Add(Disc(0.019f).Facing(), film)
            .Add(Disc(0.0085f).Facing().At(0.0105f, 0.027f).Paired(), film)
            .Add(Disc(0.008f).Facing().At(0.028f, 0.013f).Paired(), film);
    }

    /// <summary>A slanting streak on the front of a pane.</summary>
    private static Shape Gleam(float x, float width)
    {
        // The top is shifted right by Slant, so x + width + 0.2 has to stay below about 0.37 to
        // keep off the frame. The wide streak goes from -0.22 at its foot to 0.08 at its top
        // corner.
        const float Low = 0.03f,
            High = 0.45f,
            Slant = 0.2f;
        return Extrusion([(x, Low), (x + width, Low), (x + width + Slant, High), (x + Slant, High)], 0.001f)
            .At(z: -0.007f);
    }

    /// <summary>Bunches of parsley in a row along the back, as high as that.</summary>
    private static Model Garnish(float size, int count, float z, Colour green)
    {
        const float Length = 1.5f;
        // Seeded with the count, so a row looks the same in every build, and rows of 17 and 21
        // differ. The bunches draw from one sequence in turn: an extra draw in the loop changes
        // all that come after it.
        var (row, random) = (new Model(), new SeededRandom(count));
        // The shift of -0.08 is the middle of the space between the left wall and the pillar. With
        // 17 bunches the first is at -0.79 and the last at 0.63.
        for (var i = 0; i < count; i++)
            row.Add(
                Sprays
                    .Rosette(size * random.Range(0.85f, 1.15f))
                    .Turned(z: random.Range(0f, 360f))
                    // Seen from the shop, and from above by a cat that has got in.
                    .Turned(x: random.Range(25f, 60f))
                    .Turned(y: random.Range(-60f, 60f))
                    .At(((i + 0.5f) / count - 0.5f) * Length - 0.08f, Bed + size * 0.24f, z),
                Sprays.In(green.Lighter(random.Range(0f, 0.15f)))
            );
        return row;
    }

    /// <summary>Where the butcher stands: cupboards for ice and paper, and a towel on its rail.</summary>
    private static Model Back()
    {
        const int Doors = 3;
        // Leaves 0.1 free at either end and gives each door 0.53, of which 0.03 is the gap to the
        // next. The loop centres them with i - 1, which holds for three doors only.
        const float Wide = (Width - 0.2f) / Doors;
        var model = new Model();
        for (var i = 0; i < Doors; i++)
            model.Add(
                Fittings.PanelledDoor(Wide - 0.03f, 0.5f, Palette.WhiteTile, knobSide: i == 0 ? 1 : -1),
                new Vector3((i - 1) * Wide, Bed, Depth / 2 - 0.006f),
                turn: 180
            );
        // The towel hangs from v = 1 at the rail down to v = 0. Its ripple of 4 mm fades out
        // towards the top, and the eighth power bends just the last stretch back over the rail.
        return model
            .Add(
                Fittings.Handle(1.1f, 0.008f).Turned(y: 180).At(0.1f, 0.77f, Depth / 2 - 0.006f),
                Palette.Steel.Glossy()
            )
            .Add(
                Sheet(
                        6,
                        5,
                        (u, v) =>
                            new(
                                0.4f - u * 0.3f,
                                0.79f - (1 - v) * 0.2f,
                                Depth / 2 + 0.036f + 0.004f * MathF.Cos(u * 14) * (1 - v) - 0.012f * MathF.Pow(v, 8)
                            )
                    )
                    .TwoSided(),
                Patterns.Gingham(Palette.Tomato, 0.03f)
            );
    }

    private static Model Cabinet()
    {
        var (enamel, steel) = (Palette.Cobalt.Lighter(0.25f).Glossy(), Palette.Steel.Glossy());
        // Many sizes are a few millimetres off on purpose, so that no two faces share a plane: the
        // ice is 4 mm above the base, the tiled cards stand 1.5 mm off the side walls, and the
        // sign is 2 mm before the back wall. Keep such gaps when changing a size. The larger
        // parsley stands behind the smaller.
        return new Model()
            // Dull, or its long front edge would glint in a line that is too thin to draw steadily.
            .Solid(Box(Width, Bed - 0.004f, Depth), Palette.Cobalt.Lighter(0.25f))
            .Add(Box(Width + 0.01f, 0.02f, Depth + 0.02f, 0.006f).At(y: Bed - 0.05f), steel)
            .Solid(
                Block(Width - 0.1f, Bed, Depth - 0.16f).At(z: 0.02f),
                Patterns.Dots(Palette.Frost, Palette.China, 0.05f)
            )
            .Solid(Box(0.04f, Height - 0.04f, Depth - 0.004f).At(0.021f - Width / 2), enamel)
            .Solid(Box(Pillar, Height - 0.04f, Depth - 0.004f).At((Width - Pillar) / 2 - 0.001f), enamel)
            .Solid(
                Block(Width - 0.04f, Height - 0.04f, 0.03f).At(z: Depth / 2 - 0.02f),
                Patterns.Tiles(Palette.SkyBlue.Lighter(), 0.1f)
            )
            .Solid(Box(Width, 0.05f, Depth + 0.03f).At(y: Height - 0.05f), Patterns.Brushed(Palette.Steel))
            .Add(
                Card(Depth - 0.09f, Height - Bed - 0.06f)
                    .Turned(y: -90)
                    .At(0.0425f - Width / 2, (Height + Bed - 0.06f) / 2),
                Patterns.Tiles(Palette.SkyBlue.Lighter(), 0.1f)
            )
            .Add(
                Card(Depth - 0.09f, Height - Bed - 0.06f)
                    .Turned(y: 90)
                    .At(Width / 2 - Pillar - 0.0025f, (Height + Bed - 0.06f) / 2),
                Patterns.Tiles(Palette.SkyBlue.Lighter(), 0.1f)
            )
            .Add(Back())
            .Add(Garnish(0.16f, count: 17, 0.2f, Palette.Leaf))
            .Add(Garnish(0.11f, count: 21, 0.15f, Palette.SpringGreen))
            .Add(
                Card(0.7f, 0.2f).At(-0.5f, 0.62f, Depth / 2 - 0.037f),
                Pictures.Sign("Fresh fish", Palette.Cobalt, Palette.China, 3.5f)
            );
    }
}
