using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Aiming;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>What the mouse's buttons are said to do: in a close-up the left one clicks, and there are no claws.</summary>
public sealed class CloseUpControls : Behaviour
{
    private const float Dimmed = 0.4f;

    internal UiGroup _claws;

    /// <summary>Covers what the left button does otherwise.</summary>
    internal SceneObject _click;

    private UniqueObjectsInteractor? _interactor;

    public void Construct(ObjectInteractor? objectInteractor) =>
        _interactor = objectInteractor?.GetInteractor<UniqueObjectsInteractor>();

    protected override void OnWake()
    {
        _interactor?.OnStartInteraction += ShowCloseUp;
        _interactor?.OnExitInteraction += ShowUsual;
        ShowUsual();
    }

    protected override void OnDestroy()
    {
        _interactor?.OnStartInteraction -= ShowCloseUp;
        _interactor?.OnExitInteraction -= ShowUsual;
    }

    private void ShowCloseUp() => Show(isCloseUp: true);

    private void ShowUsual() => Show(isCloseUp: false);

    private void Show(bool isCloseUp)
    {
        _claws.Alpha = isCloseUp ? Dimmed : 1f;
        _click.SetActive(isCloseUp);
    }
}
