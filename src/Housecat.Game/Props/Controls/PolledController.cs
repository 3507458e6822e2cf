/*
 * Runs a subclass's Poll through the injected update service from OnEnable until OnDisable.
 * PollType picks the kind of update, and a subclass may pause in between with StopUpdates and
 * StartUpdates, as SpringButton does to sleep.
 */
using Housecat.Engine.Injection;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Props.Controls;

/// <summary>A control that has to keep looking at its moving part while it is enabled.</summary>
public abstract class PolledController : PhysicController
{
    [Inject]
    protected PersistentUpdateService _persistentUpdateService;

    protected virtual PersistentUpdateType PollType => PersistentUpdateType.Regular;

    /// <summary>
    /// Created on first use, so the service must be injected by then.
    /// </summary>
    private UpdateHandle Updates => field ??= _persistentUpdateService.CreateUpdateHandle(this);

    protected abstract void Poll();

    protected override void OnEnable() => StartUpdates(PollType, Poll);

    protected override void OnDisable() => StopUpdates(PollType);

    protected void StartUpdates(PersistentUpdateType type, Action update) => Updates.Start(type, update);

    protected void StopUpdates(PersistentUpdateType type) => Updates.Stop(type);
}
