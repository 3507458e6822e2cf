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
    internal Axis _driveAxis = Axis.X;

    private IWaitable? _interaction;

    public bool IsPressed { get; protected set; }

    protected ArticulationDrive Drive
    {
        get => Link.GetDrive(_driveAxis);
        set => Link.SetDrive(_driveAxis, value);
    }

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
