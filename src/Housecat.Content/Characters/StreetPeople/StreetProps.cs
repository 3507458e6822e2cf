/*
 * Builds the cigarette and the cup as models around the holding fist, and the smoke, steam, breath
 * and ash that go with them. The models and their emitters share the offsets CigaretteTip and
 * CupRim, so an emitter parented to the prop and placed at the same offset stays on the ember or
 * the cup. Every particle system is attached through Emit.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>What the passers-by hold, each with its origin in the fist, and what rises from it.</summary>
internal static class StreetProps
{
    /// <summary>
    /// The pale rod ends here, the ember is centred here and Ash falls from here, so moving it
    /// shifts all three together.
    /// </summary>
    public static Vector3 CigaretteTip => new(0, -0.02f, -0.07f);

    /// <summary>
    /// Where InHand puts the middle of the rim. Steam given the same offset rises from the mouth of
    /// the cup.
    /// </summary>
    public static Vector3 CupRim => new(-0.085f, 0, 0.04f);

    /// <summary>Its filter is what the raised fist brings to the lips.</summary>
    public static Model Cigarette() =>
        new Model()
            .Floating()
            .Add(Rod(new(0, -0.02f, 0.1f), new(0, -0.02f, 0.05f), 0.009f, sides: 6), Palette.Orange)
            .Add(Rod(new(0, -0.02f, 0.05f), CigaretteTip, 0.009f, sides: 6), Palette.China)
            .Add(Sphere(0.011f, sides: 6).At(CigaretteTip), Palette.Tomato);

    /// <summary>
    /// Pairs of radius and height, from the foot up to the rim at height 0. At the tea's level,
    /// -0.014, the outside is about 0.06 wide, so the disc of 0.057 does not poke through it.
    /// </summary>
    private static (float, float)[] Bowl =>
        [(0.027f, -0.083f), (0.038f, -0.07f), (0.05f, -0.056f), (0.0565f, -0.036f), (0.062f, 0)];

    public static Model Cup() =>
        new Model()
            .Floating()
            .Add(InHand(Vessel(Bowl, wall: 0.004f, sides: 18)), Palette.China)
            .Add(InHand(Torus(0.0605f, 0.0028f, sides: 18)), Palette.Cobalt)
            .Add(InHand(Disc(0.057f, sides: 18).At(y: -0.014f)), Palette.Oak)
            // To the fist, which holds it by that.
            .Add(
                InHand(
                    Tube(
                        [
                            (0.054f, -0.014f, 0),
                            (0.08f, -0.012f, 0),
                            (0.09f, -0.034f, 0),
                            (0.074f, -0.056f, 0),
                            (0.047f, -0.056f, 0),
                        ],
                        0.0055f,
                        steps: 2,
                        sides: 6
                    )
                ),
                Palette.China
            )
            .Glossy();

    /// <summary>A thread of smoke or steam.</summary>
    public static ParticleSystem Wisp(SceneObject prop, Vector3 at) =>
        Emit(
            prop,
            at,
            new()
            {
                RateOverTime = 9,
                StartSpeed = 0.01f,
                StartSize = (0.045f, 0.08f),
                StartLifetime = 1.2f,
                StartColour = Colour.White with { A = 0.3f },
                GravityScale = -0.035f,
            },
            // Little clouds of this size would be lumps.
            ParticleLook.Glow
        );

    /// <summary>
    /// Neither loops nor starts by itself, so whoever holds the result must play it for each puff.
    /// One play gives about 0.9 × 8, or 7, clouds.
    /// </summary>
    public static ParticleSystem Breath(SceneObject lips) =>
        Emit(
            lips,
            default,
            new ParticleSystem
            {
                IsLooping = false,
                PlaysOnEnable = false,
                Duration = 0.9f,
                RateOverTime = 8,
                Shape = EmitterShape.Cone(14),
                StartSpeed = (0.3f, 0.5f),
                StartSize = (0.19f, 0.28f),
                StartLifetime = (1.6f, 2.2f),
                StartRotation = (0, 360),
                StartColour = Palette.China with { A = 0.85f },
                GravityScale = -0.02f,
            }.Dispersing()
        );

    /// <summary>
    /// Also waits to be played. Half a second at 24 a second gives about 12 flakes, which gravity
    /// pulls down.
    /// </summary>
    public static ParticleSystem Ash(SceneObject cigarette) =>
        Emit(
            cigarette,
            CigaretteTip,
            new()
            {
                IsLooping = false,
                PlaysOnEnable = false,
                Duration = 0.5f,
                RateOverTime = 24,
                StartSpeed = (0.05f, 0.2f),
                StartSize = (0.012f, 0.025f),
                StartLifetime = 1,
                StartColour = Palette.Slate,
                GravityScale = 0.2f,
            }
        );

    /// <summary>
    /// Order matters: the turn swings the cup's height onto z about the middle of the rim, and only
    /// then is it moved. The handle's outermost point (0.09, -0.034, 0) becomes (0.09, 0, -0.034)
    /// and lands at (0.005, 0, 0.006), almost at the fist's origin.
    /// </summary>
    private static Shape InHand(Shape shape) => shape.Turned(x: 90).At(CupRim);

    private static ParticleSystem Emit(
        SceneObject parent,
        Vector3 at,
        ParticleSystem particles,
        ParticleLook look = ParticleLook.Puff
    )
    {
        // A child object of its own lets the particles start at an offset while still following
        // the prop.
        var emitter = new SceneObject("Particles", parent);
        emitter.Transform.LocalPosition = at;
        emitter.Add(new ParticleRenderer(look));
        // Particles already in the air stay where they are when the hand moves on. This replaces
        // any space the caller has set.
        particles.Space = ParticleSpace.World;
        return emitter.Add(particles);
    }
}
