using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>The prompt that floats over whatever the cat could use. It belongs on a screen canvas.</summary>
public sealed class PressButtonInfo : Behaviour
{
    /// <summary>Shares of the screen, in which the prompt would be cut off or lie behind what is shown there.</summary>
    private static readonly Vector2 Edge = new(0.1f, 0.15f);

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

    /// <summary>A large thing's own point may be out of the picture, but the dot is on it.</summary>
    public void UpdatePosition(Vector3 worldPos) =>
        Transform.Position = (
            Utilities.IsVisibleInCamera(worldPos, Edge)
                ? Graphics.MainCamera!.WorldToScreenPoint(worldPos).XY
                : Interface.ScreenSize / 2f
        ).WithZ(0f);

    protected override void OnStart() => After(Wait.Frame, Hide);
}
