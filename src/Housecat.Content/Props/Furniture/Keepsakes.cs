/*
 * Builds household props in code. Each public method joins primitive shapes into a Model, passes
 * it to Prop.Named(...).Looks and chains on what the prop can do, such as being grabbed, broken or
 * climbed. Two need more than the chain: the piggy bank fills itself with deactivated coins and
 * lists them with its Breakable, and the painting is a hinged link on a fixed nail. No state is
 * kept between calls. Fronts face -Z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Locks;
using Housecat.Game.Sound.Contacts;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things that Granny would rather the cat left alone.</summary>
public static class Keepsakes
{
    /// <param name="savings">Hidden inside until it breaks.</param>
    public static Prop PiggyBank(Prop? savings = null)
    {
        var model = new Model()
            .Add(Blob(0.2f, 0.18f, 0.25f, squareness: 0.15f).At(y: 0.115f), Palette.Pink)
            .Add(Cylinder(0.026f, 0.06f, sides: 8).AtCorners(0.052f, 0.065f), Palette.Pink.Darker(0.08f))
            .Add(Cylinder(0.038f, 0.04f, round: 0.01f).Facing().At(0, 0.11f, -0.11f), Palette.Coral)
            .Add(Sphere(0.007f, sides: 6).At(0.013f, 0.11f, -0.148f).Paired(), Palette.Berry)
            .Add(Sphere(0.01f, sides: 6).At(0.04f, 0.155f, -0.101f).Paired(), Palette.Ink)
            .Add(Cone(0.028f, 0.055f, sides: 6).Turned(-20, 0, -25).At(0.05f, 0.18f, -0.055f).Paired(), Palette.Coral)
            .Add(
                Tube([(0, 0.13f, 0.12f), (0.015f, 0.15f, 0.145f), (0, 0.17f, 0.135f), (-0.012f, 0.15f, 0.16f)], 0.006f),
                Palette.Coral
            )
            .Add(Cylinder(0.028f, 0.006f).Turned(z: 90).At(0.003f, 0.21f, 0.01f), Palette.Brass)
            .Glossy();
        var pig = Prop.Named("Piggy bank")
            .Looks(model)
            .Body(mass: 1.2f, InteractionObject.Figure, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: 7);

        // Five coins at y 0.07, 0.086, 0.102, 0.118 and 0.134, further apart than a coin's
        // thickness of 0.012. ToArray matters: read again, the query would build fresh coins, and
        // those hidden, listed and given the enabler below have to be the same five.
        var coins = Enumerable
            .Range(0, 5)
            .Select(number => Coin().Under(pig, new(0, 0.07f + number * 0.016f, 0)))
            .ToArray();
        Array.ForEach(coins, coin => coin.SceneObject.SetActive(false));
        var breakable = pig.Get<Breakable>();
        // Adds the coins' bodies after the parts already listed, so the pieces of the pig are
        // kept. It has to follow Breaks, because it extends the Breakable on the pig.
        breakable._partsOfBreakable = [.. breakable._partsOfBreakable, .. coins.Select(coin => coin.Rigidbody)];
        if (savings is null)
            return pig;

        // Sits above the top coin at 0.134. From here on the savings are parented to the pig, and
        // as inactive as the coins.
        savings.Under(pig, new(0, 0.16f, 0)).SceneObject.SetActive(false);
        // One coin is enough to carry the reference to the savings. Without savings the method has
        // already returned, so coinKey is never null here.
        coins[0].With(new CoinKeyEnabler { coinKey = savings, IsReadyForEnable = true });
        return pig;
    }

    public static Prop Coin() =>
        Prop.Named("Coin")
            .Looks(
                new Model()
                    .Add(Cylinder(0.028f, 0.01f, sides: 12), Palette.Brass)
                    .Add(Slab(Contours.Star(0.018f, 0.008f), 0.012f), Palette.Lemon)
                    .Glossy()
                    .Floating()
            )
            .Body(mass: 0.3f, InteractionObject.Coin, SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>Hangs from a nail at its origin, and swings when it is struck.</summary>
    public static Prop SwingingPainting(Texture? picture = null, float width = 0.5f, Colour? frame = null)
    {
        const float Cord = 0.12f;
        const float Swing = 22;
        picture ??= Pictures.Cottage;
        // How far the picture's centre hangs below the nail: the cord plus half the picture's
        // height. A square picture 0.5 wide gives 0.12 + 0.25 = 0.37, and a solid block of 0.56
        // each way, 3 cm beyond the picture at every edge.
        var middle = Cord + width * picture.Height / picture.Width / 2;
        var look = new Model()
            .Add(WallArt.Framed(picture, width, frame ?? Palette.Brass), new Vector3(0, -middle, 0))
            .Add(Rod(default, new(width * 0.3f, -Cord, 0), 0.003f, sides: 4).Paired(), Palette.Walnut)
            .Solid(Block(width + 0.06f, (middle - Cord) * 2 + 0.06f, 0.04f).Centred().At(y: -middle));

        // A swipe pushes straight at the wall. Only a hinge that is a little askew turns that into a swing.
        var nail = Prop.Named("Nail")
            .Looks(Rod(new(0, 0, -0.012f), new(0, 0, 0.05f), 0.007f, sides: 6), Palette.Brass)
            .Fixed();
        // The axis leans about 17 degrees, the arctangent of 0.3, away from the wall's normal. The
        // model is built downwards from the link's origin, so it turns about the nail and not
        // about its own centre.
        var painting = nail.Link("Painting", look, default, mass: 0.8f)
            .Turning(
                new Vector3(0.3f, 0, 1).Normalized,
                new()
                {
                    LowerLimit = -Swing,
                    UpperLimit = Swing,
                    Damping = 0.06f,
                }
            );
        // Gravity brings the picture back to plumb, since its weight lies below the hinge. These
        // settings go on the painting, which is what gets struck, not on the nail.
        painting.Get<ArticulationBody>().UsesGravity = true;
        painting.Marker.InteractionObject = InteractionObject.Paint;
        painting.Tagged<AudioPlayerDynamic>().Tagged<PaintTag>();
        return nail;
    }

    public static Prop Slipper() =>
        Prop.Named("Slipper")
            .Looks(
                new Model()
                    .Add(Slab(Contours.RoundedRectangle(0.1f, 0.26f, 0.048f), 0.022f, bevel: 0.005f), Palette.Cream)
                    .Add(Dome(0.05f).Scaled(1, 1.2f, 1.6f).At(0, 0.02f, -0.045f), Palette.Berry)
                    .Add(Sphere(0.022f, sides: 8).Lumpy().At(0, 0.082f, -0.06f), Palette.China)
            )
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();

    /// <summary>A grandfather clock, flat enough in front to climb.</summary>
    public static Prop LongcaseClock()
    {
        var wood = Patterns.Wood(Palette.Walnut);
        // Base, waist and hood overlap in height by 2 and 3 cm, which leaves no gaps. The one
        // block passed to Solid is 0.34 deep all the way up, so it bridges the waist, only 0.28
        // deep, and gives claws a single flat face.
        var model = new Model()
            .Add(Box(0.5f, 0.42f, 0.34f), wood)
            .Add(Box(0.4f, 1.05f, 0.28f).At(y: 0.4f), wood)
            .Add(Extrusion(Contours.Arch(0.5f, 0.55f, 0.12f), 0.34f, bevel: 0.012f).At(y: 1.42f), wood)
            .Add(Extrusion(Contours.Ellipse(0.36f, 0.36f), 0.02f).At(0, 1.67f, -0.17f), Pictures.ClockFace)
            .Add(Torus(0.18f, 0.014f).Facing().At(0, 1.67f, -0.178f), Palette.Brass.Glossy())
            .Add(Extrusion(Contours.Arch(0.26f, 0.85f, 0.1f), 0.01f).At(0, 0.5f, -0.14f), Palette.Navy)
            .Add(Rod(new(0, 1.3f, -0.148f), new(0.03f, 0.72f, -0.148f), 0.006f, sides: 6), Palette.Brass.Glossy())
            .Add(Cylinder(0.07f, 0.014f).Facing().At(0.032f, 0.68f, -0.146f), Palette.Brass.Glossy())
            .Add(Box(0.36f, 0.24f, 0.02f).At(0, 0.09f, -0.17f), Palette.Oak)
            .Solid(Block(0.5f, 1.95f, 0.34f));
        return Prop.Named("Grandfather clock").Looks(model).Fixed().Climbable();
    }

    /// <summary>A brick hearth with logs laid ready. Its ledge is the mantelpiece.</summary>
    public static Prop Mantelpiece()
    {
        const float Height = 1.05f;
        var bricks = Patterns.Bricks(Palette.Brick);
        // Separate solids keep the fireplace open. The legs end 0.37 from the middle and the
        // lintel reaches 0.38, so it bites 1 cm into each. The shelf starts at 0.99 and is 0.06
        // thick, which puts its top at Height, where the ledge is set.
        var model = new Model()
            .Solid(Box(0.3f, Height - 0.06f, 0.34f).At(x: 0.52f).Paired(), bricks)
            .Solid(Box(0.76f, 0.3f, 0.34f).At(y: Height - 0.36f), bricks)
            .Solid(Block(0.76f, 0.7f, 0.05f).At(z: 0.14f), Patterns.Bricks(Palette.Charcoal))
            .Solid(Box(1.46f, 0.06f, 0.38f, round: 0.02f).At(0, Height - 0.06f, -0.02f), Palette.China)
            .Add(Box(1.5f, 0.025f, 0.62f).At(z: -0.14f), Patterns.Paving(Palette.Concrete))
            .Add(Rod(new(-0.24f, 0.07f, 0), new(0.24f, 0.07f, 0), 0.048f).Row(2, z: 0.1f), Palette.Walnut)
            .Add(Rod(new(-0.2f, 0.15f, 0.02f), new(0.2f, 0.16f, -0.02f), 0.045f), Palette.Oak);
        return Prop.Named("Mantelpiece").Looks(model).Fixed(SurfaceMaterial.Stone).WithLedge(Height, z: -0.02f);
    }

    public static Prop CoatStand()
    {
        // Lathe takes pairs of radius and height. The hat's profile is open below, so it needs
        // TwoSided for its inside to show. The block passed to Solid follows the pole alone, not
        // the wider foot, the coat or the hat.
        var model = new Model()
            .Add(
                Lathe([
                    (0.2f, 0),
                    (0.19f, 0.03f),
                    (0.04f, 0.08f),
                    (0.022f, 0.2f),
                    (0.022f, 1.7f),
                    (0.04f, 1.74f),
                    (0, 1.78f),
                ]),
                Palette.Walnut
            )
            .Add(Tube([(0, 1.5f, 0), (0, 1.52f, -0.12f), (0, 1.64f, -0.17f)], 0.012f).Around(4), Palette.Walnut)
            .Add(
                Lathe([(0.2f, 0.55f), (0.17f, 1.1f), (0.16f, 1.4f), (0.05f, 1.53f), (0, 1.54f)])
                    .Scaled(1, 1, 0.55f)
                    .At(z: -0.11f),
                Patterns.Weave(Palette.Plum)
            )
            .Add(Sphere(0.014f, sides: 6).Row(4, y: 0.16f).At(0, 1.1f, -0.208f), Palette.Brass)
            .Add(
                Lathe([(0.17f, 0), (0.09f, 0.02f), (0.08f, 0.09f), (0, 0.11f)])
                    .TwoSided()
                    .Turned(z: -35)
                    .At(0.16f, 1.62f),
                Palette.Butter
            )
            .Solid(Block(0.1f, 1.7f, 0.1f));
        return Prop.Named("Coat stand").Looks(model).Fixed();
    }
}
