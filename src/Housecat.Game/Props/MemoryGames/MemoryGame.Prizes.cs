/*
 * Handles the prize cap of the game. OpenCap frees the joint, lets its spring lift the cap and
 * starts WatchCap, which brings out a random prize and then waits until the cap's pitch shows that
 * it is down, when CloseCap locks it. IsCapOpen is the link to the game cycle, which adds no step
 * while it is true.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.MemoryGames;

// The cap springs open for a prize, and the sequence grows no further until it has been shut again.
public sealed partial class MemoryGame
{
    // Degrees.
    private const float OpenAngle = 120f;
    private const float ShutPitch = 350f;

    private const float CapSpring = 0.1f;

    // Seconds.
    private const float PrizeDelay = 0.2f;
    private const float PrizeTime = 0.5f;
    private const float ClosingTime = 0.5f;

    /// <summary>Metres.</summary>
    private const float PrizeRise = 0.1f;

    /// <summary>Metres a second, of what keeps the cap from shutting.</summary>
    private static readonly Vector3 SweepOff = new(0f, 0.5f, -1.2f);

    private static readonly Quaternion PrizeTumble = Quaternion.Euler(120f, 160f, 30f);

    /// <summary>Shut, it must slope a few degrees below the level, so that its pitch reads just under 360.</summary>
    internal ArticulationBody _cap;

    /// <summary>Inactive, and without gravity.</summary>
    internal List<SceneObject> _prizes = [];

    internal Transform _prizeSpawnPoint;

    private readonly List<Collider> _inTheWay = [];

    public bool IsCapOpen { get; private set; }

    private void CloseCap()
    {
        _cap.JointType = ArticulationJointType.Fixed;
        // A target of 0 is also what WatchCap reads as the cap being pushed shut, so OpenCap has
        // to set it back to OpenAngle.
        _cap.XDrive = _cap.XDrive with { UpperLimit = 0f, Stiffness = 0f, Target = 0f };
        IsCapOpen = false;
    }

    private void OpenCap()
    {
        _cap.JointType = ArticulationJointType.Revolute;
        _cap.XDrive = _cap.XDrive with { UpperLimit = OpenAngle, Stiffness = CapSpring, Target = OpenAngle };
        IsCapOpen = true;
        // This routine is separate from the game cycle, so switching the game off does not stop
        // it, and the cap can still be shut and locked.
        StartRoutine(WatchCap());
    }

    private IEnumerator<Wait> WatchCap()
    {
        // The cap also needs this time to leave its shut pitch; checked at once, the loop below
        // would end and lock it again.
        yield return Wait.Seconds(PrizeDelay);
        if (_prizes.Count > 0)
            ShowPrize(Random.Pick(_prizes));
        var closing = 0f;
        // Pitch reads from 0 to 360, so a shut cap sloping 4 degrees below the level reads 356 and
        // ends the loop, while one held at or above the level reads 350 or less.
        while (_cap.Transform.EulerAngles.X <= ShutPitch)
        {
            yield return Wait.Frame;

            // The cat has shut it, and it rests on a prize.
            closing = _cap.XDrive.Target == 0f ? closing + Time.DeltaTime : 0f;
            if (closing < ClosingTime)
                continue;
            // Starting the count again repeats the sweep every half second for as long as
            // something holds the cap up.
            closing = 0f;
            ClearCap();
        }
        CloseCap();
    }

    private void ClearCap()
    {
        if (_cap.GetInChildren<Collider>()?.Bounds is not { } gap)
            return;

        // Bounds are aligned to the world axes, so the box takes no rotation.
        Physics.OverlapBox(gap.Centre, gap.Extents, Quaternion.Identity, _inTheWay, triggers: QueryTriggers.Ignore);
        foreach (var thing in _inTheWay)
            if (!thing.Transform.IsWithin(Transform) && thing.GetInParent<Rigidbody>() is { IsKinematic: false } body)
                body.Velocity = Transform.TransformDirection(SweepOff);
    }

    private void ShowPrize(SceneObject prize)
    {
        // Taken off the list so that it is not given twice. Once the list is empty the cap still
        // opens, but with nothing in it.
        _prizes.Remove(prize);
        // The size is read before the scale is set to zero, as the tween needs it to grow back to.
        var (pose, size) = (prize.Transform, prize.Transform.LocalScale);
        (pose.Position, pose.LocalScale) = (_prizeSpawnPoint.Position, Vector3.Zero);
        prize.SetActive(true);
        Tweens
            .Sequence()
            .Append(pose.TweenScale(size, PrizeTime).Eased(Ease.OutBack))
            .Join(pose.TweenPosition(pose.Position + Transform.Up * PrizeRise, PrizeTime).Eased(Ease.OutBack))
            .Join(pose.TweenLocalRotation(PrizeTumble, PrizeTime).Eased(Ease.OutBack))
            .OnComplete(() =>
            {
                // Gravity waits for the tween to end, since it would pull against the rise.
                // Unparenting then frees the prize from the game's movements.
                prize.Require<Rigidbody>().UsesGravity = true;
                pose.SetParent(null);
            })
            .LinkedTo(prize);
    }
}
