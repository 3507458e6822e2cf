using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>
/// An on-screen control that the game dims, shows and hides. Its object needs a <see cref="UiGroup"/>.
/// </summary>
public abstract class UserInterfaceButton : Behaviour
{
    /// <summary>Its opacity while it is inert.</summary>
    internal float noIneractAlpha = 0.4f;

    private UiGroup Group => field ??= Require<UiGroup>();

    /// <summary>Makes it usable, or dimmed and deaf to presses.</summary>
    public void ChangeInteractState(bool state)
    {
        Group.Interactable = Group.BlocksPointer = state;
        Group.Alpha = state ? 1f : noIneractAlpha;
    }

    /// <param name="immediate">Makes no difference: no button fades.</param>
    public void Show(bool immediate = true) => SceneObject.SetActive(true);

    /// <inheritdoc cref="Show"/>
    public void Hide(bool immediate = true) => SceneObject.SetActive(false);
}
