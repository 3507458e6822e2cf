/*
 * Builds the layers of a burger that can be stacked, and the place where it grows. Each public
 * layer method describes a look, a food type and a thickness and passes them to Layer, which adds
 * the solid box, the carrying of contents and the FoodConnector that feels for the layer beneath.
 * GrowsBurger works on finished props: it reads their connectors back, gives each layer a ghost
 * and leaves a PilePlace that holds the order.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Layers that stick to the one they are dropped on.</summary>
public static class BurgerParts
{
    /// <summary>
    /// The patty and the cheese have outlines of their own in metres, and so has most of the top
    /// bun. Changing this alone alters their solid box but hardly their look.
    /// </summary>
    private const float Radius = 0.085f;
    private const int Sides = 28;

    /// <summary>Metres: of what a layer takes along when it is lifted.</summary>
    private const float Tallest = 0.3f;

    /// <summary>
    /// The cream cylinder is 12 mm less in radius and 1 mm taller than the crust, so it shows as a
    /// cut face inside a darker rim.
    /// </summary>
    public static Prop BottomBun() =>
        Layer(
                "Bottom bun",
                FoodType.Bread,
                InteractionObject.Bread,
                0.03f,
                new Model()
                    .Add(Cylinder(Radius, 0.029f, round: 0.012f, Sides), Palette.Honey.Cookable())
                    .Add(Cylinder(Radius - 0.012f, 0.03f, sides: Sides), Palette.Cream.Cookable())
            )
            .Tagged<BurgerBunTag>();

    public static Prop TopBun() =>
        Layer(
                "Top bun",
                FoodType.Bread,
                InteractionObject.Bread,
                0.045f,
                new Model()
                    .Add(
                        Lathe(
                            [(0, 0), (0.08f, 0), (Radius, 0.012f), (0.075f, 0.033f), (0.045f, 0.05f), (0, 0.056f)],
                            Sides
                        ),
                        Palette.Honey.Cookable()
                    )
                    .Add(Blob(0.011f, 0.005f, 0.006f, sides: 5).At(0.056f, 0.045f).Around(8), Palette.Cream.Cookable())
                    .Add(Blob(0.006f, 0.005f, 0.011f, sides: 5).At(0.025f, 0.053f).Around(5), Palette.Cream.Cookable())
            )
            .Tagged<BurgerBunTag>();

    public static Prop Patty() =>
        Layer(
                "Patty",
                FoodType.Meat,
                InteractionObject.Meat,
                0.026f,
                new Model().Add(
                    Lathe(
                            [
                                (0, 0),
                                (0.077f, 0),
                                (0.087f, 0.009f),
                                (0.085f, 0.02f),
                                (0.075f, 0.026f),
                                (0.05f, 0.028f),
                                (0, 0.028f),
                            ],
                            Sides
                        )
                        .Lumpy(0.03f)
                        .Standing(),
                    Palette.Brick.Cookable(FoodGrain.Marbled)
                )
            )
            .Tagged<BurgerMeatTag>();

    /// <summary>
    /// The rings at 0.03 and 0.055 lie on flat faces and are there to give Drooping points to move.
    /// The slice is 0.008 thick and its middle is raised by 0.0095, to 0.0175; the holes lie just
    /// above that, at about 0.0176.
    /// </summary>
    public static Prop CheeseSlice() =>
        Layer(
            "Cheese slice",
            FoodType.Chease,
            InteractionObject.VegetablePiece,
            0.018f,
            new Model()
                .Add(
                    Lathe(
                            [
                                (0, 0),
                                (0.03f, 0),
                                (0.055f, 0),
                                (0.073f, 0),
                                (0.075f, 0.004f),
                                (0.073f, 0.008f),
                                (0.055f, 0.008f),
                                (0.03f, 0.008f),
                                (0, 0.008f),
                            ],
                            sides: 32
                        )
                        .Warped(Drooping),
                    Palette.Lemon.Cookable()
                )
                .Add(HolesInSlice(1), Palette.Mustard.Darker(0.15f).Cookable())
                .Add(HolesInSlice(0.72f), Palette.Mustard.Lighter(0.1f).Cookable())
        );

    /// <summary>Makes a round slice square, and lets its corners hang.</summary>
    private static Vector3 Drooping(Vector3 at)
    {
        const float Squareness = 9;
        // Reach is how far a point on a circle must move out to lie on a square with rounded
        // corners. Along an axis it is 1; on a diagonal both parts are 0.707 and it is about 1.31,
        // so a rim of 0.075 goes out to 0.098.
        var way = Vector2.Abs(at.XZ.Normalized);
        var reach = MathF.Pow(MathF.Pow(way.X, Squareness) + MathF.Pow(way.Y, Squareness), -1 / Squareness);
        // The middle of the slice has no direction and so no usable reach; it is set to zero by
        // hand.
        var (x, z) = at.XZ == default ? (0, 0) : (at.X * reach, at.Z * reach);
        // Measured after the squaring, so that corners sink more than sides. At 0.05 out the lift
        // is the full 0.0095, at the middle of a side (0.075) about 0.0071, and at a corner
        // (0.098) under 0.001.
        var drop = Scalar.InverseLerp(0.05f, 0.1f, MathF.Sqrt(x * x + z * z));
        return new(x, at.Y + 0.0095f * (1 - drop * drop), z);
    }

    /// <summary>The smaller are laid over the larger, for depth.</summary>
    private static Shape HolesInSlice(float share) =>
        Disc(0.009f * share, sides: 12)
            .At(0.0012f * (1 - share), 0.0178f - 0.0002f * share, 0.003f * (1 - share))
            .Copied(
                Matrix4x4.CreateTranslation(0.03f, 0, 0.012f),
                Matrix4x4.CreateScale(0.7f, 1, 0.7f) * Matrix4x4.CreateTranslation(-0.028f, 0, 0.026f),
                Matrix4x4.CreateScale(1.15f, 1, 1) * Matrix4x4.CreateTranslation(-0.012f, 0, -0.028f),
                Matrix4x4.CreateScale(0.5f, 1, 0.5f) * Matrix4x4.CreateTranslation(0.033f, 0, -0.03f)
            );

    /// <summary>
    /// The cut face lies 0.3 mm above the cylinder so that the two do not flicker, and is 1 mm
    /// narrower so that a ring of skin stays in sight.
    /// </summary>
    public static Prop TomatoSlice() =>
        Layer(
            "Tomato slice",
            FoodType.Tomato,
            InteractionObject.VegetablePiece,
            0.018f,
            new Model()
                .Add(Cylinder(Radius - 0.006f, 0.017f, round: 0.002f, Sides), Palette.Tomato.Cookable())
                .Add(
                    Vegetables.TomatoCut(Radius - 0.007f).At(y: 0.0173f),
                    new Finish(HeatMaterials.Food, Vegetables.TomatoFlesh)
                )
        );

    /// <summary>
    /// Shows for each of these layers, once it comes next and the cat holds it, where it goes: on the flat bun that is
    /// nearest to this place.
    /// </summary>
    public static void GrowsBurger(this Transform place, IEnumerable<Prop> buns, IEnumerable<Prop> layers)
    {
        // The layers are walked here and once more below, so pass a finished collection: a lazy
        // query that builds props would build a second set, without ghosts.
        foreach (var layer in layers)
            layer.With(new HologramCreator { hologramObject = KeysAndLocks.GhostOf(layer, place) });
        // Both kinds of bun are FoodType.Bread, so the bottom ones are told apart by their own
        // list, and bread at the end of the order stands for the closing bun. Tomato is not in the
        // order.
        place.SceneObject.Add(
            new PilePlace
            {
                _lowest = [.. buns.Select(bun => bun.Get<FoodConnector>())],
                _order = [FoodType.Meat, FoodType.Chease, FoodType.Bread],
                _layers = [.. layers.Select(layer => layer.Get<FoodConnector>())],
            }
        );
    }

    /// <summary>
    /// Thickness sets the height of the solid box, not of the look, so keep it close to the
    /// model's. The connector reaches 0.012 from the underside; the thinnest box here is 0.018,
    /// which keeps that reach within one layer.
    /// </summary>
    private static Prop Layer(string name, FoodType type, InteractionObject kind, float thickness, Model model)
    {
        var layer = Foodstuffs.Make(
            name,
            type,
            model.Solid(Block(Radius * 1.75f, thickness, Radius * 1.75f)),
            kind,
            part: FoodPart.Piece,
            mass: 0.3f
        );

        layer.KeepsContents(Radius, Tallest);

        // It feels just below itself, so that it finds the layer it lies on and no other.
        return layer.With(
            new FoodConnector
            {
                connectCenter = layer.Point("Underside"),
                connectRadius = 0.012f,
                mask = LayerMask.Of(GameLayers.Dynamic),
                disconnectForce = 80,
            }
        );
    }
}
