using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>
/// The close button: one icon for dropping what is held, another for leaving a close-up. With it changes what the
/// mouse's buttons are said to do: in a close-up the left one clicks, and there are no claws.
/// </summary>
public sealed class CloseInteractUserInterfaceButton : UserInterfaceButton
{
    private const float Dimmed = 0.4f;

    internal Image iconImage;
    internal Sprite defaultIcon;
    internal Sprite uniqueIcon;
    internal UiGroup _claws;

    /// <summary>Covers what the left button does otherwise.</summary>
    internal SceneObject _click;

    private UniqueObjectsInteractor? _uniqueObjectsInteractor;

    public void Construct(ObjectInteractor? objectInteractor) =>
        _uniqueObjectsInteractor = objectInteractor?.GetInteractor<UniqueObjectsInteractor>();

    // Not at the start: the button is hidden by then, and would miss the first close-up.
    protected override void OnWake()
    {
        _uniqueObjectsInteractor?.OnStartInteraction += ShowCloseUp;
        _uniqueObjectsInteractor?.OnExitInteraction += ShowUsual;
        ShowUsual();
    }

    protected override void OnDestroy()
    {
        _uniqueObjectsInteractor?.OnStartInteraction -= ShowCloseUp;
        _uniqueObjectsInteractor?.OnExitInteraction -= ShowUsual;
    }

    private void ShowCloseUp() => Change(isCloseUp: true);

    private void ShowUsual() => Change(isCloseUp: false);

    private void Change(bool isCloseUp)
    {
        iconImage.Sprite = isCloseUp ? uniqueIcon : defaultIcon;
        _claws.Alpha = isCloseUp ? Dimmed : 1f;
        _click.SetActive(isCloseUp);
    }
}
