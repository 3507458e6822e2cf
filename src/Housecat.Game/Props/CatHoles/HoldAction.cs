using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.CatHoles;

/// <summary>
/// Acts when a touch panel has been held long enough to fill a ring, which tells how long is left. Letting go drains
/// it.
/// </summary>
public abstract class HoldAction : TransitionAction
{
    // Seconds.
    private const float FillTime = 3f;
    private const float DrainTime = 0.5f;

    internal Image _circleImage;
    internal TouchPanel? _touchPanel;

    private Tween? _waitAsleepSequence;

    public void OnPanelStateChanged(PhysicController panel, int state, float linearSpeed, float angularSpeed)
    {
        if (state is not (0 or 1))
            return;

        _waitAsleepSequence?.Kill();
        if (state == 1)
            _circleImage.FillAmount = 0f;
        _waitAsleepSequence =
            state == 1
                ? _circleImage.TweenFill(1f, FillTime).Eased(Ease.Linear).OnComplete(OnHeld)
                : _circleImage.TweenFill(0f, DrainTime);
    }

    protected abstract void OnHeld();

    protected override void OnWake() => _circleImage.FillAmount = 0f;

    protected override void OnEnable() => _touchPanel?.OnStateChanged += OnPanelStateChanged;

    protected override void OnDisable() => _touchPanel?.OnStateChanged -= OnPanelStateChanged;
}
