using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>The prompt that floats over whatever the cat could use. It belongs on a screen canvas.</summary>
public sealed class PressButtonInfo : Behaviour
{
    /// <summary>Where the cat's own feet are, as shares of the screen.</summary>
    private static readonly Vector2 Underfoot = new(0.5f, 0.3f);

    internal Image pressInfoImage;
    internal ImageByType[] _imageByTypes = [];

    /// <summary>What the player reads.</summary>
    internal Panel _pill;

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
    /// A tall thing's own point may be below the screen, but the pill is always seen whole. One behind the player belongs
    /// to what the cat stands on, and not to whatever is straight ahead.
    /// </summary>
    public void UpdatePosition(Vector3 worldPos)
    {
        if (Graphics.MainCamera is not { } camera)
            return;
        var place = camera.WorldToScreenPoint(worldPos);
        Transform.Position = new Vector3(place.Z > 0f ? place.AsVector2() : Underfoot * Interface.ScreenSize, 0f);
        var low = _pill.Transform.TransformPoint(new(_pill.Rect.Min, 0f));
        var high = _pill.Transform.TransformPoint(new(_pill.Rect.Max, 0f));
        Transform.Position +=
            Vector3.Clamp(low, Vector3.Zero, new Vector3(Interface.ScreenSize, 0f) + low - high) - low;
    }

    protected override void OnStart() => After(Wait.Frame, Hide);
}
