/*
 * Builds the pet robot as one prop, with PetRobot as the entry. The painted body comes first, then
 * the head and two tracks hung on it as parts, then collision, weight and grabbing, and last the
 * RobotMovement and PetRobot components, which are handed the transforms, renderers and colliders
 * made before them. Both tracks and the movement component share one PhysicsMaterial. The eyes are
 * a morphing mesh whose shapes all come from Eyes, fed with a different pair of lid curves for
 * each mood.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Robots;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Granny's pet robot.</summary>
public static class Robots
{
    /// <summary>
    /// Sideways distance of each track from the middle. A belt is 0.042 wide, so its inner edge
    /// lies at 0.085 - 0.021 = 0.064, just inside the body's side at 0.065, and no gap shows
    /// between them.
    /// </summary>
    private const float TrackX = 0.085f;

    /// <summary>
    /// It faces +Z, the way it drives. Lift it to anger it; stroke its head with the right button to win it over.
    /// </summary>
    public static Prop PetRobot()
    {
        var robot = Prop.Named("Pet robot")
            .Looks(
                new Model()
                    .Solid(Box(0.13f, 0.11f, 0.15f, 0.03f).At(y: 0.03f), Palette.China)
                    .Add(Box(0.08f, 0.05f, 0.01f, 0.004f).At(0, 0.06f, 0.073f), Palette.Teal)
                    .Add(Extrusion(Contours.Heart(0.032f), 0.006f).At(0, 0.085f, 0.079f), Palette.Pink)
                    .Add(Cylinder(0.022f, 0.03f).At(y: 0.135f), Palette.Slate)
                    .Add(
                        Tube([(0.062f, 0.115f, 0), (0.09f, 0.105f, 0.02f), (0.088f, 0.1f, 0.07f)], 0.009f).Paired(),
                        Palette.Steel
                    )
                    .Add(Sphere(0.016f).At(0.088f, 0.1f, 0.078f).Paired(), Palette.Orange)
                    .Glossy()
            );
        // The head is kept in a variable because PetRobot needs its transform and Face hangs the
        // eyes on it.
        var head = Head(robot);
        // One instance goes to both track colliders and to the movement component, so a change of
        // friction made through any of them reaches both sides. Minimum lets the more slippery of
        // two touching surfaces decide.
        var grip = new PhysicsMaterial { FrictionCombine = MaterialCombine.Minimum };
        var (left, right) = (Track(robot, -TrackX, grip), Track(robot, TrackX, grip));
        // Made ahead of the chain below because the same instance is both added to the robot and
        // given to PetRobot. Require finds the box that Track has already put on each track's
        // object.
        var drive = new RobotMovement
        {
            _leftCaterpillar = left,
            _rightCaterpillar = right,
            _caterpillarPhysicMaterial = grip,
            _caterpillarColliders = [left.Require<Collider>(), right.Require<Collider>()],
            _moveSpeed = 48,
            _rotationSpeed = 3.5f,
        };
        // The trigger reaches 0.08 + 0.32 = 0.4 ahead of the middle but only 0.24 behind it. Body
        // and Grabbable must stay in this chain, since the Rigidbody and the GrabbableObject are
        // read straight after it.
        robot
            .With(
                // Wide enough for what is dropped at its feet or held out to it.
                new SphereCollider
                {
                    IsTrigger = true,
                    Centre = new(0, 0.1f, 0.08f),
                    Radius = 0.32f,
                }
            )
            .Body(mass: 5, InteractionObject.PetRobot, SurfaceMaterial.Metal)
            .Grabbable(grip: new(0.08f, 0.155f, 0.15f), isClasped: true);

        // Held, it glares at the cat.
        robot.Get<GrabbableObject>().GrabPoint.LocalRotation = Quaternion.Euler(0, 180, 0);
        (robot.Rigidbody.LinearDrag, robot.Rigidbody.AngularDrag, robot.Rigidbody.CentreOfMass) = (
            2.5f,
            8,
            new(0, 0.03f, 0)
        );
        var wish = robot.Writing("", 0.026f, Palette.Navy, new(0, 0.37f, 0), turn: 180);
        // A share of the font size, so that the outline keeps its proportion if the writing above
        // is made larger or smaller.
        wish.Outline = new(Palette.China, wish.FontSize * 0.12f);
        // PetRobot comes last because its initialiser ties together what was built above: the
        // head, the movement component and the writing. The wording of foods is passed as a
        // function, so the component can phrase a wish without holding the words itself.
        return robot
            .Tagged<PetRobotTag>()
            .With(drive)
            .With(
                new PetRobot
                {
                    _headTransform = head.Transform,
                    _emotionsRenderer = Face(head),
                    _groundCheckPoint = robot.Point("Ground check", new(0, 0.035f, 0)),
                    _groundLayerMask = GameLayers.SceneryAndProps,
                    _emotionParticles = robot
                        .Holder("Hearts")
                        .Plume(
                            "Sparkles",
                            ParticleLook.Star,
                            Palette.Pink,
                            new(0, 0.3f, 0),
                            rate: 8,
                            speed: 0.2f,
                            size: 0.05f,
                            life: 1.2f,
                            width: 0.15f
                        ),
                    _robotMovement = drive,
                    _popUpText = wish,
                    _wishColour = Palette.Navy,
                    _helpingOf = HelpingOf,
                    _loveMeterMaxValue = 20,
                }
            );
    }

    /// <summary>
    /// Foods with an arm get their own article or quantity. Any other value becomes "a" and its
    /// enum name in lower case, so a new food needs an arm if it wants "an", "some" or several
    /// words.
    /// </summary>
    private static string HelpingOf(FoodType food) =>
        food switch
        {
            FoodType.Bread => "some bread",
            FoodType.ChickenLeg => "a drumstick",
            FoodType.Eggplant => "an aubergine",
            FoodType.Chili => "a chilli",
            FoodType.CatFood => "some kibble",
            FoodType.BlueFish => "a blue fish",
            FoodType.Chease => "some cheese",
            FoodType.Meat => "some meat",
            FoodType.Cookie => "a biscuit",
            FoodType.Cake => "some cake",
            _ => $"a {food}".ToLowerInvariant(),
        };

    /// <summary>Claws do not catch in it, so that it can be stroked.</summary>
    private static Prop Head(Prop robot) =>
        robot
            .Part(
                "Head",
                new Model()
                    .Solid(Box(0.18f, 0.12f, 0.13f, 0.035f), Palette.China)
                    .Add(
                        Extrusion(Contours.RoundedRectangle(0.145f, 0.084f, 0.025f), 0.012f, 0.003f)
                            .At(0, 0.06f, 0.062f),
                        Palette.Ink
                    )
                    .Add(Cylinder(0.028f, 0.018f, 0.006f).Turned(z: -90).At(0.086f, 0.06f).Paired(), Palette.Orange)
                    .Add(Rod(new(0.04f, 0.115f, -0.03f), new(0.05f, 0.16f, -0.035f), 0.003f), Palette.Steel)
                    .Add(Sphere(0.011f).At(0.05f, 0.165f, -0.035f), Palette.Tomato)
                    .Glossy()
                    .Floating(),
                new(0, 0.16f, 0)
            )
            .Tagged<UngrabableMarker>();

    /// <summary>
    /// Gives the rest shape and five named moods to one morphing mesh. All six come from Eyes with
    /// the same 16 by 1 grid, so their points match one to one and can be blended; a mood with
    /// another grid would not. In "Angry" a sloping line cuts the upper lid, at -0.175 for x = -0.5
    /// and 0.1 for x = 0, and the outer Max stops it from passing below the lower lid. "Love" gets
    /// its two humps from Round(2|x| - 1), which peaks at x = -0.5 and 0.5.
    /// </summary>
    private static SkinnedMeshRenderer Face(Prop head)
    {
        var face = head.Holder("Eyes", new(0, 0.06f, 0.076f), Quaternion.Euler(0, 180, 0))
            .Morphing(
                "Face",
                Eyes(x => (-Round(x), Round(x))),
                ("Angry", Eyes(x => (-Round(x), MathF.Max(-Round(x), MathF.Min(Round(x), 0.1f + 0.55f * x))))),
                ("Fun", Eyes(x => (Round(x) * 1.1f - 0.75f, Round(x) * 1.3f - 0.45f))),
                ("Suspicion", Eyes(x => (-0.35f * Round(x), 0.2f * MathF.Min(1, 4 * Round(x))))),
                (
                    "Love",
                    Eyes(x =>
                        (-1.1f + 1.4f * MathF.Pow(MathF.Abs(x), 1.3f), 0.35f + 0.55f * Round(2 * MathF.Abs(x) - 1))
                    )
                ),
                ("Sleep", Eyes(x => (-0.6f * Round(x), 0.2f - 0.55f * Round(x))))
            );
        // Unlit, so the eyes keep the same green however dark the room is.
        face.SharedMaterial = new Material(BuiltInShaders.Unlit, new Colour(0.16f, 1, 0));
        return face;

        // Height of a unit half circle at x, so 0.6 gives 0.8. The Max keeps a rounding error just
        // past 1 from making the root NaN.
        static float Round(float x) => MathF.Sqrt(MathF.Max(0, 1 - x * x));
    }

    /// <param name="lids">
    /// The lower and upper edge of an eye at each place from its inner corner, -1, to its outer one.
    /// </param>
    private static Model Eyes(Func<float, (float Low, float High)> lids) =>
        new Model()
            .Add(
                Sheet(
                        16,
                        1,
                        (u, v) =>
                        {
                            // Runs from -1 at u = 0 to 1 at u = 1, with the columns crowded
                            // towards both corners, where a round lid is steepest.
                            var x = -float.CosPi(u);
                            var (low, high) = lids(x);
                            // Scales the unit eye: x covers 0.012 to 0.056 from the middle of the
                            // face, and a lid at 1 stands 0.025 high. Paired mirrors it, which
                            // puts both inner corners next to each other.
                            return new Vector3(0.034f + x * 0.022f, float.Lerp(low, high, v) * 0.025f, 0);
                        }
                    )
                    .Paired(),
                Colour.White.Glowing()
            )
            .Floating();

    /// <summary>
    /// Makes one side's belt, collider and wheels. The Caterpillar is added to the same object as
    /// the BoxCollider, which is what lets PetRobot fetch the collider through it.
    /// </summary>
    private static Caterpillar Track(Prop robot, float x, PhysicsMaterial grip)
    {
        var tread = Sketch.Paint(
            "Tread",
            16,
            128,
            page =>
            {
                page.Fill(Palette.Charcoal);
                // A rib fills half of each sixteenth of the page, so ribs and gaps are equal and
                // the pattern runs on without a seam when the texture repeats.
                for (var rib = 0; rib < 16; rib++)
                    page.Box(0, rib * page.Height / 16, 100, page.Height / 32, Palette.Slate);
            },
            TextureWrap.Repeat
        );
        // The sheet is bent into a closed loop along v: the bottom at v = 0, z = -0.1 at a
        // quarter, the top at 0.068 halfway, z = 0.1 at three quarters, then back to the start.
        var belt = Sheet(
            1,
            24,
            (u, v) =>
                new Vector3(
                    (u - 0.5f) * 0.042f,
                    0.034f - 0.034f * Flattened(float.CosPi(2 * v)),
                    -0.1f * float.SinPi(2 * v)
                )
        );
        var track = robot
            .Part("Track", new Model().Add(belt.TwoSided(), tread), new(x, 0, 0))
            .With(
                new BoxCollider
                {
                    Centre = new(0, 0.034f, 0),
                    Size = new(0.042f, 0.068f, 0.19f),
                    Material = grip,
                }
            );
        // Both wheels use this model. The bar is 0.047 long against the wheel's 0.044, so it
        // stands out on either face and shows the turning that a plain disc would hide.
        var wheel = new Model()
            .Add(Cylinder(0.028f, 0.044f, 0.004f).Centred().Turned(z: 90), Palette.Teal)
            .Add(Block(0.047f, 0.04f, 0.01f).Centred(), Palette.China)
            .Glossy()
            .Floating();
        return track.SceneObject.Add(
            new Caterpillar
            {
                _frontWheel = track.Part("Front wheel", wheel, new(0, 0.034f, 0.052f)).Transform,
                _backWheel = track.Part("Back wheel", wheel, new(0, 0.034f, -0.052f)).Transform,
            }
        );

        // Pushes a wave towards -1 or 1, so the belt runs flat above and below: 0.5 becomes about
        // 0.73. The power is taken of the absolute value and the sign put back, since a negative
        // number to a fractional power is NaN.
        static float Flattened(float wave) => MathF.CopySign(MathF.Pow(MathF.Abs(wave), 0.45f), wave);
    }
}
