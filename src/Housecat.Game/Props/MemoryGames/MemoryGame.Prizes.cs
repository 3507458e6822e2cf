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

    /// <summary>Metres.</summary>
    private const float PrizeRise = 0.1f;

    private static readonly Quaternion PrizeTumble = Quaternion.Euler(120f, 160f, 30f);

    /// <summary>Shut, it must slope a few degrees below the level, so that its pitch reads just under 360.</summary>
    internal ArticulationBody _cap;

    /// <summary>Inactive, and without gravity.</summary>
    internal List<SceneObject> _prizes = [];

    internal Transform _prizeSpawnPoint;

    public bool IsCapOpen { get; private set; }

    private void CloseCap()
    {
        _cap.JointType = ArticulationJointType.Fixed;
        _cap.XDrive = _cap.XDrive with { UpperLimit = 0f, Stiffness = 0f, Target = 0f };
        IsCapOpen = false;
    }

    private void OpenCap()
    {
        _cap.JointType = ArticulationJointType.Revolute;
        _cap.XDrive = _cap.XDrive with { UpperLimit = OpenAngle, Stiffness = CapSpring, Target = OpenAngle };
        IsCapOpen = true;
        StartRoutine(WatchCap());
    }

    private IEnumerator<Wait> WatchCap()
    {
        yield return Wait.Seconds(PrizeDelay);
        if (_prizes.Count > 0)
            ShowPrize(Random.Pick(_prizes));
        while (_cap.Transform.EulerAngles.X <= ShutPitch)
            yield return Wait.Frame;
        CloseCap();
    }

    private void ShowPrize(SceneObject prize)
    {
        _prizes.Remove(prize);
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
                prize.Require<Rigidbody>().UsesGravity = true;
                pose.SetParent(null);
            })
            .LinkedTo(prize);
    }
}
