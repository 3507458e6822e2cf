using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>A fond glance at the cat, without stopping what she is doing.</summary>
public class LookAtCatSideAction : CharacterAction
{
    // Ranges of seconds.
    internal Vector2 cooldown = new(4f, 6f);
    internal Vector2 duration = new(4f, 6f);

    internal float faceAnimatorWeight = 0.5f;
    internal int cuteCatDetectedTimer;

    private float _duration;

    protected override void OnActionInitialized() => Timers.UpdateTimer(cuteCatDetectedTimer, cooldown.RandomBetween());

    protected override void OnActionBegin()
    {
        _duration = duration.RandomBetween();
        Feel(Emotions.Happy, _duration, faceAnimatorWeight);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        for (var elapsed = 0f; elapsed < _duration; elapsed += Time.FixedDeltaTime)
        {
            if (Gesture(elapsed) is { } gesture)
                yield return Wait.For(gesture);
            Look.SetOnMoveLookTarget(CatHead.Position);
            yield return Wait.PhysicsStep;
        }
    }

    /// <summary>Asked on each step of the glance, whose clock stands still during a gesture.</summary>
    protected virtual IEnumerator<Wait>? Gesture(float elapsed) => null;

    protected override void OnCompleteAction(bool success) => Look.ResetOnMoveLookTarget();
}
