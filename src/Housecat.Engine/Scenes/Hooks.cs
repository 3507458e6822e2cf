namespace Housecat.Engine.Scenes;

/// <summary>
/// The hooks of <see cref="Behaviour"/> that are called only if overridden. Each is named as its method, less "On".
/// </summary>
[Flags]
internal enum Hooks : long
{
    None = 0,
    PhysicsStep = 1 << 0,
    AfterPhysicsStep = 1 << 1,
    Frame = 1 << 2,
    LateFrame = 1 << 3,
    BeforeRender = 1 << 4,
    FrameEnd = 1 << 5,
    FocusChanged = 1 << 6,
    AppPause = 1 << 7,
    Quit = 1 << 8,
    CollisionEnter = 1 << 9,
    CollisionStay = 1 << 10,
    CollisionExit = 1 << 11,
    TriggerEnter = 1 << 12,
    TriggerStay = 1 << 13,
    TriggerExit = 1 << 14,
    JointBreak = 1 << 15,
}
