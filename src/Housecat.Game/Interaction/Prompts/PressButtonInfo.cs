using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>The prompt that floats over whatever the cat could use. It belongs on a screen canvas.</summary>
public sealed class PressButtonInfo : Behaviour
{
    // As shares of the screen. It floats above its point, so that may lie low.
    private const float Margin = 0.25f;
    private const float LowerMargin = 0.1f;

    /// <summary>Where the cat's own feet are.</summary>
    private static readonly Vector2 Underfoot = new(0.5f, 0.3f);

    /// <summary>Pixels between it and what it keeps clear of.</summary>
    private const float Gap = 8f;

    internal Image pressInfoImage;
    internal ImageByType[] _imageByTypes = [];

    /// <summary>What the player reads.</summary>
    internal Panel _pill;

    /// <summary>What lies over the prompt, so that it has to keep beside.</summary>
    internal Panel[] _obstacles = [];

    private InteractImageType _interactImageType;

    public bool IsShowing => SceneObject.IsActiveSelf;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>A type that has no icon changes nothing.</summary>
    public void UpdateInteractImage(InteractImageType type)
    {
        if (type == _interactImageType || ImageByType.Find(_imageByTypes, type) is not { } icon)
            return;
        pressInfoImage.Sprite = icon;
        _interactImageType = type;
    }

    /// <summary>
    /// A tall thing's own point may be below the screen, so the prompt keeps to its middle. One behind the player
    /// belongs to what the cat stands on, and not to whatever is straight ahead.
    /// </summary>
    public void UpdatePosition(Vector3 worldPos)
    {
        if (Graphics.MainCamera is not { } camera)
            return;
        var place = camera.WorldToViewportPoint(worldPos);
        var kept =
            place.Z > 0f ? Vector2.Clamp(place.AsVector2(), new(Margin, LowerMargin), new(1f - Margin)) : Underfoot;
        Transform.Position = new Vector3(kept * camera.PixelSize, 0f);
        foreach (var obstacle in _obstacles)
            if (obstacle.SceneObject.IsActiveInHierarchy)
                Transform.Position += Vector3.UnitX * SideStep(obstacle);
    }

    protected override void OnStart() => After(Wait.Frame, Hide);

    /// <summary>Pixels to the right that bring the pill out from behind it, towards the middle of the screen.</summary>
    private float SideStep(Panel obstacle)
    {
        var (low, high) = CornersOf(_pill);
        var (from, to) = CornersOf(obstacle);
        if (low.X >= to.X || high.X <= from.X || low.Y >= to.Y || high.Y <= from.Y)
            return 0f;
        return from.X + to.X < Interface.ScreenSize.X ? to.X + Gap - low.X : from.X - Gap - high.X;
    }

    private static (Vector3 Low, Vector3 High) CornersOf(Panel panel) =>
        (
            panel.Transform.TransformPoint(new(panel.Rect.Min, 0f)),
            panel.Transform.TransformPoint(new(panel.Rect.Max, 0f))
        );
}
