using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Locks;

namespace Housecat.Game.Props.Showcases;

/// <summary>
/// Sliding glass panels that stay shut until a key lock opens, and then slide a little way by themselves.
/// </summary>
public sealed class ShowcaseLogic : Behaviour
{
    private const float SlideSeconds = 0.5f;

    /// <summary>Each slides along its joint's Z axis, up to that drive's upper limit.</summary>
    internal ArticulationBody[] showcasePanelBodies = [];

    internal bool openedByDefault;

    /// <summary>Metres that a panel must have moved to count as open.</summary>
    internal float distanceToDetectAsOpen;

    internal KeyLock keyLock;

    /// <summary>Metres that the panels slide when the lock opens.</summary>
    internal float onOpenDistanceTarget;

    private Vector3[] startPanelPoses = [];
    private float[] showcasePanelBodiesLimits = [];
    private bool isPanelsMovedToOpenState;

    /// <summary>Once, when a panel has really moved open.</summary>
    public event Action? OnLockOpened;

    /// <summary>Lets the panels slide that share of their way.</summary>
    public void ChangeShowcasePanelsState(float stateT)
    {
        foreach (var (panel, limit) in showcasePanelBodies.Zip(showcasePanelBodiesLimits))
            panel.ZDrive = panel.ZDrive with { UpperLimit = limit * Scalar.Clamp01(stateT) };
    }

    protected override void OnWake()
    {
        startPanelPoses = Array.ConvertAll(showcasePanelBodies, panel => panel.Transform.LocalPosition);
        showcasePanelBodiesLimits = Array.ConvertAll(showcasePanelBodies, panel => panel.ZDrive.UpperLimit);
        ChangeShowcasePanelsState(openedByDefault ? 1f : 0f);
    }

    protected override void OnEnable() => keyLock.OnLockOpened += SlideOpen;

    protected override void OnDisable() => keyLock.OnLockOpened -= SlideOpen;

    protected override void OnFrame()
    {
        if (!keyLock.IsOpen || isPanelsMovedToOpenState || !HasAnyPanelMoved())
            return;

        isPanelsMovedToOpenState = true;
        OnLockOpened?.Invoke();
    }

    private bool HasAnyPanelMoved()
    {
        for (var i = 0; i < showcasePanelBodies.Length; i++)
            if (
                Vector3.Distance(showcasePanelBodies[i].Transform.LocalPosition, startPanelPoses[i])
                >= distanceToDetectAsOpen
            )
                return true;
        return false;
    }

    private void SlideOpen()
    {
        ChangeShowcasePanelsState(1f);
        Tweens
            .Value(0f, onOpenDistanceTarget, SlideSeconds, distance => Drive(ArticulationDriveType.Target, distance))
            .OnComplete(() => Drive(ArticulationDriveType.Force, onOpenDistanceTarget))
            .For(this);
    }

    private void Drive(ArticulationDriveType type, float target)
    {
        foreach (var panel in showcasePanelBodies)
            panel.ZDrive = panel.ZDrive with { DriveType = type, Target = target };
    }
}
