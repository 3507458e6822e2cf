using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Pause;

/// <summary>A switch with two sides, worked by the button on its object.</summary>
public sealed class ChangeFPSPanel : Component
{
    internal SceneObject leftActive;
    internal SceneObject rightActive;
    internal Label leftActiveLabel;
    internal Label rightActiveLabel;
    internal Colour activeTextColor;
    internal Colour unactiveTextColor;

    private bool isRightActive = true;

    /// <summary>Whether the right side is now the active one.</summary>
    public event Action<bool>? OnChangeState;

    /// <summary>Raises no event.</summary>
    public void ShowSide(bool isRight)
    {
        isRightActive = isRight;
        rightActive.SetActive(isRight);
        leftActive.SetActive(!isRight);
        rightActiveLabel.Colour = isRight ? activeTextColor : unactiveTextColor;
        leftActiveLabel.Colour = isRight ? unactiveTextColor : activeTextColor;
    }

    protected override void OnWake()
    {
        ShowSide(isRightActive);
        Require<Button>().Clicked += Switch;
    }

    private void Switch()
    {
        ShowSide(!isRightActive);
        OnChangeState?.Invoke(isRightActive);
    }
}
