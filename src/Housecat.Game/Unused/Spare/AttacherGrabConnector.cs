using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Makes a seated key a child of the lock on its object, so that it goes along when the lock is carried.
/// </summary>
public sealed class AttacherGrabConnector : Behaviour
{
    private Attacher _attacher;

    protected override void OnWake() => _attacher = Require<Attacher>();

    protected override void OnEnable()
    {
        _attacher.OnChildAttached += Adopt;
        _attacher.OnChildAttachedRb += Adopt;
    }

    protected override void OnDisable()
    {
        _attacher.OnChildAttached -= Adopt;
        _attacher.OnChildAttachedRb -= Adopt;
    }

    private void Adopt(Attacher key) => key.Transform.SetParent(Transform);
}
