/*
 * Adds an angry look at a broken object to the standing-up action. If the sensor reports one and
 * it lies near enough to the direction his head faces, he turns his gaze to it and shouts for a
 * fixed time before he gets up. The base class plays the rise and hands control back.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.Mechanic.Tablet;

/// <summary>Shouts at a breakage, if he can see it from his seat, and gets up.</summary>
public sealed class ObserveAttentionAndStandUpFromTablet : StandFromTablet
{
    /// <summary>A cosine.</summary>
    internal float minAttentionVisibleAngle;

    internal float lookAtAttentionDuration = 4f;

    /// <summary>
    /// The cosine grows as the angle shrinks: a limit of 0.5 admits what lies within 60 degrees.
    /// </summary>
    public bool CanLookAtAttention(Vector3 position) => HeadAlignment(position) >= minAttentionVisibleAngle;

    protected override void OnActionBegin() => Feel(Emotions.Angry);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        if (Module<BrokenObjectSensor>() is { Value: true, ObjectPosition: var crash } && CanLookAtAttention(crash))
        {
            Look.SetLookAtTarget(crash);
            Say(Voice.AngryCatFindingSound);
            yield return Pause(lookAtAttentionDuration);
        }

        Mover.SetMode(ActorMotionMode.AnimationBased);
        yield return Wait.For(base.OnPerformAction());
    }

    protected override void OnCompleteAction(bool success)
    {
        StopFeeling(Emotions.Angry);
        base.OnCompleteAction(success);
    }
}
