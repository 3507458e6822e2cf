using System.Collections;
using Housecat.Game.Actors.Sensors.CatWatching;

namespace Housecat.Game.Actors.Actions;

/// <summary>Looks down at the cat until it gets out of the way.</summary>
public sealed class BlockingPath : CharacterAction
{
    protected override IEnumerator OnPerformAction()
    {
        var sensor = Module<PathBlockedSensor>();
        while (sensor.IsBlocked)
        {
            Look.SetOnMoveLookTarget(CatHead.Position);
            yield return null;
        }
    }

    protected override void OnCompleteAction(bool success) => Look.ResetOnMoveLookTarget();
}
