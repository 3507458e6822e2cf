/*
 * Builds a greenhouse as one prop with children, and a separate prop for what lies under its
 * staging. Greenhouse joins a solid frame and fixed glass for the back, left end and roof to
 * single panes and a door that can break. They all take their measures from the constants below,
 * with the front at negative Z and the door in the middle bay. Door prepares its own breaking: it
 * makes the whole sheet, the hidden shards and the clip of their fall, and hands them to
 * GreenhouseGlassLogic.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Showcases;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A greenhouse, one to a scene.</summary>
public static class Greenhouses
{
    // Metres.
    private const float Bay = 0.8f;
    /// <summary>
    /// Five bays by three, both odd, so that one bay lies in the middle of each side. The lists of
    /// bays in Greenhouse and the counts of posts, rafters and gleams repeat these numbers by hand
    /// and must change with them.
    /// </summary>
    private const float Width = Bay * 5;
    private const float Depth = Bay * 3;
    private const float Plinth = 0.2f;
    private const float Eaves = 1.7f;
    private const float Rise = 0.7f;
    private const float Bar = 0.05f;

    private const int Shards = 9;

    private static Finish Glazing => Palette.SkyBlue.Glass(0.35f);

    /// <summary>
    /// Its glass door is stuck until a blow shatters it. The panes of its front and its right end break too.
    /// </summary>
    public static Prop Greenhouse()
    {
        var house = Prop.Named("Greenhouse").Looks(Frame()).Fixed().Tagged<ShowcaseBreakableLogic>();
        house.Part("Glazing", FixedGlass()).Shadowless();
        // Bay 0 is left out because the door stands there. The others are centred at 0.8 and 1.6
        // to either side and rest on the plinth.
        foreach (var bay in (int[])[-2, -1, 1, 2])
            Pane().Under(house, new(bay * Bay, Plinth, -Depth / 2));
        foreach (var bay in (int[])[-1, 0, 1])
            Pane().Under(house, new(Width / 2, Plinth, bay * Bay), turn: 90);
        Door().Under(house, new(0, 0, -Depth / 2));
        return house;
    }

    /// <summary>
    /// Narrower than a bay by one bar, so that it fits between two posts: 0.75 wide and 1.5 high.
    /// </summary>
    private static Prop Pane() =>
        SlingshotRange.Pane(Bay - Bar, Eaves - Plinth).Tagged<GreenhouseGlassTargetTag>().Shadowless();

    /// <summary>
    /// The front plinth is two blocks, each running from 0.4 to 2.06 on its side, which leaves a
    /// doorway one bay wide. The end plinths are shorter by 0.12, so they fit between front and
    /// back without overlapping. Six posts in a row stand on the lines between bays, and AtCorners
    /// adds the inner posts of both ends.
    /// </summary>
    private static Model Frame()
    {
        var (bricks, post) = (Patterns.Bricks(Palette.Terracotta), Block(Bar, Eaves, Bar));
        // The length of the slope from ridge to eaves, by Pythagoras: 1.2 along and 0.7 down give
        // about 1.39. The roof glass uses the same sum.
        var rafter = Block(Bar, Bar, new Vector2(Depth / 2, Rise).Length());
        return new Model()
            .Add(Patch(Width, Depth).At(y: 0.004f), Patterns.Paving(Palette.Terracotta.Lighter()))
            .Solid(Block(Width + 0.12f, Plinth, 0.12f).At(z: Depth / 2), bricks)
            .Solid(Block(Bay * 2 + 0.06f, Plinth, 0.12f).At(Bay * 1.5f + 0.03f, 0, -Depth / 2).Paired(), bricks)
            .Solid(Block(0.12f, Plinth, Depth - 0.12f).Row(2, x: Width), bricks)
            .Solid(post.Row(6, x: Bay).Row(2, z: Depth), Palette.China)
            .Solid(post.AtCorners(Width / 2, Bay / 2), Palette.China)
            .Add(Block(Width + 0.08f, Bar, 0.08f).Row(2, z: Depth).At(y: Eaves), Palette.China)
            .Add(Block(0.08f, Bar, Depth - 0.08f).Row(2, x: Width).At(y: Eaves), Palette.China)
            .Add(Slopes(rafter).Row(6, x: Bay), Palette.China)
            .Add(Block(Width + 0.1f, 0.08f, 0.08f).At(y: Eaves + Rise), Palette.Forest)
            .Add(Cone(0.04f, 0.25f, sides: 5).At(Width / 2, Eaves + Rise + 0.08f).Paired(), Palette.Forest);
    }

    /// <summary>
    /// The two walls appear twice, once as bare solids and once as misted glass coloured by height,
    /// while roof and gables do both in one call. The gleams stand 0.008 from the middle of a sheet
    /// whose half thickness is 0.006, so they lie just clear of its outer face.
    /// </summary>
    private static Model FixedGlass() =>
        new Model()
            .Solid(Block(Width, Eaves - Plinth, 0.012f).At(0, Plinth, Depth / 2))
            .Solid(Block(0.012f, Eaves - Plinth, Depth).At(-Width / 2, Plinth))
            .Add(Block(Width, Eaves - Plinth, 0.012f).At(0, Plinth, Depth / 2), Misted, Clearing)
            .Add(Block(0.012f, Eaves - Plinth, Depth).At(-Width / 2, Plinth), Misted, Clearing)
            // From near, these tell that there is glass.
            .Add(Gleam(0.1f).Row(5, x: Bay).At(z: Depth / 2 + 0.008f), Colour.White.Glass(0.22f))
            .Add(Gleam(0.03f).Row(5, x: Bay).At(x: 0.11f, z: Depth / 2 + 0.008f), Colour.White.Glass(0.22f))
            .Add(Gleam(0.1f).Row(2, x: Depth / 2).Turned(y: 90).At(-Width / 2 - 0.008f), Colour.White.Glass(0.22f))
            .Solid(Slopes(Block(Width, 0.02f, new Vector2(Depth / 2, Rise).Length()).At(y: 0.01f)), Glazing)
            .Solid(
                Extrusion([(-Depth / 2, 0), (Depth / 2, 0), (0, Rise)], 0.012f)
                    .Turned(y: 90)
                    .Row(2, x: Width)
                    .At(y: Eaves),
                Glazing
            )
            .Floating();

    /// <summary>A slanting streak over the height of a pane.</summary>
    private static Shape Gleam(float width)
    {
        // Half the sideways run: the streak leans 0.32 from foot to head. Even the narrow one, set
        // 0.11 aside, ends at 0.3 from the middle of its bay, short of the bar.
        const float Slant = 0.16f;
        var (low, high) = (Plinth + 0.08f, Eaves - 0.08f);
        return Extrusion([(-Slant, low), (width - Slant, low), (width + Slant, high), (Slant, high)], 0.001f);
    }

    private static Finish Misted => Palette.Frost.Glass(0.6f);

    /// <summary>Breath and algae gather at the foot of a pane.</summary>
    private static Colour Clearing(Vector3 at) =>
        Colour
            .Lerp(Palette.Sage, Palette.SkyBlue, Scalar.InverseLerp(Plinth, Eaves, at.Y))
            .WithAlpha(Scalar.Lerp(1, 0.5f, Scalar.InverseLerp(Plinth, Eaves, at.Y)));

    /// <summary>
    /// What is kept under the staging: seedlings, sacks, and pots that are stacked inside each other.
    /// </summary>
    public static Prop Undercroft()
    {
        var (slats, clay) = (Patterns.Wood(Palette.Oak), Palette.Terracotta);
        // The slats lie on bearers 0.1 high and are 0.02 thick, so their top is at 0.12. Trays and
        // pots below are placed by that height.
        var look = new Model()
            .Add(Block(3.1f, 0.02f, 0.08f).Row(4, z: 0.11f).At(y: 0.1f), slats)
            .Add(Block(0.06f, 0.1f, 0.42f).Row(3, x: 1.4f), slats.Darker());
        foreach (var x in (float[])[-1.2f, 0.35f])
            look.Add(Box(0.44f, 0.05f, 0.26f, 0.012f).At(x, 0.12f, -0.02f), Palette.Charcoal)
                .Add(Patch(0.4f, 0.22f).At(x, 0.172f, -0.02f), Palette.Soil)
                .Add(
                    Lathe([(0.002f, 0), (0.02f, 0.045f), (0, 0.055f)], sides: 4)
                        .Row(4, x: 0.095f)
                        .Row(2, z: 0.1f)
                        .At(x, 0.17f, -0.02f),
                    Palette.SpringGreen
                );
        // Two stacks lying on their side. Only the first pot is modelled whole; the three after it
        // are just the upper wall and rim, since the rest would be hidden inside the pot before. A
        // centre at 0.19 lets the rim, 0.068 in radius, rest on the slats.
        foreach (var (i, x) in ((float[])[-0.62f, -0.45f]).Index())
            look.Add(Pot().Turned(x: -90, y: 8).At(x, 0.19f, -0.1f + i * 0.02f), clay.Darker(i * 0.08f))
                .Add(
                    Lathe([(0.06f, 0.055f), (0.068f, 0.085f), (0.068f, 0.11f)], sides: 12)
                        .Turned(x: -90, y: 8)
                        .Row(3, z: 0.045f)
                        .At(x, 0.19f, -0.01f + i * 0.02f),
                    clay.Darker(0.05f + i * 0.08f)
                );
        return Prop.Named("Under the staging")
            .Looks(
                look.Add(
                        Blob(0.46f, 0.17f, 0.3f, squareness: 0.75f, sides: 12)
                            .Lumpy(0.06f)
                            .Turned(z: 3)
                            .At(1.1f, 0.2f, -0.02f),
                        Palette.Cream
                    )
                    .Add(
                        Blob(0.44f, 0.15f, 0.3f, squareness: 0.75f, sides: 12).Lumpy(0.07f, 4).At(1.14f, 0.34f, 0),
                        Palette.Mint
                    )
                    .Add(Block(0.3f, 0.05f, 0.01f).At(1.1f, 0.18f, -0.152f), Palette.Leaf)
            )
            .Fixed();

        // The rims of the stacked pots repeat the upper part of this outline, so the two must
        // change together.
        static Shape Pot() =>
            Vessel([(0.045f, 0), (0.06f, 0.085f), (0.068f, 0.085f), (0.068f, 0.11f)], 0.008f, sides: 12);
    }

    /// <summary>
    /// Makes both sides of the roof from one flat piece. The piece is pushed out by half its depth,
    /// so that its inner edge becomes the hinge, tilted by about 30 degrees, copied to the other
    /// side and raised to the ridge at 2.4. Its outer edge then comes down at the eaves. The piece
    /// must be centred on Z beforehand.
    /// </summary>
    private static Shape Slopes(Shape flat) =>
        flat.At(z: flat.Bounds.Extents.Z)
            .Turned(x: MathF.Atan2(Rise, Depth / 2) * Scalar.RadToDeg)
            .Around(2)
            .At(y: Eaves + Rise);

    private static Prop Door()
    {
        var sheet = Block(Bay - Bar, Eaves, 0.012f);
        var door = Prop.Named("Greenhouse door");
        // The solid goes on the door itself and not on the visible glass, so that the logic can be
        // given the collider apart from the part that shows. It has to be added before Get asks
        // for it below.
        new Model().Solid(sheet).AddSolidsTo(door);
        door.Fixed(SurfaceMaterial.Glass, InteractionObject.Glass).Tagged<GreenhouseGlassTag>();
        var whole = door.Part(
            "Glass",
            new Model()
                .Add(sheet, Palette.SkyBlue.Glass(0.5f))
                .Add(Card(0.44f, 0.22f).At(0, 0.62f, -0.008f), Pictures.Sign("FRAGILE", Palette.Tomato, Palette.China))
                .Floating()
        );

        // One material serves all the shards and is also handed to the logic, so a change to it
        // shows on each of them. They stay hidden while the door is whole.
        var (broken, material) = (door.Holder("Shards").Hidden(), Prop.DissolvingGloss().WithBlending(BlendMode.Alpha));
        var pane = new Model().Add(sheet, new Finish(material, Palette.SkyBlue.WithAlpha(0.5f))).Floating().ToMesh();
        var (fallen, edge) = (Pose.Rest, Palette.Frost.WithAlpha(0.8f));
        foreach (var (i, (mesh, centre)) in Fragments.Of(pane, Shards, edge, isSliced: false).Index())
        {
            // The pose finds a shard by this name, so holder, move and turn must use the same one.
            var name = $"Shard {i + 1}";
            broken.Holder(name, centre).With(new MeshRenderer(mesh, material));
            // Moves are offsets from the shard's place in the sheet. One centred at 1.2 drops by
            // about 1.19 to the ground and slides 0.7 inwards, so higher pieces land further in.
            // The 0.002 per shard keeps flat pieces from lying in the same plane, and the
            // remainder spreads their turns between -35 and 34 degrees.
            fallen = fallen
                .Move(name, centre.X * 0.8f, 0.012f + i * 0.002f - centre.Y, 0.1f + centre.Y * 0.5f)
                .Turn(name, x: 90, y: i * 23 % 70 - 35);
        }

        // InQuad starts slowly and gathers speed, as a fall does, and Once leaves the shards lying
        // where they land.
        var fall = new ClipBuilder("Fall").Key(0, Pose.Rest).Then(0.45f, fallen, Ease.InQuad).Once();
        // The animator belongs to the holder of the shards, where the clip's names are found. It
        // keeps the still pose until "Break" is triggered, then starts the fall with no blend.
        return door.With(
            new GreenhouseGlassLogic
            {
                _animator = broken.Animated(layer =>
                    layer.State(ClipBuilder.Still("Whole", Pose.Rest)).To(layer.State(fall), 0).OnTrigger("Break")
                ),
                _collider = door.Get<Collider>(),
                brokenGlass = broken,
                staticGlass = whole,
                _materials = [material],
            }
        );
    }
}
