/*
 * Moves the grabber along a path of points while a hit is shown, and lets it trail the camera's
 * centre at other times. HitAnimation chooses the path, and Swing runs it as a routine.
 * FindGrabber has to come first, since it records the home pose to which a swing returns and the
 * offset that the trailing keeps. Both movements write the grabber's local position, so the
 * trailing pauses until the swing is done.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Cat.Paws;

// How a swipe looks with something in the paw: the grabber swings along a path, and the paw and its load go with it.
// What it hits, and how hard, is up to PawHitHandler.
public sealed partial class PlayerAnimator
{
    private const float ShakeLegSeconds = 0.1f;

    internal float grabberToCameraCenterSpeed = 20f;

    internal ParticleSystem hitKnifeFx;
    internal float hitKnifeFxDelay;

    /// <summary>Siblings of the grabber that it swings through, and the seconds to each and then home.</summary>
    internal Transform[] knifeHitPoints;

    internal float[] hitKnifeDurations;
    internal Transform[] grabbedHitPoints;
    internal float[] hitGrabbedDurations;
    internal Transform hitFishFoodPointFirst;
    internal Transform hitFishFoodPoint;

    private ObjectGrabber? _objectGrabber;
    private (Vector3 Position, Quaternion Rotation) _grabberHome;
    private Vector3 startGrabberCameraOffset;
    private UniqueHitAnimation? _uniqueHit;
    private Routine? _swing;

    private void FindGrabber()
    {
        _objectGrabber = Scene.Find<ObjectGrabInteractor>()?.RightGrabber;
        if (_objectGrabber?.Transform is not { } grabber)
            return;

        // Must be read while the grabber is at rest, or each swing would end in a displaced pose.
        _grabberHome = (grabber.LocalPosition, grabber.LocalRotation);
        startGrabberCameraOffset = grabber.LocalPosition - cameraCenter.LocalPosition;
    }

    /// <summary>So that what is held dips a moment after the view does.</summary>
    private void TrailCameraWithGrabber()
    {
        if (_objectGrabber?.Transform is not { } grabber || _swing is { IsDone: false })
            return;

        var wanted = cameraCenter.LocalPosition + startGrabberCameraOffset;
        // Covers a share of the remaining way: at a speed of 20, a frame of 0.02 seconds covers
        // 0.4 of it, and one of 0.05 or longer all of it.
        grabber.LocalPosition = Vector3.LerpClamped(
            grabber.LocalPosition,
            wanted,
            Time.DeltaTime * grabberToCameraCenterSpeed
        );
    }

    private void PlayUniqueHit(UniqueHitAnimationType type)
    {
        if (type == UniqueHitAnimationType.FishFood)
        {
            // Two points need three durations, the last for the way home, so the shake takes 0.3
            // seconds.
            Swing([hitFishFoodPointFirst, hitFishFoodPoint], [ShakeLegSeconds, ShakeLegSeconds, ShakeLegSeconds]);
            return;
        }

        After(hitKnifeFxDelay, () => hitKnifeFx.Play());
        Swing(knifeHitPoints, hitKnifeDurations);
    }

    private void Swing(Transform[] points, float[] durations)
    {
        // Two routines would fight over the grabber. The new one starts from wherever the old one
        // left it.
        _swing?.Stop();
        if (_objectGrabber is not null)
            _swing = StartRoutine(SwingThrough(_objectGrabber.Transform, points, durations));
    }

    /// <summary>
    /// Needs one more duration than points, because the last leg leads home.
    /// </summary>
    private IEnumerator<Wait> SwingThrough(Transform grabber, Transform[] points, float[] durations)
    {
        var elapsed = 0f;
        for (var leg = 0; leg <= points.Length; leg++)
        {
            var (fromPosition, fromRotation) = (grabber.LocalPosition, grabber.LocalRotation);
            var (position, rotation) =
                leg < points.Length ? (points[leg].LocalPosition, points[leg].LocalRotation) : _grabberHome;
            // A leg that lasts zero seconds, or less than the time carried over, skips this loop,
            // so nothing is divided by zero.
            for (; elapsed < durations[leg]; elapsed += Time.DeltaTime)
            {
                var share = elapsed / durations[leg];
                grabber.SetLocalPose(
                    Vector3.Slerp(fromPosition, position, share),
                    Quaternion.Lerp(fromRotation, rotation, share)
                );
                yield return Wait.Frame;
            }

            // Carries the surplus into the next leg, so that slow frames do not stretch the swing.
            // With frames of 0.04 seconds, a leg of 0.1 ends at 0.12 and the next begins at 0.02.
            elapsed -= durations[leg];
            // The last share drawn is below 1, 0.8 in that example, so the end pose is set
            // exactly.
            grabber.SetLocalPose(position, rotation);
        }
    }
}
