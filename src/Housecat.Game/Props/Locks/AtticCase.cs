using Housecat.Engine.Scenes;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Props.Locks;

/// <summary>A case whose lid a task opens.</summary>
public sealed class AtticCase : Behaviour, IOpenable
{
    internal Transform door;

    /// <summary>The open lid's local Euler angles.</summary>
    internal Vector3 openAngle;
    internal bool isOpenOnStart;

    public void Open() => door.LocalEulerAngles = openAngle;

    [Uncalled]
    public void Close() => door.LocalRotation = Quaternion.Identity;

    protected override void OnStart()
    {
        if (isOpenOnStart)
            Open();
    }
}
