/*
 * Lets a developer fly the cat through the level. OnStart collects the colliders and bodies to be
 * changed and enables the input, and the ghost button then calls Switch, which turns them and the
 * normal locomotion off or on together. While the mode is on, each physics step snap-turns the rig
 * and moves the locomotion transform directly.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For developers: free flight through walls.</summary>
public sealed class GhostModeController : Behaviour
{
    private const float TurnThreshold = 0.6f;

    internal Locomotion locomotion;

    // Metres a second.
    internal float normalSpeed = 15f;
    internal float boostedSpeed = 30f;

    /// <summary>Degrees for each push of the stick.</summary>
    internal float snapTurningAngle = 30f;
    internal InputAction rightThumbstickInput;
    internal InputAction leftThumbstickInput;
    internal InputAction ghostModeButtonInput;
    internal InputAction boostButtonInput;

    private Collider[] _colliders = [];
    private Rigidbody[] _rigidbodies = [];
    private bool _ghostModeEnabled;
    private bool _thumbstickPressed;

    private InputAction[] Actions =>
        [rightThumbstickInput, leftThumbstickInput, ghostModeButtonInput, boostButtonInput];

    protected override void OnStart()
    {
        // The search starts at the parent, if there is one, so that the locomotion's siblings are
        // covered too.
        var cat = locomotion.SceneObject.Parent ?? locomotion.SceneObject;
        // Only colliders that are enabled and bodies that are not kinematic at the start are kept,
        // so leaving ghost mode doesn't switch on what was off before.
        _colliders = Array.FindAll(cat.GetAllInChildren<Collider>(), collider => collider.Enabled);
        _rigidbodies = Array.FindAll(cat.GetAllInChildren<Rigidbody>(), body => !body.IsKinematic);
        foreach (var action in Actions)
            action.Enable();
        ghostModeButtonInput.Performed += _ => Switch();
    }

    protected override void OnDestroy()
    {
        foreach (var action in Actions)
            action.Disable();
    }

    protected override void OnPhysicsStep()
    {
        if (!_ghostModeEnabled)
            return;
        var (rig, steer) = (locomotion.Rig, rightThumbstickInput.Vector);
        var isPushed = MathF.Abs(steer.X) > TurnThreshold;
        // One push gives one turn: the stick must come back to 0.6 or less before it can turn
        // again. Turning about the head's position keeps the viewpoint in place.
        if (isPushed && !_thumbstickPressed)
            rig.Head.Parent!.RotateAround(rig.Head.Position, Vector3.Up, MathF.Sign(steer.X) * snapTurningAngle);
        _thumbstickPressed = isPushed;

        var speed = boostButtonInput.IsPressed ? boostedSpeed : normalSpeed;
        // The left stick gives the two horizontal parts and the right stick's Y the vertical one,
        // all relative to where the head points.
        var way = rig.Head.Rotation * leftThumbstickInput.Vector.ToXZ(steer.Y);
        locomotion.Transform.Position += way * (speed * Time.DeltaTime);
    }

    private void Switch()
    {
        _ghostModeEnabled = !_ghostModeEnabled;
        foreach (var collider in _colliders)
            collider.Enabled = !_ghostModeEnabled;
        foreach (var body in _rigidbodies)
            body.IsKinematic = _ghostModeEnabled;
        locomotion.Enabled = !_ghostModeEnabled;
    }
}
