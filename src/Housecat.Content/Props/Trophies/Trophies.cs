/*
 * Builds two stuffed animals whose moving parts are kept apart from the rest of the model, so that
 * logic can turn them. WolfHead makes a fixed wall piece with two separate eyes, and Owl a prop
 * that can be grabbed, with a separate head. Both face negative z, and their moving parts are
 * modelled facing positive z and given a half turn. In each, Surroundings makes an area of the
 * sight radius, which is handed to the logic that watches for the cat.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Trophies;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Stuffed animals that watch the cat.</summary>
public static class Trophies
{
    /// <summary>
    /// Centred on its origin, for a wall. Its eyes light up and follow a cat within that many metres.
    /// </summary>
    public static Prop WolfHead(float sight = 2.5f)
    {
        // The coat's base shade. Ruff, cheeks, muzzle, ears and brows are lightened or darkened
        // from it, so recolouring the wolf starts here; nose, teeth, mouth and ear linings have
        // colours of their own.
        var fur = Palette.Slate.Lighter(0.2f);
        // Pieces are stacked from the wall towards the viewer, from the plaque near z 0 to the
        // nose at -0.355, and overlap so that no gaps show. Pieces off the middle are given once,
        // at positive x, and Paired adds the other side. Only the skull is added as Solid.
        var wolf = Prop.Named("Wolf head")
            .Looks(
                new Model()
                    .Add(Extrusion(Contours.Ellipse(0.38f, 0.46f, 36), 0.03f, 0.008f).At(z: -0.015f), Palette.Walnut)
                    .Add(Extrusion(Contours.Ellipse(0.33f, 0.41f, 36), 0.006f).At(z: -0.032f), Palette.Oak)
                    // Two rows of tufts make the ruff, and a third the cheeks.
                    .Add(Tufts(15, 0.125f, 0.13f).At(z: -0.045f), fur.Darker(0.18f))
                    .Add(Tufts(13, 0.1f, 0.115f).At(z: -0.08f), fur.Lighter())
                    .Add(Tufts(11, 0.088f, 0.08f).At(z: -0.125f), fur)
                    .Solid(Blob(0.24f, 0.23f, 0.24f, sides: 24).At(z: -0.12f), fur)
                    .Add(Blob(0.1f, 0.09f, 0.06f, sides: 16).At(0.06f, -0.04f, -0.19f).Paired(), fur.Lighter(0.5f))
                    .Add(Blob(0.045f, 0.12f, 0.05f, sides: 14).Turned(x: 40).At(0, 0.05f, -0.2f), fur.Darker(0.22f))
                    .Add(Blob(0.11f, 0.085f, 0.22f, 0.3f, sides: 20).At(0, -0.035f, -0.25f), fur.Lighter())
                    .Add(Blob(0.05f, 0.03f, 0.18f, sides: 14).At(0, 0, -0.255f), fur)
                    .Add(Blob(0.08f, 0.035f, 0.17f, sides: 16).Turned(x: -12).At(0, -0.095f, -0.23f), fur.Lighter())
                    .Add(Blob(0.06f, 0.02f, 0.13f, sides: 14).Turned(x: -8).At(0, -0.081f, -0.235f), Palette.OxBlood)
                    .Add(Cone(0.007f, 0.03f).Turned(z: 180).At(0.03f, -0.065f, -0.31f).Paired(), Palette.China)
                    .Add(Cone(0.005f, 0.018f).Turned(z: 180).At(0.038f, -0.067f, -0.28f).Paired(), Palette.China)
                    .Add(Blob(0.05f, 0.036f, 0.036f).At(0, -0.015f, -0.355f), Palette.Ink)
                    .Add(
                        Cone(0.045f, 0.12f, sides: 16)
                            .Scaled(1, 1, 0.6f)
                            .Turned(z: -18)
                            .At(0.07f, 0.08f, -0.11f)
                            .Paired(),
                        fur.Darker()
                    )
                    .Add(
                        Cone(0.028f, 0.085f, sides: 12)
                            .Scaled(1, 1, 0.4f)
                            .Turned(z: -18)
                            .At(0.074f, 0.087f, -0.128f)
                            .Paired(),
                        Palette.DustyRose.Darker(0.15f)
                    )
                    .Add(
                        Box(0.06f, 0.014f, 0.03f, 0.005f).Turned(z: 20).At(0.052f, 0.056f, -0.215f).Paired(),
                        fur.Darker(0.4f)
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Fabric);
        // Made anew for each wolf and shared by its two eyes and its logic, so that a change to it
        // shows in both eyes at once and not on another wolf.
        var glow = new Material(BuiltInShaders.Toon);
        // The order counts: the eye at negative x comes first and is handed on as _eyeL, the other
        // as _eyeR. The turn of 90 degrees brings the pupil from the top of the ball round to
        // positive z.
        var eyes = Array.ConvertAll(
            [-0.052f, 0.052f],
            x =>
                wolf.Part(
                    "Eye",
                    Eyeballs.Eyeball(0.021f, Quaternion.Euler(90, 0, 0), Palette.Mustard),
                    new(x, 0.035f, -0.21f)
                )
        );
        // Replaces the material that the part was built with, and turns the pupil from positive z
        // to negative z, where the muzzle points.
        foreach (var eye in eyes)
            (eye.Renderer.SharedMaterial, eye.Transform.LocalRotation) = (glow, Quaternion.Euler(0, 180, 0));
        // Comes last, because the logic needs the finished eyes, their material and the area round
        // the wolf.
        return wolf.With(
            new WolfHeadLogic
            {
                _eyeL = eyes[0].Transform,
                _eyeR = eyes[1].Transform,
                _eyeMat = glow,
                _eyesColor = new(0.9f, 0.05f, 0),
                _distanceCheckArea = wolf.Surroundings("Sight", default, sight),
            }
        );
    }

    /// <summary>A ring of hair that stands off its axis, which points at the viewer.</summary>
    private static Shape Tufts(int count, float radius, float length) =>
        Cone(0.044f, length * 0.92f, sides: 6)
            .Scaled(1, 1, 0.5f)
            .Turned(x: 66)
            .At(z: radius * 0.75f)
            .Around(count)
            .Facing();

    /// <summary>Stuffed, on a stand. Its head turns after a cat within that many metres.</summary>
    public static Prop Owl(float sight = 2f)
    {
        // The head is left out here and added as a part below, so that it can turn while the body
        // stays still. The body reaches up to about 0.215.
        var owl = Prop.Named("Stuffed owl")
            .Looks(
                new Model()
                    .Add(Cylinder(0.08f, 0.02f, 0.006f), Palette.Walnut)
                    .Solid(Blob(0.15f, 0.2f, 0.14f).At(y: 0.115f), Palette.Oak)
                    .Add(Blob(0.1f, 0.14f, 0.08f).At(0, 0.105f, -0.038f), Palette.Cream)
                    .Add(Blob(0.04f, 0.15f, 0.1f).At(0.068f, 0.115f, 0.012f).Paired(), Palette.Walnut)
                    .Add(Blob(0.03f, 0.016f, 0.045f).At(0.028f, 0.026f, -0.045f).Paired(), Palette.Mustard)
            )
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            // On its breast, so that its head looks over the paw.
            .Grabbable(grip: new(-0.02f, 0.15f, -0.09f), isClasped: true);
        // Eyes and beak are at positive z, opposite to the breast. At height 0.235 the head
        // reaches down to about 0.178, so it sinks into the body and the neck stays closed while
        // it turns.
        var head = owl.Part(
            "Head",
            new Model()
                .Add(Blob(0.14f, 0.115f, 0.12f, sides: 20), Palette.Oak)
                .Add(Blob(0.055f, 0.055f, 0.025f, sides: 16).At(0.029f, 0.005f, 0.048f).Paired(), Palette.Cream)
                .Add(Blob(0.026f, 0.026f, 0.012f, sides: 12).At(0.029f, 0.005f, 0.059f).Paired(), Palette.Ink.Glossy())
                .Add(Cone(0.01f, 0.03f).Turned(x: 125).At(0, -0.012f, 0.055f), Palette.Mustard)
                .Add(Cone(0.018f, 0.045f, sides: 6).Turned(z: -25).At(0.04f, 0.035f).Paired(), Palette.Walnut)
                .Floating(),
            Vector3.Up * 0.235f
        );
        // Brings the face round to the side of the breast.
        head.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        // The logic sits on the head, but the area is made on the owl, so it belongs to the body
        // and not to the part that turns.
        head.With(new LookAtInFixedAngle { checkArea = owl.Surroundings("Sight", default, sight) });
        return owl;
    }
}
