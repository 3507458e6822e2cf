using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Pause;

/// <summary>Sets the frame rate from its switch.</summary>
public sealed class ChangeFPSLogic : Component
{
    public const int LeftRate = 30;
    public const int RightRate = 60;

    internal ChangeFPSPanel _fpsPanel;

    protected override void OnEnable()
    {
        // The rate outlives the scene in which it was chosen.
        _fpsPanel.ShowSide(isRight: Time.TargetFrameRate != LeftRate);
        _fpsPanel.OnChangeState += SetRate;
    }

    protected override void OnDisable() => _fpsPanel.OnChangeState -= SetRate;

    private void SetRate(bool isRightActive)
    {
        Time.TargetFrameRate = isRightActive ? RightRate : LeftRate;
        Time.MaximumDeltaTime = 1f / Time.TargetFrameRate;
    }
}
