/*
 * Builds garage furniture and tools from simple painted shapes. Each public method fills a Model,
 * hands it to a named Prop through Looks, and then says how that prop stands, collides and can be
 * climbed. Shapes are measured from the floor up in y, evenly about the middle in x, with the
 * front towards negative z; the pegboard alone is measured from its centre. Solid shapes are there
 * to be bumped into and Add shapes are for show, so a detail may lack collision. Ledge heights
 * repeat sums made in the model, and the two must be changed together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What a mechanic and a carpenter work at, and keep their tools in.</summary>
public static class Workbenches
{
    /// <summary>From its side, the horn to the left.</summary>
    private static readonly (float, float)[] AnvilOutline =
    [
        (-0.16f, 0),
        (0.16f, 0),
        (0.156f, 0.034f),
        (0.122f, 0.046f),
        (0.088f, 0.066f),
        (0.07f, 0.092f),
        (0.074f, 0.122f),
        (0.102f, 0.146f),
        (0.156f, 0.164f),
        (0.2f, 0.174f),
        (0.2f, 0.215f),
        (-0.15f, 0.215f),
        (-0.15f, 0.168f),
        (-0.118f, 0.152f),
        (-0.084f, 0.132f),
        (-0.07f, 0.104f),
        (-0.073f, 0.084f),
        (-0.092f, 0.064f),
        (-0.124f, 0.046f),
        (-0.156f, 0.034f),
    ];

    /// <summary>Its ledges are its shelves from the bottom up. The cat can climb it.</summary>
    public static Prop SteelRack(float width = 1.2f, int shelves = 4, Colour? paint = null)
    {
        // These three feed both the boards in the model and the WithShelves call at the end.
        // Changing one here moves what is seen and what the cat lands on together, which a number
        // typed into either place alone would not.
        const float Depth = 0.42f;
        const float Spacing = 0.52f;
        const float Lowest = 0.12f;
        // The height is the upper face of the topmost board, and there is one gap fewer than there
        // are shelves: four give 0.12 + 3 × 0.52 = 1.68. A single shelf leaves just Lowest. There
        // must be at least one, as none would make the height -0.4 and the posts shorter than
        // nothing.
        var (steel, height) = ((paint ?? Palette.Cobalt).Glossy(), Lowest + (shelves - 1) * Spacing);
        // Row spreads its copies evenly to both sides of where the shape stands, so whatever
        // repeats once per shelf starts from the middle. With four shelves that is 0.9, and the
        // offsets of ±0.26 and ±0.78 give 0.12, 0.64, 1.16 and 1.68.
        var middle = (Lowest + height) / 2;
        // Boards are 0.03 thick and set 0.03 down, so that their upper faces land exactly on the
        // shelf heights. The beams are set 0.05 down and are 0.045 tall, which ends them 0.005
        // under those faces, and the bolts sit within the beams' height. The rod runs corner to
        // corner at the back, and Paired mirrors it into a cross.
        var model = new Model()
            // The posts end just below the topmost board, or the two would flicker.
            .Solid(Box(0.04f, height - 0.005f, 0.04f, 0.006f).AtCorners(width / 2 - 0.02f, Depth / 2 - 0.02f), steel)
            // A plinth: what rolls under the lowest board stays within reach.
            .Solid(Block(width - 0.1f, Lowest - 0.03f, Depth - 0.16f).At(z: 0.06f), Palette.Charcoal)
            .Solid(
                Block(width - 0.02f, 0.03f, Depth - 0.02f).At(y: middle - 0.03f).Row(shelves, y: Spacing),
                Patterns.Wood(Palette.Pine)
            )
            .Add(
                Block(width - 0.06f, 0.045f, 0.012f)
                    .At(y: middle - 0.05f)
                    .Row(shelves, y: Spacing)
                    .Row(2, z: Depth - 0.018f),
                Palette.Orange.Glossy()
            )
            // A foot under each post, and the bolts that hold the beams.
            .Add(Box(0.06f, 0.012f, 0.06f, 0.004f).AtCorners(width / 2 - 0.02f, Depth / 2 - 0.02f), Palette.Charcoal)
            .Add(
                Cylinder(0.0085f, 0.007f, sides: 8)
                    .Facing()
                    .Row(2, y: 0.024f)
                    .At(width / 2 - 0.02f, middle - 0.027f, -Depth / 2)
                    .Row(shelves, y: Spacing)
                    .Paired(),
                Palette.Silver
            )
            .Add(
                Rod(
                        new(0.03f - width / 2, Lowest, Depth / 2 - 0.01f),
                        new(width / 2 - 0.03f, height - 0.04f, Depth / 2 - 0.01f),
                        0.008f,
                        sides: 5
                    )
                    .Paired(),
                steel
            );
        // WithShelves counts upwards from Lowest by Spacing, the same sum that placed the boards.
        // Ledge 0 is therefore the lowest board and the last one lies at the rack's full height.
        return Prop.Named("Steel rack")
            .Looks(model)
            .Fixed(SurfaceMaterial.Metal)
            .WithShelves(shelves, Lowest, Spacing, width, Depth);
    }

    /// <summary>With a vice at its right end. Its ledges are the shelf below and the top.</summary>
    public static Prop Workbench(float width = 1.8f, float height = 0.84f, Colour? paint = null)
    {
        const float Depth = 0.65f;
        // The vice's three shapes are each moved by this one vector, so it shifts as a whole. By
        // default it is (0.74, 0.84, -0.225): near the right end, on the top, towards the front.
        // The jaws are moved a second time, and the two moves add up.
        var (frame, vice) = (paint ?? Palette.Slate, new Vector3(width / 2 - 0.16f, height, 0.1f - Depth / 2));
        // The drawers hang from the top by sums of height minus something, while the lower shelf
        // stays at 0.14 whatever the height. At 0.84 the drawers' case starts at 0.605, which
        // leaves 0.43 clear above the shelf; a lower bench takes all its loss from that gap. The
        // case is a Solid without paint, so it gives collision alone and the shapes added after it
        // give the looks. It ends 0.005 under the worktop.
        var model = new Model()
            .Solid(Box(width, 0.06f, Depth).At(y: height - 0.06f), Patterns.Wood(Palette.Honey))
            .Solid(Box(0.07f, height - 0.06f, 0.07f).AtCorners(width / 2 - 0.08f, Depth / 2 - 0.07f), frame)
            .Solid(Box(width - 0.14f, 0.035f, Depth - 0.12f).At(y: 0.14f), Patterns.Wood(Palette.Oak))
            .Solid(Block(width - 0.24f, 0.14f, Depth - 0.26f).At(z: 0.08f), frame)
            // The drawers' case, with the battens that they run on. A cat jumps up against it.
            .Solid(Block(width - 0.16f, 0.17f, Depth - 0.14f).At(y: height - 0.235f))
            .Add(
                Block(width - 0.16f, 0.13f, Depth - 0.14f).At(y: height - 0.19f),
                Patterns.Wood(Palette.Oak).Darker(0.3f)
            )
            .Add(
                Box(0.05f, 0.016f, Depth - 0.16f, 0.005f).Row(5, x: (width - 0.24f) / 4).At(y: height - 0.205f),
                Patterns.Wood(Palette.Honey)
            )
            .Add(Box(width - 0.2f, 0.05f, 0.03f, 0.008f).At(y: height - 0.235f).Row(2, z: Depth - 0.14f), frame)
            .Add(
                Box(width / 2 - 0.2f, 0.1f, 0.02f).At(width / 4 - 0.06f, height - 0.175f, 0.065f - Depth / 2).Paired(),
                Palette.SafetyYellow
            )
            .Add(
                Box(0.12f, 0.018f, 0.03f, 0.006f).At(width / 4 - 0.06f, height - 0.135f, 0.045f - Depth / 2).Paired(),
                Palette.Charcoal
            )
            .Solid(Box(0.09f, 0.07f, 0.17f).At(vice), Palette.Cobalt.Glossy())
            .Add(Box(0.13f, 0.06f, 0.03f).Row(2, z: 0.07f).At(vice).At(y: 0.06f, z: -0.03f), Palette.Steel.Glossy())
            .Add(Rod(new(-0.06f, 0, -0.11f), new(0.06f, 0.08f, -0.11f), 0.007f).At(vice), Palette.Silver.Glossy());
        // The first ledge is the upper face of the lower shelf, 0.14 + 0.035. It is a plain
        // number, so it must follow if that shelf is moved or made thicker.
        return Prop.Named("Workbench").Looks(model).Fixed().WithLedge(0.175f).WithLedge(height);
    }

    /// <summary>A cabinet of drawers on castors.</summary>
    public static Prop ToolChest(float width = 0.95f, Colour? paint = null)
    {
        // The upper face of the lid, which is also the ledge: the lid starts at 0.825 and is 0.025
        // thick. The body beneath runs from 0.09 to 0.83 and so reaches 0.005 into the lid,
        // leaving no slit between them.
        const float Height = 0.85f;
        const float Depth = 0.55f;
        var colour = paint ?? Palette.Tomato;
        // The numbers for a drawer are those of the third of five, as Row spreads the others about
        // it. Fronts start at 0.13, 0.265, 0.4, 0.535 and 0.67, and at 0.12 tall they leave gaps
        // of 0.015. Hollows, lips and labels repeat by the same 0.135 and would drift off their
        // drawers if one row alone were changed. The lock at 0.76 belongs to the top drawer. The
        // hubs sit at 0.042, the default radius of Castor, which puts them in the middle of the
        // tyres.
        var model = new Model()
            .Solid(Block(width - 0.2f, 0.09f, Depth - 0.16f).At(z: 0.04f), Palette.Charcoal)
            .Solid(Box(width, Height - 0.11f, Depth, 0.02f).At(y: 0.09f), Patterns.Enamel(colour.Darker(0.2f)))
            .Add(
                Fittings.Flanks(width, Height - 0.11f, Depth, colour.Darker(0.12f)),
                new Vector3(0, (Height - 0.02f) / 2 + 0.045f, 0)
            )
            .Solid(Box(width + 0.02f, 0.025f, Depth + 0.02f).At(y: Height - 0.025f), Palette.Charcoal)
            .Add(
                Box(width - 0.07f, 0.12f, 0.02f).At(0, 0.4f, -Depth / 2).Row(5, y: 0.135f),
                Patterns.Enamel(colour.Lighter(0.05f))
            )
            // A rolled lip to pull each drawer by, in the shade of which its hollow lies.
            .Add(
                Box(width - 0.2f, 0.034f, 0.004f, 0.002f).At(0, 0.462f, -0.011f - Depth / 2).Row(5, y: 0.135f),
                colour.Darker(0.45f)
            )
            .Add(
                Box(width - 0.2f, 0.016f, 0.024f, 0.007f).At(0, 0.488f, -0.018f - Depth / 2).Row(5, y: 0.135f),
                Palette.Silver
            )
            .Add(
                Box(0.09f, 0.03f, 0.004f, 0.002f).At(0.13f - width / 2, 0.42f, -0.011f - Depth / 2).Row(5, y: 0.135f),
                Palette.Cream
            )
            .Add(
                Cylinder(0.013f, 0.008f, 0.003f, sides: 14).Facing().At(width / 2 - 0.07f, 0.76f, -0.01f - Depth / 2),
                Palette.Brass
            )
            .Add(Block(0.003f, 0.012f, 0.002f).At(width / 2 - 0.07f, 0.754f, -0.019f - Depth / 2), Palette.Ink)
            .Add(
                Tube(
                    [
                        (width / 2 - 0.01f, 0.66f, -0.18f),
                        (width / 2 + 0.045f, 0.66f, -0.18f),
                        (width / 2 + 0.045f, 0.66f, 0.18f),
                        (width / 2 - 0.01f, 0.66f, 0.18f),
                    ],
                    0.011f,
                    sides: 8
                ),
                Palette.Silver
            )
            .Add(Castor().AtCorners(width / 2 - 0.09f, Depth / 2 - 0.09f), Palette.Charcoal)
            .Add(
                Cylinder(0.02f, 0.048f, 0.004f, sides: 12)
                    .Centred()
                    .Turned(z: 90)
                    .At(y: 0.042f)
                    .AtCorners(width / 2 - 0.09f, Depth / 2 - 0.09f),
                Palette.Steel
            )
            .Add(
                Box(0.062f, 0.05f, 0.05f, 0.01f).At(y: 0.064f).AtCorners(width / 2 - 0.09f, Depth / 2 - 0.09f),
                Palette.Slate
            )
            .Glossy();
        return Prop.Named("Tool chest").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>The tyre of a castor, which stands on the floor.</summary>
    private static Shape Castor(float radius = 0.042f, float width = 0.034f) =>
        Cylinder(radius, width, width * 0.3f, sides: 20).Centred().Turned(z: 90).At(y: radius);

    /// <summary>Open, and just the size of a cat. Its ledge is inside.</summary>
    public static Prop Toolbox()
    {
        const float Width = 0.72f;
        const float Depth = 0.42f;
        // The height of the walls alone. The open lid stands on top of them, so whatever is fixed
        // to it is measured from here upwards.
        const float Height = 0.09f;
        var paint = Palette.Cobalt;
        // The lid takes Depth as its height, since it stands upright behind the box and would
        // cover it when folded down. The walls are placed by rows of two, a whole Width or Depth
        // apart, which sets them half that distance to either side of the middle.
        var model = new Model()
            .Solid(Block(Width - 0.01f, 0.015f, Depth - 0.01f), Palette.Navy)
            .Solid(Box(Width, Height, 0.015f, 0.005f).Row(2, z: Depth), paint)
            .Solid(Box(0.015f, Height, Depth, 0.005f).Row(2, x: Width), paint)
            .Add(Box(Width, Depth, 0.04f).At(0, Height, Depth / 2 + 0.015f), paint)
            .Add(Block(Width - 0.06f, Depth - 0.06f, 0.004f).At(0, Height + 0.03f, Depth / 2 - 0.007f), Palette.Navy)
            .Add(Box(0.05f, 0.05f, 0.012f, 0.004f).At(0.2f, 0.035f, -0.01f - Depth / 2).Paired(), Palette.Brass);
        // Five spanners from small to large, left to right, about the lid's centre at 0.09 + 0.21
        // = 0.3. At i = -2 the spanner hangs at x -0.23 with scale 0.81, at 0 it has 1.05, and at
        // 2 it hangs at 0.23 with 1.29. Each clip shares its spanner's x and y, so the two must
        // move together.
        for (var i = -2; i <= 2; i++)
            model
                .Add(
                    HandTools.UprightSpanner(0.012f, Palette.Navy),
                    new Vector3(i * 0.115f, Height + Depth / 2, Depth / 2 - 0.015f),
                    scale: 1.05f + i * 0.12f
                )
                // The clips that hold them in the lid.
                .Add(
                    Box(0.034f, 0.014f, 0.02f, 0.004f).At(i * 0.115f, Height + Depth / 2, Depth / 2 - 0.017f),
                    Palette.Tomato
                );
        // The model is changed in place, which is why the result can be dropped here and in the
        // loop. It comes after the loop so that the spanners and clips are already in the model.
        model.Glossy();
        // The ledge is the upper face of the floor plate, 0.015 thick, and not the rim at 0.09, so
        // the cat settles inside.
        return Prop.Named("Toolbox").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(0.015f);
    }

    /// <summary>Hangs by its middle, with tools that are only for show.</summary>
    public static Prop Pegboard(float width = 1.6f)
    {
        // The board is centred on its own origin and 0.02 thick, so its face lies at -0.01. Tools
        // are set a little before that, or they would sink into it.
        const float Front = -0.022f;
        // Saw and spanners are placed from the left edge, coil and drivers from the right, and the
        // piece at x 0.05 stays put. A wider board thus opens the gaps between the groups. Below a
        // width of about 1.07 the fourth handle, 0.39 in from the right edge, would run into the
        // head of that middle piece.
        var (left, right) = (-width / 2, width / 2);
        var model = new Model()
            .Add(
                Box(width, 0.8f, 0.02f, 0.006f).Centred(),
                Patterns.Dots(Palette.Cardboard, Palette.Walnut, spacing: 0.07f)
            )
            .Add(Box(width + 0.04f, 0.035f, 0.03f).Centred().Row(2, y: 0.8f), Palette.Slate)
            .Add(Handsaw(), new Vector3(left + 0.2f, -0.23f, Front))
            .Add(Block(0.03f, 0.32f, 0.02f).At(0.05f, -0.08f, Front), Palette.Honey)
            .Add(Box(0.15f, 0.06f, 0.04f).At(0.05f, 0.22f, Front), Palette.Charcoal)
            .Add(
                Torus(0.11f, 0.012f, sides: 28).Facing().Row(3, x: 0.012f, y: 0.012f).At(right - 0.24f, -0.2f, Front),
                Palette.Leaf
            );
        // Spanners shrink from scale 1.3 to 0.85 as they go right, and drivers shorten as they go
        // left. A blade loses 0.025 of length and starts 0.025 higher each time, so that it still
        // ends at 0.2 where its handle begins: 0.04 + 0.16 for the first, 0.115 + 0.085 for the
        // last. The count may not exceed the colours in Palette.Brights, which i indexes.
        for (var i = 0; i < 4; i++)
            model
                .Add(
                    HandTools.UprightSpanner(0.01f, Palette.Cardboard),
                    new Vector3(left + 0.14f + i * 0.11f, 0.14f + i * 0.02f, Front),
                    scale: 1.3f - i * 0.15f
                )
                .Add(Cylinder(0.018f, 0.1f, sides: 6).At(right - 0.12f - i * 0.09f, 0.2f, Front), Palette.Brights[i])
                .Add(
                    Block(0.008f, 0.16f - i * 0.025f, 0.008f).At(right - 0.12f - i * 0.09f, 0.04f + i * 0.025f, Front),
                    Palette.Silver
                );
        // Nothing in the model is Solid, so the tools and the board are looks alone.
        return Prop.Named("Pegboard").Looks(model.Floating()).Fixed().Shadowless();
    }

    /// <summary>Teeth down, with its grip to the left.</summary>
    private static Model Handsaw()
    {
        const int Teeth = 24;
        // The two ends of the line that the teeth hang from. It rises slightly towards the toe,
        // and the toe shares its x of 0.42 with the next corner of the outline, which makes the
        // blade's tip upright.
        var (heel, toe) = (new Vector2(0.015f, -0.055f), new Vector2(0.42f, -0.022f));
        // Two points a tooth and one to finish, 49 in all. Even points lie on the line and odd
        // ones 0.012 below it, so that the row begins and ends exactly on heel and toe. The 2f
        // matters: i / 48 in whole numbers would be 0 until the last point, and the teeth would
        // all fall on the heel.
        var edge = Enumerable
            .Range(0, Teeth * 2 + 1)
            .Select(i => Vector2.Lerp(heel, toe, i / (Teeth * 2f)) + new Vector2(0, i % 2 == 0 ? 0 : -0.012f));
        // The outline runs along the teeth from heel to toe and then returns over the back, the
        // same way round as AnvilOutline. The corners must stay in that order, or the edges would
        // cross. The grip's tube ends on the point where it began, which closes the loop.
        return new Model()
            .Add(
                Extrusion([.. edge.Select(at => (at.X, at.Y)), (0.42f, 0.02f), (0, 0.06f), (-0.02f, 0)], 0.004f),
                Palette.Silver
            )
            .Add(
                Tube(
                    [
                        (0.02f, -0.05f, 0),
                        (0.025f, 0.005f, 0),
                        (0.03f, 0.065f, 0),
                        (-0.02f, 0.07f, 0),
                        (-0.075f, 0.055f, 0),
                        (-0.085f, 0, 0),
                        (-0.07f, -0.055f, 0),
                        (-0.025f, -0.062f, 0),
                        (0.02f, -0.05f, 0),
                    ],
                    0.014f,
                    steps: 3,
                    sides: 10
                ),
                Palette.Orange
            )
            .Add(
                Cylinder(0.007f, 0.004f, 0.001f, sides: 12).Facing().Row(2, y: 0.05f).At(0.024f, 0.005f, -0.013f),
                Palette.Brass
            );
    }

    /// <summary>The board on which the mechanic slides under the car.</summary>
    public static Prop Creeper() =>
        Prop.Named("Creeper")
            .Looks(
                new Model()
                    .Add(Box(0.36f, 0.03f, 0.8f).At(y: 0.05f), Patterns.Weave(Palette.Tomato))
                    .Add(Blob(0.28f, 0.06f, 0.16f, squareness: 0.6f).At(0, 0.09f, 0.28f), Palette.Charcoal)
                    .Add(Castor(0.027f, 0.02f).AtCorners(0.14f, 0.33f), Palette.Charcoal)
                    .Add(Box(0.034f, 0.02f, 0.03f, 0.005f).At(y: 0.036f).AtCorners(0.14f, 0.33f), Palette.Steel)
                    .Add(Box(0.022f, 0.012f, 0.74f, 0.004f).At(y: 0.045f).Row(2, x: 0.24f), Palette.Slate)
                    .Solid(Block(0.36f, 0.08f, 0.8f))
            )
            .Body(3)
            // His feet would tread it through the floor.
            .With(creeper => creeper.Get<Rigidbody>().ExcludedLayers |= LayerMask.Of(GameLayers.Character))
            .With(OnCastors);

    /// <summary>
    /// Makes the creeper glide. Its tyres are only looks; what touches the floor is the one solid
    /// block, which reaches from the floor to the board's upper face at 0.08. The slipperiness
    /// therefore has to be given to the collider. Creeper calls for this after Looks, since the
    /// colliders come from the model.
    /// </summary>
    private static void OnCastors(Prop board)
    {
        // Minimum makes the lower friction of the two touching surfaces count, so even a rough
        // floor gives no more than 0.02. With an average, the floor's own friction would still
        // hold the board back.
        foreach (var solid in board.SceneObject.GetAll<Collider>())
            solid.Material = new PhysicsMaterial
            {
                StaticFriction = 0.02f,
                DynamicFriction = 0.02f,
                FrictionCombine = MaterialCombine.Minimum,
            };
    }

    /// <summary>Boards across two trestles, one jump high.</summary>
    public static Prop Trestles(float length = 2)
    {
        const float Height = 0.42f;
        // The leg is tilted while its foot is at the origin and moved out afterwards, so the foot
        // stays on the floor at z -0.3 and the top leans inwards. Around then adds the opposite
        // leg half a turn away. In the other order the tilt would swing the foot off the floor as
        // well.
        var legs = Box(0.05f, Height - 0.04f, 0.05f).Turned(x: 16).At(z: -0.3f).Around(2);
        // Trestles stand 0.25 in from each end, so the length must be well over 0.5. The three
        // boards are 0.19 wide and 0.2 apart, which leaves gaps of 0.01; one solid slab covers the
        // lot, so that no paw meets a gap.
        var model = new Model()
            .Solid(legs.Row(2, x: length - 0.5f), Palette.SafetyYellow)
            .Add(Box(0.07f, 0.07f, 0.7f).At(y: Height - 0.11f).Row(2, x: length - 0.5f), Palette.Charcoal)
            .Add(Box(length, 0.04f, 0.19f, 0.006f).Row(3, z: 0.2f).At(y: Height - 0.04f), Patterns.Wood(Palette.Pine))
            .Solid(Block(length, 0.04f, 0.6f).At(y: Height - 0.04f));
        return Prop.Named("Trestles").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>
    /// The ledge at 0.82 is the upper face of the table, 0.78 + 0.04, and is shifted forward, away
    /// from the column. The spindle ends at 0.98, which leaves 0.16 above the table. The head is
    /// not Solid, while base, column and table are. The three feed handles are spread around an
    /// upright axis and then tipped by 90 degrees to turn at the head's side; their knobs go
    /// through the same steps from the rod's far end, so both must be changed alike.
    /// </summary>
    public static Prop PillarDrill() =>
        Prop.Named("Pillar drill")
            .Looks(
                new Model()
                    .Solid(Box(0.4f, 0.06f, 0.55f, 0.02f), Patterns.Enamel(Palette.Forest))
                    .Add(
                        Cylinder(0.017f, 0.014f, 0.003f, sides: 6).AtCorners(0.155f, 0.225f).At(y: 0.058f),
                        Palette.Silver
                    )
                    .Add(Box(0.02f, 0.003f, 0.26f, 0.001f).Row(2, x: 0.14f).At(0, 0.0595f, -0.1f), Palette.Ink)
                    // The column, with the rack that its table climbs by.
                    .Solid(Cylinder(0.04f, 1.35f, sides: 28).At(z: 0.18f), Palette.Silver)
                    .Add(Cylinder(0.064f, 0.06f, 0.012f, sides: 28).At(0, 0.055f, 0.18f), Palette.Forest)
                    .Add(Block(0.016f, 0.62f, 0.012f).At(0, 0.13f, 0.138f), Palette.Steel)
                    .Add(Block(0.016f, 0.009f, 0.012f).Row(30, y: 0.02f).At(0, 0.44f, 0.128f), Palette.Slate)
                    .Solid(Box(0.32f, 0.04f, 0.42f, 0.012f).At(0, 0.78f, 0.02f), Patterns.Brushed(Palette.Steel))
                    .Add(Block(0.018f, 0.0022f, 0.2f).Row(2, x: 0.16f).At(0, 0.8195f, -0.06f), Palette.Ink)
                    .Add(Cylinder(0.062f, 0.075f, 0.012f, sides: 28).At(0, 0.735f, 0.18f), Palette.Slate)
                    .Add(Rod(new(0.05f, 0.77f, 0.18f), new(0.12f, 0.77f, 0.18f), 0.01f, sides: 10), Palette.Silver)
                    .Add(Rod(new(0.12f, 0.775f, 0.18f), new(0.12f, 0.69f, 0.18f), 0.007f, sides: 8), Palette.Silver)
                    .Add(Rod(new(0.115f, 0.69f, 0.18f), new(0.16f, 0.69f, 0.18f), 0.012f, sides: 10), Palette.Charcoal)
                    .Add(Box(0.22f, 0.26f, 0.55f, 0.06f).At(0, 1.25f, 0.04f), Patterns.Enamel(Palette.Leaf))
                    .Add(Box(0.2f, 0.06f, 0.5f, 0.025f).At(0, 1.49f, 0.04f), Palette.Forest)
                    .Add(Cylinder(0.026f, 0.008f, 0.003f, sides: 20).Facing().At(0.045f, 1.4f, -0.233f), Palette.Lemon)
                    .Add(Cylinder(0.019f, 0.018f, 0.005f, sides: 20).Facing().At(0.045f, 1.4f, -0.236f), Palette.Tomato)
                    .Add(Box(0.075f, 0.04f, 0.004f, 0.0015f).At(-0.045f, 1.38f, -0.235f), Palette.Cream)
                    .Add(
                        Lathe([(0, 0.98f), (0.008f, 1), (0.008f, 1.1f), (0.032f, 1.13f), (0.032f, 1.26f)], sides: 18)
                            .At(z: -0.12f),
                        Palette.Silver
                    )
                    .Add(
                        Rod(Vector3.Zero, new(0, -0.04f, 0.2f), 0.008f).Around(3).Turned(z: 90).At(0.12f, 1.34f),
                        Palette.Silver
                    )
                    .Add(
                        Sphere(0.028f, sides: 14).At(0, -0.04f, 0.2f).Around(3).Turned(z: 90).At(0.12f, 1.34f),
                        Palette.Tomato
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(0.82f, z: -0.06f);

    /// <summary>On a stump, as high as a smith wants it and too high for a cat.</summary>
    public static Prop Anvil()
    {
        // Everything of the anvil is measured from here, and so is the solid block, which ends at
        // 0.55 + 0.215 = 0.765 where AnvilOutline has its highest point. The two hoops are not:
        // they stay at 0.08 and 0.44 and must remain below this height.
        const float Stump = 0.55f;
        // The horn is turned upright and then laid over by 84 degrees towards negative x. Those 6
        // degrees short of level lift its tip by about 0.018 over its length of 0.174. No ledge is
        // given, so the top is not offered as a place to jump to.
        return Prop.Named("Anvil")
            .Looks(
                new Model()
                    .Add(Cylinder(0.2f, Stump, 0.02f, sides: 32), Patterns.Bark(Palette.Oak.Darker(0.15f)))
                    .Add(Cylinder(0.205f, 0.035f, 0.004f, sides: 32).At(y: 0.26f).Row(2, y: 0.36f), Palette.Slate)
                    // Up to the top in one: a cat would slip off the stump's rim.
                    .Solid(Block(0.38f, Stump + 0.215f, 0.32f))
                    .Add(Disc(0.188f, sides: 32).At(y: Stump + 0.002f).MappedFromAbove(), YearRings)
                    .Add(Extrusion(AnvilOutline, 0.15f, 0.01f).At(y: Stump), Palette.Slate.Glossy())
                    .Add(Box(0.345f, 0.01f, 0.142f, 0.004f).At(0.027f, Stump + 0.212f), Patterns.Brushed(Palette.Steel))
                    .Add(Block(0.022f, 0.0012f, 0.022f).At(0.165f, Stump + 0.2215f), Palette.Ink)
                    // Its horn, blunted by years of hammering.
                    .Add(
                        Lathe(
                                [
                                    (0, 0),
                                    (0.047f, 0),
                                    (0.045f, 0.04f),
                                    (0.037f, 0.09f),
                                    (0.024f, 0.14f),
                                    (0.012f, 0.168f),
                                    (0, 0.174f),
                                ],
                                sides: 20
                            )
                            .Turned(z: 84)
                            .At(-0.14f, Stump + 0.172f),
                        Palette.Slate.Glossy()
                    )
            )
            .Fixed(SurfaceMaterial.Metal);
    }

    /// <summary>The end of a log that was sawn through.</summary>
    private static ImageTexture YearRings =>
        Sketch.Paint(
            nameof(YearRings),
            512,
            512,
            page =>
            {
                // Later strokes cover earlier ones, so the bare wood comes first, then the rings,
                // and the cracks and saw marks last.
                page.Fill(Palette.Pine);
                // Draws from the bark inwards by random steps, which gives between 11 and 23
                // rings. The last term moves the centre left as the rings shrink, by 0.18 at
                // radius 47 and 2.7 at radius 5, so that the heart lies off the middle as in a
                // real trunk. The step must stay above zero, or the loop would not end.
                for (var radius = 47f; radius > 2; radius -= page.Random.Range(2f, 4.2f))
                    page.Oval(
                        50 + page.Random.Range(-0.7f, 0.7f) - (50 - radius) * 0.06f,
                        50 + page.Random.Range(-0.7f, 0.7f),
                        radius,
                        radius * 0.97f,
                        Palette.Honey.Darker(page.Random.Range(0f, 0.18f)),
                        page.Random.Range(0.5f, 1.2f)
                    );
                // The cracks spread from x 47 and not 50, because that is about where the smallest
                // rings have drifted to. The small turn allowed to the saw marks keeps them nearly
                // parallel, as one blade would leave them.
                page.Around(47, 50, 5, crack => crack.Path("M1 0 L14 -0.5 L31 0.9 L14 0.7 Z", Palette.Walnut))
                    .Scatter(160, 12, saw => saw.Line(-9, 0, 9, 0.4f, Palette.Cream.WithAlpha(0.3f), 0.3f), maxTurn: 4);
            }
        );
}
