/*
 * Builds the gym props that take or give blows: a swinging bag, a strength machine, a dummy that
 * comes apart and a glove. The first three assemble their parts as Props, then hand the markers,
 * bodies and transforms to a logic component that uses them during play, so a part has to exist
 * before the logic that refers to it. The glove has only a body and a tag. All the dummy's stuffed
 * parts go through AddStuffing, which takes their battered shape from Dented, while Stitches lays
 * a seam that must match the shape under it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Gym;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to swipe at. A scene has one bag, one machine and one dummy.</summary>
public static class Boxing
{
    /// <summary>A bag on a stand, with half a metre to swing in behind it.</summary>
    public static Prop PunchingBag()
    {
        // Height of the pivot. The uprights, the crossbar and the bag's link are all measured from
        // it, so they move together.
        const float Hook = 0.95f;
        var stand = Prop.Named("Bag stand")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.025f, Hook + 0.05f).At(x: 0.34f).Paired(), Palette.Slate)
                    .Add(Box(0.08f, 0.04f, 0.5f).At(x: 0.34f).Paired(), Palette.Charcoal)
                    .Add(Rod(new(-0.34f, Hook + 0.02f, 0), new(0.34f, Hook + 0.02f, 0), 0.025f), Palette.Slate)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // Modelled downwards from the origin, because the link turns about that point. The bag
        // spans -0.8 to -0.25, which leaves 0.15 clear of the floor when it hangs from 0.95, and
        // the three rods reach just inside its top.
        var look = new Model()
            .Solid(Cylinder(0.13f, 0.55f, 0.05f).At(y: -0.8f), Palette.Tomato)
            .Add(Cylinder(0.134f, 0.05f).Row(2, y: 0.3f).At(y: -0.55f), Palette.China)
            .Add(Rod(Vector3.Zero, new(0.09f, -0.26f, 0), 0.006f).Around(3), Palette.Steel);
        // Turning about X alone keeps the swing in the plane between the uprights, so the bag
        // can't strike them. The spring brings it back and the damping wears the swing down.
        var bag = stand
            .Link("Punching bag", look.Glossy(), Vector3.Up * Hook, mass: 1.5f)
            .Turning(
                Vector3.Right,
                new()
                {
                    LowerLimit = -45,
                    UpperLimit = 45,
                    Stiffness = 8,
                    Damping = 0.5f,
                }
            );
        // The logic gets the bag's own marker and not the stand's. The stand is what is returned,
        // since the bag is linked to it.
        bag.With(new PunchingBagLogic { _surfaceMarker = bag.Marker });
        return stand;
    }

    /// <summary>A cabinet 0.55 m wide with a ball hanging before it.</summary>
    public static Prop StrengthMachine()
    {
        // The head's front lies at z -0.18 and the cushion's at 0.165, which leaves a recess under
        // the head for the ball. Trims stand a few millimetres proud of the face they decorate.
        var cabinet = new Model()
            .Solid(Box(0.55f, 0.62f, 0.14f, 0.03f).At(z: 0.25f), Patterns.Enamel(Palette.Cobalt))
            .Solid(Box(0.55f, 0.42f, 0.5f, 0.05f).At(0, 0.6f, 0.07f), Patterns.Enamel(Palette.Tomato))
            // The cushion that the ball hits, edged with piping, and a chrome band round the head.
            .Add(Box(0.44f, 0.46f, 0.03f, 0.012f).At(0, 0.09f, 0.18f), Palette.Navy)
            .Add(Torus(0.172f, 0.007f, sides: 30).Facing().At(0, 0.33f, 0.168f), Palette.China)
            .Add(Box(0.565f, 0.022f, 0.515f, 0.008f).At(0, 0.635f, 0.07f), Palette.Silver)
            .Add(Box(0.024f, 0.05f, 0.006f, 0.002f).Row(5, x: 0.06f).At(0, 0.665f, -0.181f), Palette.Butter)
            .Add(
                Cylinder(0.012f, 0.006f, 0.002f, sides: 12)
                    .Facing()
                    .Row(2, x: 0.38f)
                    .Row(2, y: 0.4f)
                    .At(0, 0.32f, 0.165f),
                Palette.Brass
            )
            .Add(Box(0.6f, 0.04f, 0.55f).At(z: 0.07f), Palette.Charcoal)
            .Add(Extrusion(Contours.Star(0.15f, 0.07f), 0.012f).At(0, 0.33f, 0.164f), Palette.Lemon)
            .Add(Sphere(0.018f).Row(4, y: 0.09f).At(0.22f, 0.81f, -0.18f).Paired(), Palette.Lemon.Glowing());
        var machine = Prop.Named("Strength machine").Looks(cabinet.Glossy()).Fixed(SurfaceMaterial.Metal).Unmerged();
        // Hangs below its origin like the punching bag, so that the link's pivot is the top of the
        // rod.
        var ball = new Model()
            .Add(Rod(Vector3.Zero, Vector3.Down * 0.14f, 0.012f), Palette.Steel)
            .Solid(Blob(0.16f, 0.19f, 0.16f).At(y: -0.21f), Palette.OxBlood)
            .Glossy();
        // The limits are lopsided: a quarter turn in towards the cabinet, but only 10 degrees out
        // of it. The spring is far softer than the punching bag's, 0.5 against 8, so a swipe
        // carries the ball further.
        var bag = machine
            .Link("Strength ball", ball, new(0, 0.58f, -0.15f))
            .Turning(
                Vector3.Right,
                new()
                {
                    LowerLimit = -90,
                    UpperLimit = 10,
                    Stiffness = 0.5f,
                    Damping = 0.12f,
                }
            );
        // In pairs, one for each row of scrap from the top down, so that the upper two rows have
        // the colours of the head and the cabinet. Adding a colour adds a piece.
        Colour[] scrap = [Palette.Tomato, Palette.Tomato, Palette.Cobalt, Palette.Cobalt, Palette.Steel, Palette.Lemon];
        // The initialiser also does building: the gauge, the smoke and the scrap are all made
        // under the machine while it is evaluated, before the logic is attached.
        return machine.With(
            new PowerCheckerLogic
            {
                _isActive = true,
                _bagAb = bag.Get<ArticulationBody>(),
                _bagMarker = bag.Marker,
                _powerVisualizerArrow = machine.GaugeAboutX("Strength gauge", new(0, 0.81f, -0.18f), 0.16f),
                _breakFX = machine
                    .Burst("Smoke", ParticleLook.Puff, Palette.Silver, count: 30, speed: 3, size: 0.3f)
                    .At(Vector3.Up * 0.6f),
                _parts = [.. scrap.Select(Scrap)],

                // Above the most that is measured before it can be beaten, so that the needle falls short until then.
                _completeForceThreshold = 0.65f,
            }
        );

        // Lays the pieces in two columns and three rows; i / 2 is a whole-number division and
        // gives the row. Piece 3 lands at x 0.17 and y 0.85 - 0.33 = 0.52. The two turns grow with
        // i, so that no two pieces lie alike.
        Rigidbody Scrap(Colour colour, int i) =>
            Prop.Named("Scrap")
                .Looks(new Model().Solid(Box(0.24f, 0.2f, 0.14f, 0.03f).Turned(z: i * 25), colour.Glossy()))
                .Loose(0.5f, InteractionObject.None, SurfaceMaterial.Metal)
                .Hidden()
                .Under(machine, new(i % 2 * 0.34f - 0.17f, 0.85f - i / 2 * 0.33f, 0.1f), turn: i * 15)
                .Rigidbody;
    }

    /// <summary>A stuffed dog on a post. No swipe counts until a task allows it.</summary>
    /// <param name="key">A free prop, hidden inside it.</param>
    public static Prop TrainingDummy(Prop? key = null)
    {
        const float Neck = 0.48f;
        const float Shoulder = 0.32f;
        // Half the crossbar's length. It reaches 0.205 either side, past the paws' origins at
        // 0.16, so that they sit on the bar.
        const float Shoulders = 0.205f;
        var dummy = Prop.Named("Training dummy");
        dummy
            .Part(
                "Foot",
                new Model()
                    .Solid(Cylinder(0.2f, 0.035f, 0.01f), Palette.Charcoal)
                    .Add(Cone(0.05f, 0.04f, 0.034f).At(y: 0.03f), Palette.Tomato)
            )
            .Fixed();

        // Carries each part, so that none is left in the air when another goes first.
        var post = dummy
            .Part(
                "Post",
                new Model()
                    .Solid(Cylinder(0.02f, Neck, 0.004f), Patterns.Wood(Palette.Oak))
                    .Solid(
                        Cylinder(0.013f, Shoulders * 2, 0.003f).Centred().Turned(z: 90).At(y: Shoulder),
                        Patterns.Wood(Palette.Oak)
                    )
                    .Add(
                        Torus(0.029f, 0.005f, sides: 14).Scaled(1, 1, 0.8f).Turned(z: 45).Paired().At(y: Shoulder),
                        Palette.Linen
                    )
            )
            .Fixed()
            .Unmerged();

        // Two sets of parts on the same post. The logic gets the holders themselves as well as the
        // parts in them, so a part must go under the holder of its own set.
        var (whole, mended) = (post.Holder("Dummy"), post.Holder("Mended dummy"));
        // Has no left or right, as one model serves for both paws. It reaches forward from the
        // crossbar, along -Z.
        var paw = new Model()
            .Add(Rod(Vector3.Zero, new(0, 0.03f, -0.1f), 0.035f, sides: 16), Sacking)
            .Add(Sphere(0.055f, sides: 20).At(0, 0.04f, -0.13f), Palette.Tomato)
            .Add(Torus(0.036f, 0.008f, sides: 16).Turned(x: -74).At(0, 0.026f, -0.085f), Palette.China);
        // The seam takes full widths while Sphere takes a radius, hence 0.2 here for a sphere of
        // 0.1.
        var head = new Model()
            .Add(Sphere(0.1f, sides: 24), Sacking)
            .Add(Stitches(0.2f, 0.2f, 18), Palette.Walnut)
            .Add(Blob(0.1f, 0.08f, 0.12f).At(0, -0.02f, -0.09f), Palette.Linen)
            .Add(Sphere(0.02f).At(0, 0, -0.15f), Palette.Ink)
            .Add(Sphere(0.014f).At(0.04f, 0.04f, -0.085f).Paired(), Palette.Ink)
            .Add(Blob(0.04f, 0.13f, 0.08f).At(0.1f, -0.01f).Paired(), Palette.Walnut);
        // The hits come to 10 + 7 + 3 + 5 = 25 for the whole dummy, and 4 for the mended one. The
        // key lies under the dummy itself and not in a holder, so it doesn't depend on either set.
        // A door key is made only when no key is given.
        return dummy.With(
            new TrainingDummyLogic
            {
                _post = post.Transform,
                _visual = whole,
                _visualLoaded = mended,
                _key = (key ?? Keys.DoorKey()).Under(dummy, new(0, 0.25f, -0.12f)),
                _destructableParts =
                [
                    whole.AddStuffing("Dummy's belly", Sack(Palette.Tomato), new(0, 0.27f, 0), hits: 10),
                    whole.AddStuffing("Dummy's head", head, new(0, 0.5f, 0), hits: 7),
                    whole.AddStuffing("Dummy's left paw", paw, new(0.16f, Shoulder, 0), hits: 3),
                    whole.AddStuffing("Dummy's right paw", paw, new(-0.16f, Shoulder, 0), hits: 5),
                ],
                _destructablePartsLoaded =
                [
                    mended.AddStuffing("Patched sack", Sack(Palette.Teal), new(0, 0.27f, 0.04f), hits: 4),
                ],
                _destroyFX = dummy
                    .Burst("Straw", ParticleLook.Chip, Palette.Butter, count: 50, speed: 3, size: 0.05f, gravity: 0.4f)
                    .At(Vector3.Up * 0.3f),
            }
        );

        // Blob and Stitches must get the same width, height and squareness, or the seam sinks into
        // the cloth or floats off it. The patch sits at the front, where half the depth of 0.2
        // puts the surface.
        static Model Sack(Colour patch) =>
            new Model()
                .Add(Blob(0.27f, 0.32f, 0.2f, 0.3f, sides: 24), Sacking)
                .Add(Stitches(0.27f, 0.32f, 28, 0.3f), Palette.Walnut)
                .Add(Torus(0.055f, 0.009f, sides: 24).Facing().At(z: -0.098f), patch)
                .Add(Blob(0.05f, 0.05f, 0.02f).At(z: -0.1f), patch);
    }

    /// <summary>
    /// Both blobs fall back to the same colour, so that the thumb always matches the hand. The
    /// thumb is on the +X side only, and the lowest point rests at about y 0.
    /// </summary>
    public static Prop Glove(Colour? colour = null) =>
        Prop.Named("Boxing glove")
            .Looks(
                new Model()
                    .Add(Blob(0.13f, 0.11f, 0.16f, 0.25f).At(0, 0.055f, -0.03f), colour ?? Palette.Tomato)
                    .Add(Blob(0.05f, 0.06f, 0.1f).At(0.065f, 0.04f, -0.01f), colour ?? Palette.Tomato)
                    .Add(Cylinder(0.045f, 0.07f, 0.008f).Facing().At(0, 0.05f, 0.1f), Palette.China)
                    .Glossy()
            )
            .Body(0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Tagged<BoxingGloveTag>();

    private static Finish Sacking => Patterns.Weave(Palette.Cardboard, 0.05f);

    /// <summary>The seam between the front and the back of a <see cref="Blob"/>.</summary>
    private static Shape Stitches(float width, float height, int count, float squareness = 0)
    {
        // Exponent of the outline: 2 is an ellipse, and more pushes the corners out. The sack's
        // squareness of 0.3 gives 3.2.
        var power = 2 + squareness * 4;
        // The index stops one short of the count, because a stitch at the full turn would land on
        // the first. Each is longest along Z, so that it crosses the seam.
        return Box(0.004f, 0.004f, 0.018f, 0.0015f)
            .Centred()
            .Copied([.. Enumerable.Range(0, count).Select(i => Matrix4x4.CreateTranslation(At(2f * i / count)))]);

        // Takes the turn in units of pi, so 0 is the top and 0.5 is the +X side.
        Vector3 At(float turn)
        {
            var (x, y) = float.SinCosPi(turn);
            // Stretches the unit direction until |x|^power + |y|^power is 1. At power 2 that
            // changes nothing. At 3.2 and 45 degrees it is about 1.139, which moves the stitch
            // from 0.707 to 0.805 of the half width. Sine and cosine are never both zero, so the
            // sum can't be either.
            var reach = MathF.Pow(MathF.Pow(MathF.Abs(x), power) + MathF.Pow(MathF.Abs(y), power), -1 / power);
            return new Vector3(x * width, y * height, 0) * reach / 2;
        }
    }

    private static TrainingDummyDestructablePart AddStuffing(
        this Prop dummy,
        string name,
        Model look,
        Vector3 at,
        int hits
    )
    {
        // The marker goes on first, because the logic below is handed part.Marker.
        var part = dummy
            .Holder(name, at)
            .OnLayer(GameLayers.Dynamic)
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Fabric });
        var skin = part.Morphing("Stuffing", look.Floating(), ("Dent", Dented)).SceneObject;
        // The box is measured on the undented look and isn't changed here for the dent. It sits on
        // the skin, the same object that the logic gets as its visual.
        var (centre, size) = look.ToMesh().Bounds;
        skin.Add(new BoxCollider { Centre = centre, Size = size });
        return part.SceneObject.Add(
            new TrainingDummyDestructablePart
            {
                _surfaceMarker = part.Marker,
                _visual = skin,
                _destroyFX = part.Burst(
                    "Straw",
                    ParticleLook.Chip,
                    Palette.Butter,
                    count: 16,
                    speed: 2,
                    size: 0.04f,
                    gravity: 0.4f
                ),
                _hitsToDestroy = hits,
            }
        );
    }

    /// <summary>
    /// Maps each point of the look to its place in the battered shape: wider, lower, flatter, and
    /// leaning sideways with height. The sine depends on X alone and shifts front and back
    /// together, so it creases the part without changing its thickness. The point (0.1, 0.1, -0.1)
    /// goes to about (0.14, 0.08, -0.07), and the origin stays where it is.
    /// </summary>
    private static Vector3 Dented(Vector3 point) =>
        new(point.X * 1.15f + point.Y * 0.25f, point.Y * 0.8f, point.Z * 0.55f + 0.015f * MathF.Sin(point.X * 45));
}
