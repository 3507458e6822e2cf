/*
 * Runs the floating watch face on top of TaskWatch. While enabled it listens to the right paw's
 * surface detector, and a touch on a CatWatch toggles the menu, which ShowMenu scales open or
 * shut. ChangeParentPanel separately chooses which of the three panels inside is shown.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>The watch for a tracked head: a floating face that the right paw opens by touching it.</summary>
public sealed class CatWatch : TaskWatch
{
    private const float OpenScale = 1.2f;

    internal Transform _watchHUD;
    internal Transform _hudCanvas;
    internal Panel _panelWithTasks;
    internal Panel _panelWithTransmission;
    internal Panel _panelWithStanBy;
    internal SurfaceDetector _rightPawSurfaceDetector;

    private Tween? _scaling;

    /// <summary>True once the warm-up is over.</summary>
    public bool IsCheckAngleOfView { get; private set; }

    protected override float WarmUpTime => 0.1f;

    public void SwitchTaskMenu(SurfaceMarker marker) => ToggleIfWatch(marker.SceneObject);

    public void SwitchTaskMenu(SurfaceType type, SceneObject obj, float speed, Collider collider) => ToggleIfWatch(obj);

    /// <summary>
    /// The chosen panel waits until the others have shrunk: with a time of 0.2 they are gone at 0.2
    /// and it is full size at 0.4. An unknown type throws before any panel is touched.
    /// </summary>
    public override void ChangeParentPanel(ParentPanelType type, float animationTime)
    {
        var chosen = type switch
        {
            ParentPanelType.Tasks => _panelWithTasks,
            ParentPanelType.Transmission => _panelWithTransmission,
            ParentPanelType.StandBy => _panelWithStanBy,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };

        foreach (var panel in (ReadOnlySpan<Panel>)[_panelWithTasks, _panelWithTransmission, _panelWithStanBy])
        {
            // Ends a change still under way, so that old and new tweens don't pull the same scale
            // two ways.
            panel.Transform.KillTweens();
            if (panel == chosen)
                panel.Transform.TweenScale(1f, animationTime).Delayed(animationTime);
            else
                panel.Transform.TweenScale(0f, animationTime);
        }
    }

    protected override void OnEnable() => _rightPawSurfaceDetector.OnTouchHovered += SwitchTaskMenu;

    protected override void OnDisable() => _rightPawSurfaceDetector.OnTouchHovered -= SwitchTaskMenu;

    protected override void EndWarmUp()
    {
        base.EndWarmUp();
        IsCheckAngleOfView = true;
    }

    /// <summary>
    /// The canvas has to be active before it grows, or the opening would not be seen, and is
    /// switched off only once the shrinking is complete.
    /// </summary>
    protected override void ShowMenu(bool isOpen)
    {
        if (isOpen)
            _hudCanvas.SceneObject.SetActive(true);
        // Stops the previous scaling, so a quick second toggle starts from the size reached so
        // far.
        _scaling?.Kill();
        _scaling = _watchHUD
            .TweenScale(isOpen ? OpenScale : 0f, QuickTime)
            .OnComplete(() => _hudCanvas.SceneObject.SetActive(isOpen));
    }

    /// <summary>
    /// The detector reports touches on other surfaces too, so whatever doesn't carry a CatWatch
    /// itself is ignored.
    /// </summary>
    private void ToggleIfWatch(SceneObject touched)
    {
        if (touched.Get<CatWatch>() is not null)
            Toggle();
    }
}
