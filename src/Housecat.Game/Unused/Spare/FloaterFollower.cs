using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps something at a liquid's surface, and does next to nothing while the surface is still.</summary>
public abstract class FloaterFollower : Behaviour
{
    internal Transform _floater;

    [Inject]
    protected PersistentUpdateService _persistentUpdateService;

    private Vector3 _previousFloaterPosition;

    private UpdateHandle Handle => field ??= _persistentUpdateService.CreateUpdateHandle(this);

    protected override void OnEnable() => Handle.Start(PersistentUpdateType.Regular, OnUpdate);

    protected override void OnDisable() => Handle.Stop(PersistentUpdateType.Regular);

    protected abstract void OnUpdate();

    /// <summary>Whether the floater has moved since this last answered true.</summary>
    protected bool TakeFloaterMove()
    {
        if (Vector3.Approximately(_floater.Position, _previousFloaterPosition))
            return false;
        _previousFloaterPosition = _floater.Position;
        return true;
    }
}
