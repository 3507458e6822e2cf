/*
 * Builds small toys and a litter tray out of simple shapes, each method returning a new prop that
 * shares nothing with the last. A model is put together first, standing on y = 0 with its front
 * towards -z, and is then given a body, or fixed in place for the tray. The toys that can be
 * picked up are marked grabbable at the end of the chain. Where a method takes a colour, null
 * picks a default from the palette.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Foods;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Toys, and the cat's less polite belongings.</summary>
public static class Playthings
{
    /// <summary>It skates a long way from one swipe.</summary>
    public static Prop ToyCar(Colour? paint = null)
    {
        var colour = paint ?? Palette.Tomato;
        // Centred before it is turned, so that the axle runs through its middle and the four
        // copies sit evenly on both sides. Lifting it by its own radius, 0.032, rests it on the
        // floor.
        var wheel = Cylinder(0.032f, 0.022f, round: 0.007f, sides: 12).Centred().Turned(z: 90).At(y: 0.032f);
        var model = new Model()
            .Add(Box(0.12f, 0.055f, 0.24f, round: 0.022f).At(y: 0.024f), colour)
            .Add(Box(0.1f, 0.06f, 0.11f, round: 0.018f).At(0, 0.062f, 0.02f), Palette.SkyBlue)
            .Add(Box(0.106f, 0.016f, 0.105f, round: 0.007f).At(0, 0.114f, 0.02f), Palette.China)
            .Add(wheel.AtCorners(0.058f, 0.072f), Palette.Charcoal)
            .Add(Sphere(0.012f, sides: 6).At(y: 0.032f).AtCorners(0.064f, 0.072f), Palette.Silver)
            .Add(Sphere(0.014f, sides: 8).At(0.034f, 0.056f, -0.113f).Paired(), Palette.Lemon)
            .Glossy();
        // The wheels are only for show: the car slides on the flat bottom of one box, which
        // reaches from y = 0 to 0.12. Minimum takes the lower friction of the two surfaces in
        // contact, so a rough floor can't slow the car beyond its own 0.12.
        return Prop.Named("Toy car")
            .Looks(model)
            .With(
                new BoxCollider
                {
                    Centre = new(0, 0.06f, 0),
                    Size = new(0.13f, 0.12f, 0.24f),
                    Material = new PhysicsMaterial
                    {
                        DynamicFriction = 0.12f,
                        StaticFriction = 0.2f,
                        FrictionCombine = MaterialCombine.Minimum,
                    },
                }
            )
            .Body(mass: 0.7f, InteractionObject.WoodSmall)
            .Grabbable();
    }

    /// <summary>
    /// A sitting bear, made of one side's limbs, ears and eyes mirrored across x, with the body,
    /// head and snout on the middle line.
    /// </summary>
    public static Prop Teddy(Colour? fur = null)
    {
        var plush = fur ?? Palette.Honey;
        // Parts overlap so that no gap shows. The body ends at 0.17 and the head starts at 0.215 -
        // 0.068 = 0.147, and the collar at 0.158 covers the join.
        var model = new Model()
            .Add(Blob(0.15f, 0.17f, 0.13f).At(y: 0.085f), plush)
            .Add(Sphere(0.068f).At(y: 0.215f), plush)
            .Add(Blob(0.045f, 0.045f, 0.025f).At(0.052f, 0.275f).Paired(), plush.Darker(0.1f))
            .Add(Rod(new(0.045f, 0.032f, -0.02f), new(0.08f, 0.032f, -0.1f), 0.032f).Paired(), plush)
            .Add(Rod(new(0.06f, 0.14f, 0), new(0.1f, 0.09f, -0.04f), 0.025f).Paired(), plush)
            .Add(Blob(0.06f, 0.045f, 0.04f).At(0, 0.2f, -0.058f), Palette.Cream)
            .Add(Sphere(0.008f, sides: 6).At(0.026f, 0.235f, -0.058f).Paired(), Palette.Ink)
            .Add(Sphere(0.01f, sides: 6).At(0, 0.208f, -0.077f), Palette.Ink)
            .Add(Torus(0.048f, 0.011f, sides: 12).At(y: 0.158f), Palette.Tomato);
        return Prop.Named("Teddy")
            .Looks(model)
            .Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();
    }

    /// <summary>
    /// Turned from a profile of radius and height, read from the floor up. It starts and ends at
    /// radius 0, which closes both ends. The band's ring runs from radius 0.014 to 0.028, so it
    /// sinks into the neck, about 0.019 there, and leaves no gap.
    /// </summary>
    public static Prop Skittle(Colour? band = null) =>
        Prop.Named("Skittle")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.028f, 0),
                                (0.042f, 0.07f),
                                (0.018f, 0.16f),
                                (0.028f, 0.2f),
                                (0.018f, 0.225f),
                                (0, 0.23f),
                            ],
                            sides: 10
                        ),
                        Palette.China
                    )
                    .Add(Torus(0.021f, 0.007f, sides: 10).At(y: 0.155f), band ?? Palette.Tomato)
                    .Glossy()
            )
            .Body(mass: 0.4f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>Its ledge is the litter.</summary>
    public static Prop LitterTray() =>
        Prop.Named("Litter tray")
            .Looks(
                new Model()
                    .Add(Box(0.6f, 0.09f, 0.03f).Row(2, z: 0.42f), Palette.Teal)
                    .Add(Box(0.03f, 0.09f, 0.45f).Row(2, x: 0.57f), Palette.Teal)
                    .Solid(Block(0.58f, 0.04f, 0.43f), Patterns.Dots(Palette.Linen, Palette.Concrete, 0.025f))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.04f);

    /// <summary>
    /// Three layers, each set a little into the one below: the first ends at 0.04 and the second
    /// starts at 0.028. Each layer's colour is made cookable, to go with the food type given to the
    /// whole prop, so a new layer should do the same.
    /// </summary>
    public static Prop Poop() =>
        Prop.Named("Poop")
            .Looks(
                new Model()
                    .Add(Blob(0.1f, 0.04f, 0.1f).At(y: 0.02f), Palette.Soil.Cookable())
                    .Add(Blob(0.074f, 0.036f, 0.074f).At(y: 0.046f), Palette.Soil.Lighter(0.05f).Cookable())
                    .Add(
                        Cone(0.024f, 0.042f, sides: 8).Turned(z: -12).At(y: 0.056f),
                        Palette.Soil.Lighter(0.1f).Cookable()
                    )
            )
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Cooks(FoodType.Poop)
            .Blends(Palette.Soil);
}
