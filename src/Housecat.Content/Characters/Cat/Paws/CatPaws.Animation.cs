/*
 * Sets up the PlayerAnimator, with what it needs to swing a held thing and dip the camera, and the
 * sparks that go with a swing. The hand target hangs under the grab point, and an arm constraint
 * in a rig of its own pulls the right wrist to it once the rig has weight. The camera centre, the
 * grab point, the right paw and the legs' Animator must exist before NewAnimator is called, since
 * it uses all four.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;

namespace Housecat.Content.Characters.Cat.Paws;

// How the right paw holds things and swings them, and how the view dips on landing.
public sealed partial class CatPaws
{
    private PlayerAnimator NewAnimator(SceneObject legs, SceneObject bob)
    {
        var handRig = new SceneObject("Hand rig", legs);
        var target = new SceneObject("Hand target", GrabPoint).Transform;
        // Each swing has three points but four durations, so change the lists together. The
        // knife's sparks wait 0.16 s, which is its first two durations, 0.1 + 0.06. The elbow
        // bends up here but down in NewReach, since a paw that holds lies pads up.
        return new PlayerAnimator
        {
            _animator = legs.Require<Animator>(),
            _cameraAnimator = bob.Add(new Animator { Graph = PawGraphs.CameraBob }),
            cameraCenter = CameraCentre.Transform,
            cameraJumpDownCurve = Curve.Smooth((0, 0), (0.5f, 1), (1, 0)),
            jumpDownDuration = 0.3f,
            minMaxJumpDownCameraOffset = new(0.008f, 0.07f),
            minMaxJumpDownSpeedInfluence = new(-1, -5),
            rig = handRig.Add(new Rig { Weight = 0 }),
            rigSpeed = 6,
            // The clip alone moves the paw that throws.
            hitTargetRigOnGrab = 0,
            boneIK = AddArmConstraint(handRig, target, Vector3.Up),
            rightHand = Point("Grip", Right.Leg.Paw, new(0, -0.014f, 0.034f)).Transform,
            rightHandTargetRigPoint = target,
            _clasp = Quaternion.Euler(-55, -12, 0) * Quaternion.Inverse(Foreleg.Offering),
            hitFx = Sparks("Swipe", Palette.Butter),
            hitFxDelay = 0.1f,
            hitKnifeFx = Sparks("Slash", Palette.Frost),
            hitKnifeFxDelay = 0.16f,
            grabbedHitPoints =
            [
                Swing(0.16f, -0.04f, 0.22f, -25, 15, -15),
                Swing(0.03f, -0.06f, 0.34f, 25, -15, 15),
                Swing(-0.03f, -0.12f, 0.3f, 45, -30, 25),
            ],
            hitGrabbedDurations = [0.07f, 0.07f, 0.06f, 0.16f],
            knifeHitPoints =
            [
                Swing(0.08f, 0.01f, 0.25f, -40, -5, 0),
                Swing(0.03f, -0.08f, 0.34f, 20, -8, 0),
                Swing(0.03f, -0.15f, 0.3f, 45, -8, 0),
            ],
            hitKnifeDurations = [0.1f, 0.06f, 0.05f, 0.16f],
            hitFishFoodPointFirst = Swing(0.07f, -0.02f, 0.29f, 20, 0, 55),
            hitFishFoodPoint = Swing(0.05f, -0.06f, 0.3f, 25, 0, 85),
        };

        // Under the bob like the grab point, so the numbers compare directly with its (0.12,
        // -0.122, 0.235), and moving the camera centre does not carry them along.
        Transform Swing(float x, float y, float z, float pitch, float yaw, float roll) =>
            Point("Swing point", bob.Transform, new(x, y, z), new(pitch, yaw, roll)).Transform;
    }

    private ParticleSystem Sparks(string name, Colour colour)
    {
        var sparks = Point(name, CameraCentre.Transform, new(0, -0.01f, 0.36f));
        sparks.Layer = GameLayers.Overlay;
        // It neither plays by itself nor loops, so a burst shows only when something starts it. A
        // spark gets at most about 0.45 * 0.25 = 0.11 away from where it began.
        var system = sparks.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                IsLooping = false,
                Duration = 0.05f,
                Bursts = [new(6)],
                Shape = EmitterShape.Sphere(0.015f),
                StartLifetime = new(0.15f, 0.25f),
                StartSpeed = new(0.25f, 0.45f),
                StartSize = new(0.014f, 0.026f),
                StartColour = colour,
                SizeOverLife = Curve.Straight((0, 1), (0.6f, 0.9f), (1, 0)),
            }
        );
        sparks.Add(new ParticleRenderer(ParticleLook.Star));
        return system;
    }
}
