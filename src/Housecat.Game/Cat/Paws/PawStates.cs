/*
 * Lists a paw's states; the zero values mean idle, claws in, and pressed.
 */
namespace Housecat.Game.Cat.Paws;

public enum PawPose
{
    Idle = 0,
    Touch = 1,
    Tear = 2,
}

public enum ClawState
{
    Hided = 0,
    Open = 1,
}

public enum TriggerAction
{
    Pressed = 0,
    Unpressed = 1,
}

public enum GripAction
{
    Pressed = 0,
    Unpressed = 1,
}
