using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Spare;

/// <summary>A swinging door that shows one copy of itself at rest, and another while it moves.</summary>
public sealed class Door : Behaviour
{
    /// <summary>Metres a second.</summary>
    private const float MovingSpeed = 0.01f;

    private const float RestTime = 0.5f;

    public bool IsMoving;

    internal SceneObject _staticDoor;
    internal SceneObject _staticOnlyPawDoor;
    internal Speedometer _speedometer;

    private float _stillFor;

    protected override void OnFrame()
    {
        if (_speedometer.WorldLinearSpeed > MovingSpeed)
            Show(isMoving: true);
        else if (IsMoving && (_stillFor += Time.DeltaTime) >= RestTime)
            Show(isMoving: false);
    }

    private void Show(bool isMoving)
    {
        (IsMoving, _stillFor) = (isMoving, 0f);
        _staticDoor.SetActive(!isMoving);
        _staticOnlyPawDoor.SetActive(isMoving);
    }
}
