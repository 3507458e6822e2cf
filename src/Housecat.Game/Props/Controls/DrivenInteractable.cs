using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// A mechanism that the cat works by moving the target of a drive of the articulation body on its object.
/// </summary>
public abstract class DrivenInteractable : InteractableObject
{
    /// <summary>Degrees by which a player who holds the key looks away from it.</summary>
    protected const float Away = 10f;

    internal Axis _driveAxis = Axis.X;

    private IWaitable? _interaction;

    public bool IsPressed { get; protected set; }

    protected ArticulationDrive Drive
    {
        get => Link.GetDrive(_driveAxis);
        set => Link.SetDrive(_driveAxis, value);
    }

    /// <summary>A crank's handle turns out from under the dot, so it is enough to go on looking there.</summary>
    protected Vector3 Gaze => Graphics.MainCamera?.Transform.Forward ?? default;

    private ArticulationBody Link => field ??= Require<ArticulationBody>();

    /// <summary>Refuses while the last interaction is still running.</summary>
    public sealed override bool Interact()
    {
        if (_interaction is { IsDone: false })
            return false;
        _interaction = Begin();
        return true;
    }

    /// <summary>Starts an interaction, and returns what it lasts as long as, if anything.</summary>
    protected abstract IWaitable? Begin();

    protected void Flip()
    {
        IsPressed = !IsPressed;
        Log.Info($"{SceneObject.Name}{IsPressed}");
    }

    protected void SetTarget(float target) => Drive = Drive with { Target = target };

    protected void DriveStraightToTarget() => Drive = Drive with { DriveType = ArticulationDriveType.Target };
}
