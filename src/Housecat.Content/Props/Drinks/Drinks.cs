/*
 * Builds drinking vessels and sets up what is in them. Mugs and glasses hold a measured fill,
 * whereas the milk bottle and the protein shake share Pours, which gives them a stream and a flow
 * that starts it. Pours needs a prop that can already be grabbed, so it comes after the body and
 * grabbing have been set up. The shake also has a visible volume, and its logic links drinking
 * with the flow.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things that hold a liquid, and pour it when the cat looks down with them in its paw.</summary>
public static class Drinks
{
    /// <param name="fill">Per cent.</param>
    public static Prop PouringMug(Colour? glaze = null, float fill = 0, Colour? liquid = null) =>
        Crockery.Mug(glaze).HoldsLiquid(0.036f, 0.014f, 0.0395f, 0.102f, liquid, fill);

    /// <summary>
    /// The tea is named twice because the liquid in the mug and the liquid it spills are set
    /// separately.
    /// </summary>
    public static Prop MugOfTea(Colour? glaze = null) =>
        PouringMug(glaze ?? Palette.Mustard, fill: 75, Crockery.Tea).Spills(Crockery.Tea);

    /// <inheritdoc cref="PouringMug"/>
    public static Prop Glass(float fill = 70, Colour? liquid = null)
    {
        // The liquid must fit inside this shape. The wall leaves an inner radius of 0.038 - 0.003
        // = 0.035 at the foot and 0.045 at the rim, and the base is 0.011 thick, so the fill
        // starts at 0.013 and ends at 0.128 with a radius of 0.044. Change the two together.
        var model = new Model()
            .Add(Vessel([(0.038f, 0), (0.048f, 0.13f)], wall: 0.003f, sides: 16), Palette.Frost.Glass(0.2f))
            .Add(Cylinder(0.039f, 0.011f, sides: 16), Palette.Frost.Glass(0.7f))
            .Add(Torus(0.047f, 0.0025f, sides: 16).At(y: 0.13f), Palette.China.Glass(0.8f))
            .Hollow(0.046f, 0.13f, wall: 0.008f);
        return Crockery
            .China("Glass", InteractionObject.Glass, model, pieces: 4)
            .HoldsLiquid(0.035f, 0.013f, 0.044f, 0.128f, liquid, fill);
    }

    public static Prop GlassOfJuice() => Glass(liquid: Palette.Orange).Spills(Palette.Orange);

    /// <summary>It never runs dry.</summary>
    public static Prop MilkBottle()
    {
        // The height of the opening, used for the glass and again for the stream, so that the milk
        // leaves at the rim.
        const float Mouth = 0.2f;
        const int Sides = 20;
        // The decoration is laid on in shells around the body's radius of 0.044: the blue band at
        // 0.0445, the white at 0.0448, the pink at 0.0451 and the eyes at 0.0452. Each needs its
        // own radius, or they would flicker through one another. Around(2) repeats the face on the
        // far side.
        var model = new Model()
            .Add(
                Lathe(
                    [
                        (0, 0),
                        (0.04f, 0),
                        (0.044f, 0.008f),
                        (0.044f, 0.1f),
                        (0.042f, 0.113f),
                        (0.0345f, 0.13f),
                        (0.026f, 0.147f),
                        (0.022f, 0.167f),
                        (0.021f, Mouth),
                        (0, Mouth - 0.01f),
                    ],
                    Sides
                ),
                Palette.China
            )
            .Add(Torus(0.021f, 0.005f).At(y: Mouth - 0.003f), Palette.SkyBlue)
            .Add(Lathe([(0.0445f, 0.033f), (0.0445f, 0.09f)], Sides), Palette.Cobalt)
            // A cow's face, which needs no more than a muzzle and two ears.
            .Add(Print(0.024f, 0.032f, wall: 0.0448f, Sides).At(y: 0.064f).Around(2), Palette.China)
            .Add(Print(0.026f, 0.016f, wall: 0.0451f, Sides).At(y: 0.052f).Around(2), Palette.Pink)
            .Add(
                Print(0.012f, 0.007f, wall: 0.0448f, Sides).Turned(y: 18).At(y: 0.0745f).Paired().Around(2),
                Palette.China
            )
            .Add(Spot(0.0018f, 0.0452f, sides: 8).Turned(y: 7).At(y: 0.067f).Paired().Around(2), Palette.Ink);
        // China has to come before Pours, which looks up the grabbable component and changes its
        // grab point.
        return Crockery
            .China("Milk bottle", InteractionObject.Bottle, model, mass: 0.8f)
            .Spills(Palette.China)
            .Pours(Palette.China, Mouth);
    }

    /// <summary>The cat drinks it by putting its nose to it; until then it pours.</summary>
    public static Prop ProteinShake()
    {
        const float Mouth = 0.185f,
            Depth = 0.13f;
        var model = new Model()
            .Add(Vessel([(0.042f, 0), (0.05f, 0.15f)], wall: 0.003f, sides: 16), Palette.Frost.Glass(0.25f))
            .Add(Cylinder(0.044f, 0.012f, sides: 16), Palette.Charcoal)
            .Add(Cylinder(0.053f, 0.02f, round: 0.005f, sides: 16).At(y: 0.145f), Palette.Teal)
            .Add(Vessel([(0.018f, 0.16f), (0.016f, Mouth)], wall: 0.003f), Palette.Lemon)
            .Glossy();
        var shake = Prop.Named("Protein shake").Looks(model);

        // Only the trigger is beside the drink, and so wide that the nose gets there before the paws push the shake
        // away.
        shake.Part("Collider", new Model().Solid(Block(0.085f, 0.165f, 0.085f)));
        // Unlike the bottle, the shake isn't made by Crockery, so its body and grabbing are added
        // here, again ahead of Pours.
        shake
            .With(
                new SphereCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * 0.13f,
                    Radius = 0.34f,
                }
            )
            .Body(0.7f, InteractionObject.Bottle)
            .Grabbable()
            .Pours(Palette.Pink, Mouth);
        // The drink begins at 0.013, just above the base of 0.012, and ends at 0.143, just under
        // the lid at 0.145. Its radii stay within the inner wall, 0.039 at the foot and 0.047 at
        // the top.
        var volume = shake.AddVolume(
            Cone(0.039f, Depth, 0.046f, sides: 16).At(y: 0.013f),
            LiquidMaterials.Drink(Palette.Pink)
        );
        // The two levels come to 0.591 and 0.4545, the larger first, and both shift with Depth.
        // The Liquid is added to the volume made above, so that drinking changes what is seen in
        // the cup.
        var drink = new Drinkable
        {
            CanBeDrunk = true,
            _useLiquid = true,
            _liquidVisualizer = volume.SceneObject.Add<Liquid>(),
            _liquidMinMaxValues = new(0.5f + Depth * 0.7f, 0.5f - Depth * 0.35f),
            _drinkSpeed = 0.35f,
        };
        // The flow is searched for among the children, where Pours has put it on the neck. Without
        // that earlier call the search would find nothing, and the exclamation mark would only
        // hide the null from the compiler.
        return shake
            .With(drink)
            .With(
                new ProteinCocktailLogic
                {
                    _drinkable = drink,
                    _liquidFLow = shake.SceneObject.GetInChildren<ReallyFreeLiquidFlow>()!,
                }
            )
            .Tagged<ProteinCocktailTag>();
    }

    /// <summary>
    /// Makes a grabbable bottle pour. The stream leaves at the mouth, while the flow that controls
    /// it sits on a point at the bottle's origin, turned by Emitters.Upwards. Nothing here ties the
    /// flow to an amount of liquid.
    /// </summary>
    private static Prop Pours(this Prop bottle, Colour liquid, float mouth)
    {
        var stream = bottle.AddStream("Stream", Vector3.Up * mouth, Quaternion.Identity, liquid);
        // Between unit vectors a dot product of -0.12 means an angle of about 97 degrees, a little
        // past square.
        bottle
            .Point("Neck", default, Emitters.Upwards)
            .SceneObject.Add(
                new ReallyFreeLiquidFlow
                {
                    _liquidFlow = stream,
                    _dotThreshold = -0.12f,
                    _maxFlowSpeed = 8,
                    _flowSpeedGain = 30,
                }
            );
        // The paw holds the bottle halfway up to its mouth, at 0.1 for the milk and 0.0925 for the
        // shake, so a taller bottle is gripped higher.
        bottle.Get<GrabbableObject>().GrabPoint.LocalPosition = new(0, mouth / 2, 0.04f);
        return bottle.Leaning(80, turn: 35);
    }
}
