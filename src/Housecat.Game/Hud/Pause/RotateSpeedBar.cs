/*
 * Turns a slider into the camera sensitivity of the player's movement and keeps its value in the
 * settings. Waking loads and applies the stored value, each later change runs Apply, and disabling
 * stores a moved slider. Construct must come before waking, because Apply writes to the player
 * movement.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Hud.Pause;

/// <summary>The camera's sensitivity: a slider that is stored between runs. Keep its own object active.</summary>
public sealed class RotateSpeedBar : Component
{
    public const string StoredKey = "CameraRotSens";

    private const float Middle = 0.5f;

    internal Slider slider;
    internal Label speedValueLabel;

    private PlayerMovement _playerMovement;

    /// <summary>Since it was last stored. An untouched slider must not bring erased settings back.</summary>
    private bool _isMoved;

    public void Construct(PlayerMovement playerMovement) => _playerMovement = playerMovement;

    public void Store()
    {
        if (!_isMoved)
            return;

        _isMoved = false;
        Settings.SetFloat(StoredKey, slider.Value);
        Settings.Flush();
    }

    public void Forget()
    {
        slider.Value = Middle;
        // Cleared after the slider is set, because that change can run Apply, which marks it as
        // moved.
        _isMoved = false;
    }

    protected override void OnWake()
    {
        var stored = Settings.GetFloat(StoredKey, Middle);
        slider.Value = float.IsNaN(stored) ? Middle : stored;
        Apply(slider.Value);
        _isMoved = false;
    }

    protected override void OnEnable() => slider.ValueChanged += Apply;

    protected override void OnDisable()
    {
        slider.ValueChanged -= Apply;
        Store();
    }

    private void Apply(float value)
    {
        _isMoved = true;
        // The middle, 0.5, gives a factor of 1 and the label 0.00; a slider at 0.75 gives 1.5 and
        // 0.50.
        var sensitivity = value / Middle;
        _playerMovement.MouthSensityFromSettings = sensitivity;
        speedValueLabel.Text = $"{sensitivity - 1f:F2}";
    }
}
