using Housecat.Engine.UI;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>The close button: one icon for dropping what is held, another for leaving a close-up.</summary>
public sealed class CloseInteractUserInterfaceButton : UserInterfaceButton
{
    internal Image iconImage;
    internal Sprite defaultIcon;
    internal Sprite uniqueIcon;

    private UniqueObjectsInteractor? _uniqueObjectsInteractor;

    public void Construct(ObjectInteractor? objectInteractor) =>
        _uniqueObjectsInteractor = objectInteractor?.GetInteractor<UniqueObjectsInteractor>();

    // Not at the start: the button is hidden by then, and would miss the first close-up.
    protected override void OnWake()
    {
        _uniqueObjectsInteractor?.OnStartInteraction += ShowUniqueIcon;
        _uniqueObjectsInteractor?.OnExitInteraction += ShowDefaultIcon;
    }

    protected override void OnDestroy()
    {
        _uniqueObjectsInteractor?.OnStartInteraction -= ShowUniqueIcon;
        _uniqueObjectsInteractor?.OnExitInteraction -= ShowDefaultIcon;
    }

    private void ShowUniqueIcon() => iconImage.Sprite = uniqueIcon;

    private void ShowDefaultIcon() => iconImage.Sprite = defaultIcon;
}
