/*
 * Builds the watering can and the oil can as props that the cat can carry. Each method first
 * models its can, then has Carried turn the model into a prop with a body and a grip, and only
 * then adds the jets and flow points, because these are made on the finished prop. The component
 * attached last ties them to a tilt and to the surfaces that can get wet. Each can keeps its
 * outlet in one vector, which both the model and the flow use, so that the liquid still leaves at
 * the right place when the outlet is moved.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Garden;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Cans with their spouts along +Z, which pour while the cat looks down with them in its paw.</summary>
public static class PouringCans
{
    /// <summary>Keeps a can dry until the cat looks a few degrees down, though it leans in the paw.</summary>
    private const float DryTilt = -0.19f;

    /// <summary>Until it looks 6 degrees down, as it walks: a can that drips all the way seems to run empty.</summary>
    private const float SureTilt = -0.25f;

    /// <summary>The water leaves the rose in an arc that the cat sees past the can, and lands where it looks.</summary>
    private static readonly Quaternion Rising = Quaternion.Euler(-35, 12, 0);

    public static Prop WateringCan(Colour? paint = null)
    {
        var (colour, rose) = (paint ?? Palette.Teal, new Vector3(0, 0.2f, 0.18f));
        // The water's disc has a radius of 0.06 because the wall narrows from 0.072 to 0.062 on
        // its way up, and is about 0.064 at the water's height of 0.11. A wider disc would show
        // through the outside.
        var model = new Model()
            .Add(Vessel([(0.07f, 0), (0.072f, 0.01f), (0.062f, 0.14f)]), colour)
            .Add(Disc(0.06f).At(y: 0.11f), LiquidMaterials.Water)
            .Add(Torus(0.063f, 0.005f).At(y: 0.14f), Palette.Lemon)
            .Add(Torus(0.071f, 0.006f, sides: 28).At(y: 0.006f), colour.Darker(0.15f))
            .Add(Rod(new(0, 0.03f, 0.06f), rose - new Vector3(0, 0.005f, 0.025f), 0.016f, 0.01f), colour)
            .Add(Cone(0.032f, 0.035f, 0.01f).Facing().At(rose), Palette.Lemon)
            .Add(
                Tube([(0, 0.125f, -0.06f), (0, 0.13f, -0.11f), (0, 0.06f, -0.115f), (0, 0.025f, -0.068f)], 0.008f),
                Palette.Lemon
            )
            .Add(Spot(0.02f, 0.067f).At(y: 0.07f).Turned(y: 90).Around(2), Palette.China)
            .Glossy()
            .Solid(Block(0.13f, 0.14f, 0.15f));
        var can = Carried("Watering can", model, turn: 38);
        // The jet comes first, as its HitFx becomes the main particle below. Its two additional
        // meshes match the two side points and the two sprinkles, so change these numbers
        // together.
        var jet = can.AddJet(rose, LiquidMaterials.Water, speed: 3, radius: 0.006f);
        jet.Transform.LocalRotation = Rising;
        jet.additionalMeshesCount = 2;
        return can.With(
            new WaterCan
            {
                waterFlow = jet,
                dotOffset = DryTilt,
                _hitLayer = Pouring.Wettable,
                additionalFlowPoints = [Beside(-1), Beside(1)],
                mainParticle = jet.HitFx,
                additionalParticles = [Sprinkle(), Sprinkle()],
            }
        );

        // The turn of 9 degrees is applied within Rising, so the side jets rise like the middle
        // one and fan out from it.
        Transform Beside(int side) =>
            can.Point("Side jet", rose + Vector3.Right * (side * 0.016f), Rising * Quaternion.Euler(0, side * 9, 0));

        ParticleSystem Sprinkle() =>
            Pouring.Spray(
                can.Point("Sprinkle", default, Emitters.Upwards),
                LiquidMaterials.Water,
                rate: 30,
                speed: 0.7f,
                size: 0.012f,
                spread: 50
            );
    }

    public static Prop OilCan()
    {
        var spout = new Vector3(0, 0.19f, 0.16f);
        // The red bands measure 0.094 by 0.164 against the body's 0.09 by 0.16. Faces in the same
        // plane would flicker.
        var model = new Model()
            .Solid(Box(0.09f, 0.16f, 0.16f, round: 0.02f), Palette.Tomato)
            .Add(
                Tube([(0, 0.15f, -0.06f), (0, 0.2f, -0.05f), (0, 0.2f, 0.01f), (0, 0.15f, 0.025f)], 0.008f, steps: 2),
                Palette.Charcoal
            )
            .Add(
                Tube([(0, 0.14f, 0.055f), (0, 0.19f, 0.09f), (0, spout.Y, spout.Z)], 0.016f, 0.01f),
                Palette.SafetyYellow
            )
            .Add(Blob(0.098f, 0.05f, 0.05f).At(y: 0.07f), Palette.SafetyYellow)
            .Add(Box(0.094f, 0.008f, 0.164f, round: 0.003f).At(y: 0.075f).Row(2, y: 0.1f), Palette.OxBlood)
            .Glossy();
        var can = Carried("Oil can", model, turn: 20);
        // The lip lies 0.006 below the spout's middle, which is within the tube's end radius of
        // 0.01.
        return can.With(
            new OilCan
            {
                oilFlow = can.AddJet(spout, Palette.Mustard.Darker(), speed: 2, radius: 0.012f),
                dotOffset = SureTilt,
                _hitLayer = Pouring.Wettable,
                minFlowPoint = can.Point("Lip", spout + Vector3.Down * 0.006f),
                maxFlowPoint = can.Point("Spout", spout),
            }
        );
    }

    /// <summary>
    /// The tilts above allow for this lean of 8 degrees: 0.25 is the sine of about 14.5 degrees,
    /// which leaves some 6 for the cat's own look down.
    /// </summary>
    private static Prop Carried(string name, Model model, float turn) =>
        Prop.Named(name)
            .Looks(model)
            .Body(1.2f, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable(grip: new(-0.02f, 0.07f, -0.06f))
            .Leaning(8, turn);
}
