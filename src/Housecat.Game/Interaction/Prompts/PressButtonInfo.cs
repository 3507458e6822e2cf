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

    internal Image pressInfoImage;
    internal ImageByType[] _imageByTypes = [];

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

    /// <summary>A tall thing's own point may be below the screen, or behind the player, so the prompt keeps to its middle.</summary>
    public void UpdatePosition(Vector3 worldPos)
    {
        if (Graphics.MainCamera is not { } camera)
            return;
        var place = camera.WorldToViewportPoint(worldPos);
        var kept =
            place.Z > 0f
                ? Vector2.Clamp(place.AsVector2(), new(Margin, LowerMargin), new(1f - Margin))
                : new Vector2(0.5f);
        Transform.Position = new Vector3(kept * camera.PixelSize, 0f);
    }

    protected override void OnStart() => After(Wait.Frame, Hide);
}
