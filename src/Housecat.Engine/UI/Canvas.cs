using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI.Drawing;

namespace Housecat.Engine.UI;

/// <summary>
/// The root of a tree of panels, which it lays out and draws. On a screen canvas, world positions are screen pixels
/// from the bottom-left corner. A canvas below another is drawn by itself, by its own order.
/// </summary>
public sealed class Canvas : UiElement
{
    /// <summary>The units that a <see cref="CanvasSpace.Screen"/> canvas has room for in any window.</summary>
    public static readonly Vector2 ReferenceSize = new(1280, 720);

    public CanvasSpace Space { get; init; }

    /// <summary>Screen canvases of a higher order cover those of a lower.</summary>
    public int Order { get; init; }

    internal bool IsOnScreen => Space != CanvasSpace.World;

    /// <summary>Made when it is first drawn, so never when headless.</summary>
    internal CanvasView? View { get; set; }

    internal CanvasRenderer? Renderer { get; private set; }

    /// <summary>Pixels to a unit of a screen canvas.</summary>
    public float PixelsPerUnit
    {
        get
        {
            var shares = Interface.ScreenSize / ReferenceSize;
            return Space == CanvasSpace.Screen ? MathF.Min(shares.X, shares.Y) : 1;
        }
    }

    public static Canvas OnScreen(string name, int order = 0, SceneObject? parent = null) =>
        Create(name, parent, new Canvas { Order = order });

    /// <summary>For markers that are placed by screen pixels.</summary>
    public static Canvas InPixels(string name, int order = 0, SceneObject? parent = null) =>
        Create(name, parent, new Canvas { Space = CanvasSpace.ScreenPixels, Order = order });

    /// <summary>A canvas of so many units, scaled to be so many metres wide.</summary>
    public static Canvas InWorld(string name, float width, float height, float metresWide, SceneObject? parent = null)
    {
        var canvas = Create(name, parent, new Canvas { Space = CanvasSpace.World }).Sized(width, height);
        canvas.Transform.LocalScale = new Vector3(metresWide / width);
        return canvas;
    }

    /// <summary>Applies anchors, stacks and fitters now; otherwise that happens once a frame, before drawing.</summary>
    public void UpdateLayout()
    {
        if (IsOnScreen)
            CoverScreen();
        Arrange(Transform, SceneObject.Parent?.Get<Panel>()?.Rect ?? default);
    }

    protected override void OnWake() => Renderer = IsOnScreen ? null : SceneObject.GetOrAdd<CanvasRenderer>();

    protected override void OnEnable()
    {
        Interface.Add(this);
        Renderer?.Enabled = true;
        UpdateLayout();
    }

    protected override void OnDisable()
    {
        Interface.Remove(this);
        Renderer?.Enabled = false;
    }

    protected override void OnDestroy() => View?.Mesh.Dispose();

    private static Canvas Create(string name, SceneObject? parent, Canvas canvas)
    {
        var root = new SceneObject(name, parent) { Layer = parent?.Layer ?? 0 };
        root.Add<Panel>();
        root.Add(canvas).UpdateLayout();
        return canvas;
    }

    private static void Arrange(Transform holder, Rect parent)
    {
        var panel = holder.SceneObject.Get<Panel>();
        panel?.Place(parent);
        var stack = holder.SceneObject.Get<StackLayout>() is { Enabled: true } enabled ? enabled : null;
        stack?.StretchChildren();

        foreach (var child in holder.Children)
        {
            if (child.SceneObject.IsActiveSelf && child.SceneObject.Get<Canvas>() is null)
                Arrange(child, panel?.PlacedRect ?? default);
        }

        if (holder.SceneObject.Get<SizeFitter>() is { Enabled: true } fitter)
            fitter.Fit();
        stack?.PlaceChildren();
    }

    private void CoverScreen()
    {
        var screen = Interface.ScreenSize;
        var scale = new Vector3(PixelsPerUnit);
        Panel.IsFree = true;
        Panel.SizeDelta = screen / PixelsPerUnit;

        var centre = new Vector3(screen / 2, 0);
        if (Transform.Position != centre || Transform.Rotation != Quaternion.Identity)
            Transform.SetPose(centre, Quaternion.Identity);
        if (Transform.LossyScale != scale)
            Transform.SetLossyScale(scale);
    }
}
