using Housecat.Engine.Injection;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Props.Controls;

/// <summary>A control that has to keep looking at its moving part while it is enabled.</summary>
public abstract class PolledController : PhysicController
{
    [Inject]
    protected PersistentUpdateService _persistentUpdateService;

    private UpdateHandle? _updateHandle;

    protected virtual PersistentUpdateType PollType => PersistentUpdateType.Regular;

    protected abstract void Poll();

    protected override void OnEnable() => StartUpdates(PollType, Poll);

    protected override void OnDisable() => StopUpdates(PollType);

    protected void StartUpdates(PersistentUpdateType type, Action update)
    {
        _updateHandle ??= _persistentUpdateService.CreateUpdateHandle(this);
        _persistentUpdateService.RegisterUpdate(type, update, _updateHandle);
    }

    protected void StopUpdates(PersistentUpdateType type)
    {
        if (_updateHandle is not null)
            _persistentUpdateService.RemoveUpdate(type, _updateHandle);
    }
}
