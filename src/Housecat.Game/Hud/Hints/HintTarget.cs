using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Hud.Hints;

/// <summary>A marker on the screen that follows an object of the world and tells how far away it is.</summary>
public sealed class HintTarget : UiElement
{
    /// <summary>Seconds.</summary>
    private const float DimTime = 0.2f;

    /// <summary>
    /// Seconds in which a marker that has just been lent out goes without fading: nobody has seen it yet.
    /// </summary>
    private const float NewTime = 0.1f;

    private const int TenthsWithText = 1000;

    /// <summary>Made once, as the label changes at almost every step of the cat.</summary>
    private static readonly string[] DistanceTexts = [.. Enumerable.Range(0, TenthsWithText).Select(FormatTenths)];

    internal Image image;

    /// <summary>In the pin: the picture that its task has in the list.</summary>
    internal Image _taskIcon;
    internal Image outScreenArrowImage;
    internal Label distanceLabel;

    /// <summary>In place of the pin for a place on the way, where there is nothing to find but the way on.</summary>
    internal Sprite _waySprite;

    /// <summary>In the pin, behind the task's picture.</summary>
    internal Image _window;

    /// <summary>Metres from the camera within which the marker is invisible.</summary>
    internal float hideDistanceOffset = 0.25f;

    internal Panel outOfScreenArrowRT;
    internal UiGroup mainCanvasGroup;
    internal UiGroup outScreenCanvasGroup;

    private Sprite? _pinSprite;
    private Tween? _dimming;
    private float _lentAt;
    private SurfaceMarker? _targetSurface;
    private Sprite? _plainIcon;

    public bool IsBussy => TargetTransform is not null;
    public Transform? TargetTransform { get; private set; }

    [Uncalled]
    public Panel RectTransform => Panel;
    public Panel OutOfScreenArrowRT => outOfScreenArrowRT;

    /// <summary>Its task is still waiting for its object.</summary>
    public bool IsNeeded { get; set; }

    /// <summary>Its object is in the cat's paw or mouth.</summary>
    public bool IsCarried => _targetSurface is { IsGrabbed: true } or { IsMouthGrabbed: true };

    /// <summary>Its object is behind the camera, or gone.</summary>
    public bool IsHided { get; private set; }

    /// <summary>Set for a place on the way to the others.</summary>
    public HintWaypoint? Waypoint { get; private set; }

    /// <summary>Neither gone, nor in the cat's grip, nor done with.</summary>
    public bool IsPointing => TargetTransform is not null && !float.IsPositiveInfinity(DistanceToTarget);

    [Uncalled]
    public int TargetID { get; private set; }

    /// <summary>Metres; infinite while there is nothing to point at.</summary>
    public float DistanceToTarget { get; private set; }

    /// <summary>Faded out, as other markers of its task are nearer.</summary>
    public bool IsOutOfDistance { get; private set; }

    private UiGroup Group => field ??= Require<UiGroup>();

    public void SetTarget(Transform target, int targetID)
    {
        (TargetID, _lentAt) = (targetID, Time.Now);
        SceneObject.SetActive(true);
        TargetTransform = target;
        _targetSurface = target.SceneObject.Get<SurfaceMarker>();
        Waypoint = target.SceneObject.Get<HintWaypoint>();
        _pinSprite ??= image.Sprite;
        image.Sprite = Waypoint is null ? _pinSprite : _waySprite;
        _window.SceneObject.SetActive(Waypoint is null);
        IsNeeded = true;
        OnFrame();

        // Until its task has chosen among its markers.
        Group.Alpha = 0f;
    }

    public void UnTarget()
    {
        SceneObject.SetActive(false);
        TargetTransform = null;
        ChangeOutOfDistanceState(false);
    }

    public void ChangeOutOfDistanceState(bool state)
    {
        if (state == IsOutOfDistance)
            return;

        IsOutOfDistance = state;
        _dimming?.Kill();
        if (IsHided || (state && Time.Now < _lentAt + NewTime))
            Group.Alpha = 0f;
        else
            _dimming = Group.TweenAlpha(state ? 0f : 1f, DimTime);
    }

    public void UpdateColor(Colour colour) => image.Colour = outScreenArrowImage.Colour = colour;

    /// <summary>A task without a picture of its own leaves the pin as it was made.</summary>
    public void ShowIcon(Sprite? icon) => _taskIcon.Sprite = icon ?? (_plainIcon ??= _taskIcon.Sprite);

    /// <summary>Turns the arrow at the edge of the screen.</summary>
    public void PointTo(Vector2 direction) =>
        OutOfScreenArrowRT.Transform.Rotation = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            MathF.Atan2(-direction.X, direction.Y)
        );

    public void SetAsOutScreen() => (mainCanvasGroup.Alpha, outScreenCanvasGroup.Alpha) = (0f, 1f);

    public void SetAsInScreen() => (mainCanvasGroup.Alpha, outScreenCanvasGroup.Alpha) = (1f, 0f);

    protected override void OnFrame()
    {
        if (TargetTransform is not { } target || Graphics.MainCamera is not { } camera)
            return;

        // A part that has been fitted, or a letter that has been delivered, is only switched off.
        var isGone = target.SceneObject is { IsDestroyed: true } or { IsActiveInHierarchy: false };
        var isRidden = camera.Transform.IsWithin(target);
        if (!IsNeeded || isGone || IsCarried || isRidden)
        {
            (IsHided, DistanceToTarget, Group.Alpha) = (true, float.PositiveInfinity, 0f);
            return;
        }

        DistanceToTarget = Vector3.Distance(camera.Transform.Position, target.Position);
        if (IsOutOfDistance)
            return;

        var tenths = (int)MathF.Round(DistanceToTarget * 10f);
        distanceLabel.Text = (uint)tenths < TenthsWithText ? DistanceTexts[tenths] : FormatTenths(tenths);
        IsHided = IsBehind(target, camera.Transform);
        Group.Alpha = Scalar.Clamp01(DistanceToTarget - hideDistanceOffset);
    }

    private static string FormatTenths(int tenths) => $"{tenths / 10f:F1}m";

    private static bool IsBehind(Transform target, Transform camera) =>
        Vector3.Dot(camera.Forward, target.Position - camera.Position) < 0f;
}
