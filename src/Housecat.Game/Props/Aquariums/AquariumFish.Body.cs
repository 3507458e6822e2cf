/*
 * Animates the fish's body with routines that each move a different part, so they can run side by
 * side. Wag drives the middle and tail joints through Bend, while Gulp, FlickFins and TrailVeil
 * rotate bones directly. Those three end after IsAlive turns false, but Wag loops until it is
 * stopped. Stiffen stops the routine held in _movementCoroutine and straightens both joints.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Aquariums;

// Tail, mouth and fins.
public sealed partial class AquariumFish
{
    private const float FlapDegrees = 30f;
    private const float WagDegreesPerSpeed = 40f;
    private static readonly FloatRange FlapSeconds = (0.4f, 0.8f);
    private static readonly FloatRange WagsPerSpeed = (1.5f, 3f);
    private static readonly FloatRange GulpSeconds = (0.1f, 0.3f);
    private static readonly FloatRange FlickSeconds = (0.1f, 0.5f);

    // Degrees, and waves a second for a fish that rests and for each unit of pace.
    private const float VeilSway = 24f;
    private const float VeilWaves = 0.7f;
    private const float VeilWavesPerSpeed = 1.2f;

    internal ArticulationBody _middleBody;
    internal ArticulationBody _tailBody;
    internal Transform _mouthBone;
    internal Transform _leftFinBone;
    internal Transform _rightFinBone;

    /// <summary>The soft end of its tail fin, which trails after the rest.</summary>
    internal Transform _veil;
    /// <summary>
    /// Maps a stroke's progress, from 0 to 1, to the blend between its first and last pose.
    /// </summary>
    internal Curve _moveBodyCurve;

    private Routine? _movementCoroutine;

    private void Stiffen()
    {
        // Stopped before straightening, or a routine that still bends the body would overwrite the
        // zero targets on its next frame.
        _movementCoroutine?.Stop();
        Bend(Vector2.Zero);
    }

    /// <summary>Degrees for the middle (X) and the tail (Y).</summary>
    private void Bend(Vector2 degrees)
    {
        _middleBody.SetDriveTarget(Axis.X, degrees.X);
        _tailBody.SetDriveTarget(Axis.X, degrees.Y);
    }

    /// <summary>A swimming fish makes an S, and a stranded one curls up.</summary>
    private IEnumerator<Wait> Wag(bool isSwimming)
    {
        for (var side = 1f; ; side = -side)
        {
            // Starts from the present drive targets, so a stroke joins smoothly onto the last one
            // even if the speed has changed.
            var from = new Vector2(_middleBody.XDrive.Target, _tailBody.XDrive.Target);
            // At speed 0.5 a swimmer bends to (-20, 20) and next to (20, -20), opposite signs
            // giving the S. A stranded fish goes to (30, 30) and then (-30, -30).
            var to =
                side
                * (
                    isSwimming
                        ? new Vector2(-1f, 1f) * (WagDegreesPerSpeed * CurrentMoveSpeed)
                        : new Vector2(FlapDegrees)
                );
            // Fixed for the whole stroke, so a new speed counts from the next one. At speed 0.5
            // and a draw of 2, a stroke lasts 1 second.
            var seconds = isSwimming ? 1f / (WagsPerSpeed.Draw(Random) * CurrentMoveSpeed) : FlapSeconds.Draw(Random);
            for (var elapsed = 0f; elapsed < seconds; )
            {
                elapsed += Time.DeltaTime;
                // The clamp keeps a last frame that overshoots the duration from reading the curve
                // beyond 1.
                Bend(Vector2.Lerp(from, to, _moveBodyCurve.Evaluate(Scalar.Clamp01(elapsed / seconds))));
                yield return Wait.Frame;
            }
        }
    }

    private IEnumerator<Wait> Gulp()
    {
        for (var isOpening = true; IsAlive; isOpening = !isOpening)
        {
            var seconds = GulpSeconds.Draw(Random);
            // 330 degrees is the same as -30, so the jaw swings 40 degrees between its two poses.
            _mouthBone.TweenLocalRotation(Quaternion.Euler(isOpening ? 10f : 330f, 0f, 0f), seconds);
            // Waits at least as long as the tween, so two never overlap. The pause is up to 0.2
            // seconds when open and up to 2 when closed.
            yield return Wait.Seconds(seconds + Random.Range(0f, isOpening ? 0.2f : 2f));
        }
    }

    private IEnumerator<Wait> FlickFins()
    {
        while (IsAlive)
        {
            // Both fins share one duration, but each draws its own roll angle, so they do not
            // mirror each other exactly.
            var seconds = FlickSeconds.Draw(Random);
            _leftFinBone.TweenLocalRotation(Quaternion.Euler(15f, 160f, Random.Range(180, 290)), seconds);
            _rightFinBone.TweenLocalRotation(Quaternion.Euler(15f, 190f, Random.Range(41, 181)), seconds);
            yield return Wait.Seconds(seconds + Random.Range(0f, 0.5f));
        }
    }

    private IEnumerator<Wait> TrailVeil()
    {
        // Adds up waves rather than multiplying time by a rate, so a change of speed alters the
        // tempo without a jump in the angle. At speed 0.5 it gains 1.3 waves a second. The random
        // start keeps several fish from swaying in step.
        for (
            var turns = Random.Value;
            IsAlive;
            turns += (VeilWaves + VeilWavesPerSpeed * CurrentMoveSpeed) * Time.DeltaTime
        )
        {
            // One whole turn is one full sine wave, which swings the veil 24 degrees to either
            // side.
            _veil.LocalRotation = Quaternion.Euler(0f, VeilSway * float.SinPi(2f * turns), 0f);
            yield return Wait.Frame;
        }
    }
}
