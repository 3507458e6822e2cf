using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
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
    private const float Width = Bay * 5;
    private const float Depth = Bay * 3;
    private const float Plinth = 0.2f;
    private const float Eaves = 1.7f;
    private const float Rise = 0.7f;
    private const float Bar = 0.05f;

    private const int Shards = 9;

    private static Finish Glazing => Palette.SkyBlue.Glass(0.35f);

    /// <summary>Its glass door is stuck until a blow shatters it. The panes of its front and its right end break too.</summary>
    public static Prop Greenhouse()
    {
        var house = Prop.Named("Greenhouse").Looks(Frame()).Fixed().Tagged<ShowcaseBreakableLogic>();
        house.Part("Glazing", FixedGlass()).Shadowless();
        foreach (var bay in (int[])[-2, -1, 1, 2])
            Pane().Under(house, new(bay * Bay, Plinth, -Depth / 2));
        foreach (var bay in (int[])[-1, 0, 1])
            Pane().Under(house, new(Width / 2, Plinth, bay * Bay), turn: 90);
        Door().Under(house, new(0, 0, -Depth / 2));
        return house;
    }

    private static Prop Pane() =>
        SlingshotRange.Pane(Bay - Bar, Eaves - Plinth).Tagged<GreenhouseGlassTargetTag>().Shadowless();

    private static Model Frame()
    {
        var (bricks, post) = (Patterns.Bricks(Palette.Terracotta), Block(Bar, Eaves, Bar));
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

    private static Model FixedGlass() =>
        new Model()
            .Solid(Block(Width, Eaves - Plinth, 0.012f).At(0, Plinth, Depth / 2), Glazing)
            .Solid(Block(0.012f, Eaves - Plinth, Depth).At(-Width / 2, Plinth), Glazing)
            .Solid(Slopes(Block(Width, 0.02f, new Vector2(Depth / 2, Rise).Length()).At(y: 0.01f)), Glazing)
            .Solid(
                Extrusion([(-Depth / 2, 0), (Depth / 2, 0), (0, Rise)], 0.012f)
                    .Turned(y: 90)
                    .Row(2, x: Width)
                    .At(y: Eaves),
                Glazing
            )
            .Floating();

    private static Shape Slopes(Shape flat) =>
        flat.At(z: flat.Bounds.Extents.Z)
            .Turned(x: MathF.Atan2(Rise, Depth / 2) * Scalar.RadToDeg)
            .Around(2)
            .At(y: Eaves + Rise);

    private static Prop Door()
    {
        var sheet = Block(Bay - Bar, Eaves, 0.012f);
        var door = Prop.Named("Greenhouse door");
        new Model().Solid(sheet).AddSolidsTo(door);
        door.Fixed(SurfaceMaterial.Glass, InteractionObject.Glass).Tagged<GreenhouseGlassTag>();
        var whole = door.Part(
            "Glass",
            new Model()
                .Add(sheet, Palette.SkyBlue.Glass(0.5f))
                .Add(Card(0.44f, 0.22f).At(0, 0.62f, -0.008f), Pictures.Sign("FRAGILE", Palette.Tomato, Palette.China))
                .Floating()
        );

        var (broken, material) = (door.Holder("Shards").Hidden(), Prop.DissolvingGloss());
        var pane = new Model().Add(sheet, new Finish(material, Palette.Frost)).Floating().ToMesh();
        var fallen = Pose.Rest;
        foreach (var (i, (mesh, centre)) in Fragments.Of(pane, Shards, Palette.Frost, isSliced: false).Index())
        {
            var name = $"Shard {i + 1}";
            broken.Holder(name, centre).With(new MeshRenderer(mesh, material));
            fallen = fallen
                .Move(name, centre.X * 0.8f, 0.012f + i * 0.002f - centre.Y, 0.1f + centre.Y * 0.5f)
                .Turn(name, x: 90, y: i * 23 % 70 - 35);
        }

        var fall = new ClipBuilder("Fall").Key(0, Pose.Rest).Then(0.45f, fallen, Ease.InQuad).Once();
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
