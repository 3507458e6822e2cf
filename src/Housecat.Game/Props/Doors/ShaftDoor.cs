using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.MovedParts;

namespace Housecat.Game.Props.Doors;

/// <summary>Slides open, for good, when its pass is put in the reader.</summary>
public sealed class ShaftDoor : LockListener<ArticulationAttacher>
{
    internal MoveableObjectLogic _door;
    internal SceneObject _key;

    /// <summary>Opens it without the pass, which is put away.</summary>
    public void OpenDoor()
    {
        _door.MoveToTargetPos();
        _key.SetActive(false);
    }

    protected override void OnKeySeated(ArticulationAttacher key) => _door.MoveToTargetPos();
}
