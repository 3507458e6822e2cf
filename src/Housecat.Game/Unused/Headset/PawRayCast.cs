/*
 * Turns area events, a per-frame raycast and trigger presses into button calls. The area events
 * keep _pauseAreas current; while it holds anything, OnFrame casts the ray and passes the collider
 * it hits to Hover, which remembers at most one button. Press then acts on whatever the last frame
 * left hovered. The two paws meet only in WasPressedThisFrame, which each reads from its opposite.
 * Construct must run before the component is enabled, because OnEnable subscribes to the system
 * that it stores.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>
/// A paw used as a pointer: inside a pointer area its ray hovers buttons, and its trigger presses them.
/// </summary>
public sealed partial class PawRayCast : Behaviour
{
    internal PawStatePoser _pawStatePoser;
    internal PawRayCast _oppositeRayCast;
    internal LayerMask _layerMask;

    /// <summary>
    /// Being a set, it absorbs repeated enter events for one area, so a single leave undoes them;
    /// with overlapping areas the ray stays on until the last one is left.
    /// </summary>
    private readonly HashSet<DistanceCheckArea> _pauseAreas = [];
    private DistanceCheckSystem _distanceCheckSystem;
    private ButtonLinear? _hoveredButton;
    private PauseSettingsButton? _hoveredPauseButton;

    public bool IsRayCastActive => _pauseAreas.Count > 0;

    /// <summary>Stays set while the press is shown, so that the other paw does not repeat it.</summary>
    public bool WasPressedThisFrame { get; private set; }

    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    protected override void OnEnable()
    {
        _pawStatePoser.OnTriggerPressed += Press;
        _distanceCheckSystem.OnAgentInArea += EnterArea;
        _distanceCheckSystem.OnAgentLeaveArea += LeaveArea;
    }

    protected override void OnDisable()
    {
        _pawStatePoser.OnTriggerPressed -= Press;
        _distanceCheckSystem.OnAgentInArea -= EnterArea;
        _distanceCheckSystem.OnAgentLeaveArea -= LeaveArea;
        (_hoveredButton, _hoveredPauseButton) = (null, null);
    }

    protected override void OnFrame()
    {
        DrawLine();
        if (
            IsRayCastActive
            && Physics.Raycast(Transform.Position, Transform.Forward, out var hit, float.PositiveInfinity, _layerMask)
        )
        {
            MovePickPoint(hit);
            Hover(hit.Collider);
        }
        else
        {
            HidePickPoint();
            Hover(null);
        }
    }

    private static bool IsCatInPointerArea(DistanceCheckAgent agent, DistanceCheckArea area) =>
        area.AreaZoneType == AreaZoneType.PawRayCast
        && agent.Get<SurfaceMarker>() is { SurfaceType: SurfaceType.Player };

    private void EnterArea(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (IsCatInPointerArea(agent, area))
            _pauseAreas.Add(area);
        _pawStatePoser.IsPointing = IsRayCastActive;
    }

    private void LeaveArea(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (IsCatInPointerArea(agent, area))
            _pauseAreas.Remove(area);
        _pawStatePoser.IsPointing = IsRayCastActive;
    }

    private void Hover(Collider? collider)
    {
        var button = collider?.GetInParent<ButtonLinear>();
        // Both old buttons are told before the fields are overwritten, as afterwards nothing would
        // still refer to them.
        _hoveredPauseButton?.OnButtonUnhovered();
        if (_hoveredButton != button)
            _hoveredButton?.SetButtonUnhover();

        _hoveredButton = button;
        // A ButtonLinear above the collider wins; the pause button is looked for only without one,
        // so a press never reaches both.
        _hoveredPauseButton = button is null ? collider?.GetInParent<PauseSettingsButton>() : null;
        _hoveredButton?.SetButtonHover();
        _hoveredPauseButton?.OnButtonHovered();
    }

    private void Press()
    {
        if (_oppositeRayCast.WasPressedThisFrame)
            return;

        // Set even when nothing is hovered, so a press into empty space also holds back the other
        // paw.
        WasPressedThisFrame = true;
        _hoveredButton?.SetButtonPress();
        _hoveredPauseButton?.OnButtonPressed();
        ShowPress();
    }
}
