/*
 * Builds doors that come apart under blows, and a hammer. Battered is the common base: it makes
 * the collider, the KillableDoor and one KillableDoorPart, whose fragments are sorted by distance
 * from the first hole and dealt out over the hits. Planked feeds it the torn boards of Splinters
 * and adds the unbroken door of Whole; Boarded and StaffOnly build on Planked, while Grille feeds
 * Battered with slats. NailedShut goes its own way, with kinematic planks and a
 * KitchenDestroyableDoor. Whole and Splinters have to agree on plank widths, colours and rail
 * heights, so both take them from the same constants and RailAt.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>Doors that give way to blows, and the hammer that is best at it.</summary>
public static class BatteredDoors
{
    /// <summary>
    /// Whole and Splinters both divide the width by this, and Splinters cuts each plank into Rows,
    /// so a broken door has 5 * 4 = 20 pieces.
    /// </summary>
    private const int Planks = 5;
    private const int Rows = 4;
    private const float Thickness = 0.04f;

    /// <summary>
    /// Picked by plank number modulo 3: planks 0 to 4 come out honey, oak, dark honey, honey, oak,
    /// in the whole door and in its pieces alike.
    /// </summary>
    private static readonly Colour[] Woods = [Palette.Honey, Palette.Oak, Palette.Honey.Darker(0.08f)];

    /// <summary>Boards that splinter from the middle outwards. No hit counts until <c>CanBeHitted</c> is set.</summary>
    public static Prop Boarded(float width = 0.9f, float height = 2.05f, int hits = 3) =>
        Planked(width, height, hits).Tagged<BatteredDoor>();

    /// <summary>
    /// A boarded leaf with a sign, which the first blow knocks off. The boarded part carries the
    /// <see cref="KitchenDoorTag"/>.
    /// </summary>
    public static Prop StaffOnly()
    {
        const float Width = Wall.DoorWidth,
            Height = Wall.DoorHeight;
        var door = Prop.Named("Kitchen door");
        var boarded = Planked(Width, Height, hits: 3).Tagged<KitchenDoorTag>().Under(door);
        var leaf = new Model()
            .Add(
                Shapes.Card(0.6f, 0.3f).At(0, 0.85f, -0.025f),
                Pictures.Sign("STAFF\nONLY", Palette.China, Palette.Tomato)
            )
            .Add(Shapes.Block(Width + 0.12f, Height + 0.05f, 0.01f).At(y: -0.02f), Patterns.Wood(Palette.Walnut));
        // The outline's straight edge stands at the side of the doorway, and Paired repeats it on
        // the other side.
        var splinters = new Model()
            .Add(
                Shapes.Extrusion(SplitPlank(Height), Thickness, bevel: 0.004f).At(x: Width / 2).Paired(),
                Patterns.Wood(Palette.Honey)
            )
            .Add(
                Shapes
                    .Box(0.05f, 0.09f, Thickness + 0.012f, 0.004f)
                    .Centred()
                    .Row(2, y: 1.3f)
                    .At(Width / 2 - 0.012f, 1.02f)
                    .Paired(),
                Patterns.Wood(Palette.Slate)
            )
            .Floating();
        // Kept in a variable because KitchenDoor takes the part and OpeningCover its renderer.
        var whole = door.Part("Leaf", leaf);
        return door.With(
                new KitchenDoor
                {
                    shopToKitchenDoor = whole,
                    kitchenToShopDoor = boarded,
                    shopToKitchenDoorDistanced = door.Part("Splinters", splinters).Renderer,
                }
            )
            .With(new OpeningCover(whole.Renderer));
    }

    /// <summary>Slats across the mouth of a vent. It carries the <see cref="VentDoorTag"/>.</summary>
    public static Prop Grille(float width = 0.8f, float height = 0.75f)
    {
        const int Slats = 7;
        var slat = new Model()
            .Add(
                Shapes.Box(width, height / Slats * 0.8f, 0.012f, 0.004f).Centred().Turned(x: 30),
                Palette.Steel.Glossy()
            )
            .Floating();
        // The slats differ only in height, so that alone sets their order. Counted in slats, the
        // first hole is at 0.42 * 7 = 2.94 and the rows are at 0.5, 1.5 and so on: the first blow
        // takes rows 2 and 3, the second adds 1 and 4, and the third the rest.
        var grille = Battered(
            "Vent grille",
            width,
            height,
            hits: 3,
            parent =>
                Enumerable
                    .Range(0, Slats)
                    .Select(row => parent.Part("Slat", slat, Vector3.Up * (row + 0.5f) * height / Slats).Renderer),
            chips: Palette.Steel
        );
        return grille
            .Tagged<VentDoorTag>()
            .With(
                new VentDoor
                {
                    killableDoor = grille.Get<KillableDoor>(),
                    parts = grille.SceneObject.GetAllInChildren<KillableDoorPart>(),
                }
            );
    }

    /// <summary>Nailed shut: only the <see cref="Hammer"/> opens it, at one blow.</summary>
    public static Prop NailedShut(float width = 0.9f, float height = 1.7f)
    {
        const int Strips = 3;
        var solid = new BoxCollider { Centre = Vector3.Up * height / 2, Size = new(width, height, Thickness) };
        var door = Prop.Named("Nailed door").With(solid).Fixed();
        // The boards are 12 mm narrower than their share of the width and the cross-pieces exactly
        // as wide, so gaps show between the boards while the rails run on unbroken.
        var plank = new Model()
            .Solid(
                Shapes.Box(width / Strips - 0.012f, height, Thickness / 2, 0.006f).Centred(),
                Patterns.Wood(Palette.Oak)
            )
            .Add(
                Shapes.Box(width / Strips, 0.1f, Thickness, 0.005f).Centred().Row(2, y: height * 0.6f).At(z: -0.01f),
                Patterns.Wood(Palette.Walnut)
            )
            .Add(
                Shapes.Dome(0.014f, sides: 12).Facing().Row(2, x: 0.14f).Row(2, y: height * 0.6f).At(z: -0.03f),
                Patterns.Wood(Palette.Steel)
            )
            .Floating();
        // Kinematic bodies do not yield to gravity or forces, which keeps the planks in place. At
        // a width of 0.9 their centres are at -0.3, 0 and 0.3.
        var burst = new KitchenDestroyableDoor
        {
            parts =
            [
                .. Enumerable
                    .Range(0, Strips)
                    .Select(strip =>
                        door.Part("Plank", plank, new((strip + 0.5f) * width / Strips - width / 2, height / 2, 0))
                            .With(new Rigidbody { IsKinematic = true })
                            .Rigidbody
                    ),
            ],
            killForce = 150,
            killRadius = 3,
            hitOffset = 0.3f,
        };
        // This one box spans the whole doorway, so it would still bar the way after the planks had
        // gone if it stayed enabled.
        burst.OnDoorKilled += () => solid.Enabled = false;
        return door.With(burst);
    }

    /// <summary>Thrown, it fells a <see cref="KillableDoor"/> at the first blow.</summary>
    public static Prop Hammer() =>
        Prop.Named("Hammer")
            .Looks(
                new Model()
                    .Solid(Shapes.Rod(new(0, 0.03f, -0.16f), new(0, 0.03f, 0.1f), 0.013f), Palette.Honey)
                    .Add(Shapes.Rod(new(0, 0.03f, -0.16f), new(0, 0.03f, -0.07f), 0.016f), Palette.Tomato)
                    .Solid(Shapes.Box(0.12f, 0.06f, 0.06f).At(z: 0.1f), Palette.Steel)
            )
            .Body(mass: 1.2f, InteractionObject.WoodSmall, SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.03f, -0.1f))
            .Tagged<KitchenHummer>();

    private static Prop Planked(float width, float height, int hits)
    {
        var door = Battered(
            "Boarded door",
            width,
            height,
            hits,
            parent =>
                Splinters(width, height).Select(splinter => parent.Part("Board", splinter.Look, splinter.At).Renderer)
        );
        // Battered has to run first, as it creates this part. The fragments start disabled, and
        // the unbroken door is put on the same object in their place; Grille leaves the flag
        // alone, as its slats are what is seen from the start.
        var boards = door.SceneObject.GetInChildren<KillableDoorPart>()!;
        boards.disablePartsAtStart = true;
        new Prop(boards.SceneObject).Looks(Whole(width, height));
        return door;
    }

    private static Prop Battered(
        string name,
        float width,
        float height,
        int hits,
        Func<Prop, IEnumerable<MeshRenderer>> addFragments,
        Colour? chips = null
    )
    {
        var door = Prop.Named(name);
        var solid = new BoxCollider { Centre = Vector3.Up * height / 2, Size = new(width, height, Thickness) };
        door.With(solid).Fixed().With(new KillableDoor { colliders = [solid], killHitCount = hits });

        // The explicit type matters: it turns the scene object into the Prop that addFragments and
        // With need.
        Prop boards = door.Point("Boards").SceneObject;

        // Off the floor, or the cat would see a way through before there is one.
        var firstHole = Vector3.Up * height * 0.42f;
        // Made into an array at once, because the query creates the parts as it runs and the steps
        // below read the result once for each hit.
        var fragments = addFragments(boards)
            .OrderBy(board => Vector3.Distance(board.Transform.LocalPosition, firstHole))
            .ToArray();
        // Each step lists the nearest two fragments per hit so far, those of earlier steps
        // included, and the last lists them all: three hits on 20 boards give 2, 4 and 20. Take
        // stops at the end of the array, so many hits on few fragments do not overrun it.
        boards.With(
            new KillableDoorPart
            {
                partRenderers = fragments,
                hitProgress =
                [
                    .. Enumerable
                        .Range(1, hits)
                        .Select(hit => new HitStep([.. fragments.Take(hit == hits ? fragments.Length : hit * 2)])),
                ],
                hitForce = 170,

                // From well before it, or most would fly up against the lintel.
                hitCenterOffset = -0.9f,
                _chips = boards.Burst(
                    "Chips",
                    ParticleLook.Chip,
                    (chips ?? Palette.Honey).Lighter(0.15f),
                    count: 7,
                    speed: 2.2f,
                    size: 0.035f,
                    gravity: 0.9f
                ),
            }
        );
        return door;
    }

    /// <summary>What stays at the frame: a board split along its grain, with slivers that point up and down.</summary>
    private static (float X, float Y)[] SplitPlank(float height)
    {
        // How far it reaches into the doorway in metres, at each share of its height.
        (float Reach, float Up)[] edge =
        [
            (0.055f, 0),
            (0.05f, 0.1f),
            (0.034f, 0.22f),
            (0.04f, 0.28f),
            (0.075f, 0.17f),
            (0.07f, 0.3f),
            (0.03f, 0.44f),
            (0.022f, 0.58f),
            (0.045f, 0.5f),
            (0.052f, 0.63f),
            (0.032f, 0.8f),
            (0.062f, 0.7f),
            (0.07f, 0.88f),
            (0.058f, 1),
        ];
        // Goes up the straight side and down the torn one; the edge is listed from the floor up,
        // so unreversed the outline would cross itself. At a height of 2, (0.075, 0.17) becomes
        // (-0.075, 0.34).
        return [(0, 0), (0, height), .. edge.Reverse().Select(point => (-point.Reach, point.Up * height))];
    }

    private static Model Whole(float width, float height)
    {
        var (across, door) = (width / Planks, new Model().Floating());
        // Planks are centred on their share of the width: at 0.9 they stand at -0.36, -0.18, 0,
        // 0.18 and 0.36. The rails go at the middles of the first and last rows, where Splinters
        // nails its pieces too.
        for (var plank = 0; plank < Planks; plank++)
            door.Add(
                    Shapes.Box(across, height, Thickness, 0.006f).At((plank + 0.5f) * across - width / 2),
                    Patterns.Wood(Woods[plank % Woods.Length])
                )
                .Add(Nailed(across), new Vector3((plank + 0.5f) * across - width / 2, RailAt(height, 0), 0))
                .Add(Nailed(across), new Vector3((plank + 0.5f) * across - width / 2, RailAt(height, Rows - 1), 0));
        return door;
    }

    /// <summary>A plank's share of a rail, with its nail.</summary>
    private static Model Nailed(float across) =>
        new Model()
            .Add(Shapes.Box(across, 0.09f, Thickness + 0.03f, 0.005f).Centred(), Patterns.Wood(Palette.Walnut))
            .Add(
                Shapes.Cylinder(0.0095f, Thickness + 0.037f, 0.002f, sides: 14).Centred().Facing(),
                Patterns.Wood(Palette.Slate)
            );

    private static float RailAt(float height, int row) => (row + 0.5f) * height / Rows;

    /// <summary>The same planks, each torn across along its grain, and no two at the same heights.</summary>
    private static IEnumerable<(Model Look, Vector3 At)> Splinters(float width, float height)
    {
        // The fixed seed makes doors of one size tear alike. The draws follow one another, so an
        // extra one would change the pieces after it.
        var (across, up, random) = (width / Planks, height / Rows, new SeededRandom(5));
        for (var plank = 0; plank < Planks; plank++)
        {
            var lower = Level(0);
            for (var row = 0; row < Rows; row++)
            {
                // Top and bottom stay straight; only inner edges are torn. An edge strays by up to
                // 0.22 of a row and its teeth by up to 0.26, 0.48 together, so neighbouring edges
                // keep at least 0.04 of a row between them and no board crosses itself. Larger
                // ranges would break that.
                var upper = row == Rows - 1 ? Level(height) : Torn((row + 1 + random.Range(-0.22f, 0.22f)) * up);
                // End points carry no tooth, so point 0 gives the edge's own height. The outline
                // is moved down by this middle and the part placed at it, which makes its local
                // position a fair centre for Battered to sort by.
                var middle = (lower[0].Y + upper[0].Y) / 2;
                (float, float)[] outline =
                [
                    .. lower.Concat(upper.Reverse()).Select(point => (point.X, point.Y - middle)),
                ];

                // All in one finish, for each is a draw of its own.
                var look = new Model()
                    .Add(Shapes.Extrusion(outline, Thickness), Patterns.Wood(Woods[plank % Woods.Length]))
                    .Floating();
                // RailAt measures from the floor but the model from its own middle, hence the
                // subtraction.
                if (row is 0 or Rows - 1)
                    look.Add(Nailed(across), Vector3.Up * (RailAt(height, row) - middle));
                yield return (look, new((plank + 0.5f) * across - width / 2, middle, 0));
                // The next board starts from the very same points, teeth included, so the two fit
                // without a gap.
                lower = upper;
            }
        }

        (float X, float Y)[] Level(float y) => [(-across / 2, y), (across / 2, y)];

        // Long teeth, as wood splits along its grain.
        (float X, float Y)[] Torn(float y) =>
            [
                .. Enumerable
                    .Range(0, 6)
                    .Select(i =>
                        (
                            (i / 5f - 0.5f) * across,
                            y + (i is 0 or 5 ? 0 : up * (i % 2 == 0 ? 1 : -1) * random.Range(0.08f, 0.26f))
                        )
                    ),
            ];
    }
}
