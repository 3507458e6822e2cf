using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Looks down at the cat until it gets out of the way.</summary>
public sealed class BlockingPath : CharacterAction
{
    protected override IEnumerator<Wait> OnPerformAction()
    {
        var sensor = Module<PathBlockedSensor>();
        while (sensor.IsBlocked)
        {
            Look.SetOnMoveLookTarget(CatHead.Position);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success) => Look.ResetOnMoveLookTarget();
}
