using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Updates;

/// <summary>One object's registrations: at most one callback of each type.</summary>
public sealed class UpdateHandle(Component linkedObject, PersistentUpdateService service)
{
    public const int NotRegistered = -1;

    private readonly int[] _slots = [NotRegistered, NotRegistered, NotRegistered];

    public Component LinkedObject => linkedObject;

    [Uncalled]
    public string ObjectName => linkedObject.GetType().Name;

    /// <summary>Its slot among the callbacks of that type.</summary>
    public int this[PersistentUpdateType type]
    {
        get => _slots[(int)type];
        internal set => _slots[(int)type] = value;
    }

    /// <inheritdoc cref="PersistentUpdateService.RegisterUpdate"/>
    public void Start(PersistentUpdateType type, Action method) => service.RegisterUpdate(type, method, this);

    public void Stop(PersistentUpdateType type) => service.RemoveUpdate(type, this);
}
