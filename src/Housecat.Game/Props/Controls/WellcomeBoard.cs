using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Controls;

/// <summary>The board that is turned round to show whether a shop is open (state 1).</summary>
public sealed class WellcomeBoard : PhysicController
{
    /// <summary>The cosine of 60 degrees.</summary>
    private const float LeastOpenFacing = 0.5f;

    private const float SettlingSeconds = 2f;

    /// <summary>Its forward axis is the open facing.</summary>
    internal Transform openPoint;

    /// <summary>What <see cref="Flip"/> turns.</summary>
    internal Transform physicPanel;

    private SurfaceMarker panelSurface;
    private Speedometer speedometer;
    private bool isInitialized;

    public event Action<bool>? OnChangeWellcomeState;

    public bool IsOpen { get; private set; }

    public Rigidbody PanelRigidbody { get; private set; }

    /// <summary>Turns it to open without any event: for restoring progress.</summary>
    public void Flip()
    {
        physicPanel.Rotate(new Vector3(0f, 180f, 0f));
        IsOpen = true;
    }

    protected override void OnWake()
    {
        base.OnWake();
        panelSurface = GetInChildren<SurfaceMarker>()!;
        PanelRigidbody = panelSurface.Require<Rigidbody>();
        speedometer = panelSurface.Require<Speedometer>();
        ReadFacing();
    }

    protected override void OnStart() => After(SettlingSeconds, () => isInitialized = true);

    protected override void OnLateFrame()
    {
        if (isInitialized && speedometer.WorldLinearSpeed != 0f)
            ReadFacing();
    }

    private void ReadFacing()
    {
        var isOpen = Vector3.Dot(panelSurface.Transform.Forward, openPoint.Forward) >= LeastOpenFacing;
        if (isOpen == IsOpen)
            return;

        OnChangeWellcomeState?.Invoke(isOpen);
        ChangeStateController(isOpen ? 1 : 0);
        IsOpen = isOpen;
    }
}
