/*
 * Switches the piano's keys on and off through an activity controller: off at the start, on as the
 * close-up is entered, and off again as it is left.
 */
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Pianos;

/// <summary>The piano, whose keys are awake only during its close-up.</summary>
public sealed class PianoInteractable : CloseUpInteractable
{
    internal ObjectActivityController objectActivityController;

    protected override void OnStart() => PutToSleep();

    protected override void OnEntering() => objectActivityController.ActivateObject();

    protected override void OnLeaving() => PutToSleep();

    private void PutToSleep() => objectActivityController.DeactivateObject(isFirstRun: false, force: true);
}
