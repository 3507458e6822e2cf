using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Controls;

/// <summary>The sliding and the tilting button, either of them missing, that a close-up control presses.</summary>
internal readonly record struct PressableButtons(ButtonLinear? Linear, ButtonAngular? Angular)
{
    private const float HoldSeconds = 0.15f;
    private const float RecoverySeconds = 0.05f;

    public static PressableButtons On(SceneObject owner) => new(owner.Get<ButtonLinear>(), owner.Get<ButtonAngular>());

    public static PressableButtons OnOrAbove(SceneObject owner) =>
        new(owner.GetInParent<ButtonLinear>(), owner.GetInParent<ButtonAngular>());

    public void Press()
    {
        Linear?.SetButtonPress();
        Angular?.SetButtonPress();
    }

    public void Release()
    {
        Linear?.SetButtonRelease();
        Angular?.SetButtonRelease();
    }

    /// <summary>One whole press. The next may start when this ends.</summary>
    public IEnumerator<Wait> Tap(bool releases)
    {
        Press();
        yield return Wait.Seconds(HoldSeconds);
        if (!releases)
            yield break;
        Release();
        yield return Wait.Seconds(RecoverySeconds);
    }
}
