using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Hud.Menus;

/// <summary>The prompt that floats over whatever the cat could use. It belongs on a screen canvas.</summary>
public sealed class PressButtonInfo : Behaviour
{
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

    public void UpdatePosition(Vector3 worldPos)
    {
        if (Graphics.MainCamera is { } camera)
            Transform.Position = camera.WorldToScreenPoint(worldPos) with { Z = 0 };
    }

    protected override void OnStart() => After(Wait.Frame, Hide);
}
