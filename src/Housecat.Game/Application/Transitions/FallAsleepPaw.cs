/*
 * Fills a ring while the touch panel is pressed, and changes scene once it is full. The panel's
 * state event starts the fill or the drain, and only a completed fill reaches the step that
 * announces sleep and asks the scene's controller to fade.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Application.Transitions;

/// <summary>A pad that sends the cat to sleep, and to another scene, when a paw rests on it.</summary>
public sealed class FallAsleepPaw : Component
{
    // Seconds.
    private const float HoldTime = 3f;
    private const float DrainTime = 0.5f;

    internal Image _circleImage;
    internal SceneType _sceneForLoading;

    private TouchPanel _touchPanel;
    private Tween? _waitAsleepSequence;

    public event Action? OnAsleep;

    public void OnPanelStateChanged(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        // Other states leave the running tween alone.
        if (state is not (0 or 1))
            return;

        // Fill and drain write the same value, so the old tween must end first.
        _waitAsleepSequence?.Kill();
        if (state == 0)
        {
            _waitAsleepSequence = _circleImage.TweenFill(0f, DrainTime);
            return;
        }

        // A new press starts from empty, even halfway through a drain.
        _circleImage.FillAmount = 0f;
        _waitAsleepSequence = _circleImage.TweenFill(1f, HoldTime).Eased(Ease.Linear).OnComplete(FallAsleep);
    }

    protected override void OnWake()
    {
        _touchPanel = Require<TouchPanel>();
        _circleImage.FillAmount = 0f;
    }

    protected override void OnEnable() => _touchPanel.OnStateChanged += OnPanelStateChanged;

    protected override void OnDisable() => _touchPanel.OnStateChanged -= OnPanelStateChanged;

    private void FallAsleep()
    {
        OnAsleep?.Invoke();
        // Off before the fade begins, after the listeners have run.
        Require<Collider>().Enabled = false;
        Scene.Require<SceneController>().FadeToLoadScene(_sceneForLoading);
    }
}
