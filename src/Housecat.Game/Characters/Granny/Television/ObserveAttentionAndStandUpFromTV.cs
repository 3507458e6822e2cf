/*
 * Puts an angry look at a broken object in front of the inherited standing-up action. The break
 * sensor, which Construct must supply first, says whether there is a breakage and where.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.Granny.Television;

/// <summary>Glares at a breakage, if she can see it from the sofa, and gets up.</summary>
public sealed class ObserveAttentionAndStandUpFromTV : StandUpFromTV
{
    /// <summary>A cosine.</summary>
    internal float minAttentionVisibleAngle;

    internal float lookAtAttentionDuration = 4f;

    private BrokenObjectSensor _breakSensor;

    public void Construct(BrokenObjectSensor breakSensor) => _breakSensor = breakSensor;

    /// <summary>
    /// A larger cosine is a smaller angle, so a limit of 0.5 lets her look up to 60 degrees off.
    /// </summary>
    public bool CanLookAtAttention(Vector3 position) => HeadAlignment(position) >= minAttentionVisibleAngle;

    protected override void OnActionBegin() => Feel(Emotions.Angry);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        if (_breakSensor.Value && CanLookAtAttention(_breakSensor.ObjectPosition))
        {
            Look.SetLookAtTarget(_breakSensor.ObjectPosition);
            yield return Pause(lookAtAttentionDuration);
        }
        yield return Wait.For(base.OnPerformAction());
    }

    protected override void OnCompleteAction(bool success)
    {
        // The anger was begun without a duration, so it is ended here, whether or not the action
        // succeeded.
        StopFeeling(Emotions.Angry);
        base.OnCompleteAction(success);
    }
}
