/*
 * Waits for two puzzles, which may be solved in either order. Each event sets its own flag and
 * calls CheckForShow, and whichever comes second turns the screen on and activates the board.
 * OnWake starts with the screen hidden.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Plugs;
using Housecat.Game.Props.Televisions;

namespace Housecat.Game.Props.Passwords;

/// <summary>
/// Lights the secret case's screen and wakes its password board once both the plugs and the bulbs are solved.
/// </summary>
public sealed class SecretCaseTV : Behaviour
{
    internal TVActivator tVActivator;
    internal PasswordBoardLogic passwordBoard;

    private bool isElectroPlugged;
    private bool isBulbsLighted;

    public bool IsShowing { get; private set; }

    public void Show()
    {
        IsShowing = true;
        tVActivator.Show(immediate: false);
        passwordBoard.Activate();
    }

    /// <summary>
    /// The flags and the board's activation are left as they are, so once both puzzles are solved a
    /// later CheckForShow brings the screen back.
    /// </summary>
    public void Hide()
    {
        IsShowing = false;
        tVActivator.Hide(immediate: false);
    }

    public void CheckForShow()
    {
        if (!IsShowing && isElectroPlugged && isBulbsLighted)
            Show();
    }

    public void OnElectroPlugged()
    {
        isElectroPlugged = true;
        CheckForShow();
    }

    public void OnBulbsLighted()
    {
        isBulbsLighted = true;
        CheckForShow();
    }

    protected override void OnWake() => Hide();

    protected override void OnStart()
    {
        // A scene may lack either puzzle; its flag then stays false unless its handler is called
        // directly.
        Scene.Find<ElectroPlugsLogic>()?.OnAllPluggedCorrect += OnElectroPlugged;
        Scene.Find<LightGameLogic>()?.OnAllBulbsLight += OnBulbsLighted;
    }
}
