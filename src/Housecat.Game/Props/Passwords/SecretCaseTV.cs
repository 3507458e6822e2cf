using Housecat.Engine.Scenes;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Events;

namespace Housecat.Game.Props.Passwords;

/// <summary>Lights the secret case's screen and wakes its password board once both the plugs and the bulbs are solved.</summary>
public sealed class SecretCaseTV : Component
{
    internal TVActivator tVActivator;
    internal PasswordBoardLogic passwordBoard;

    private EnvironmentEventCollector _eventCollector;
    private bool isElectroPlugged;
    private bool isBulbsLighted;

    public bool IsShowing { get; private set; }

    public void Construct(EnvironmentEventCollector eventCollector) => _eventCollector = eventCollector;

    public void Show()
    {
        IsShowing = true;
        tVActivator.Show(immediate: false);
        passwordBoard.Activate();
    }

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

    protected override void OnEnable()
    {
        _eventCollector.OnAllElectroPlugsCorrectlyPlugged += OnElectroPlugged;
        _eventCollector.OnButcherGameLightsCompleted += OnBulbsLighted;
    }

    protected override void OnDisable()
    {
        _eventCollector.OnAllElectroPlugsCorrectlyPlugged -= OnElectroPlugged;
        _eventCollector.OnButcherGameLightsCompleted -= OnBulbsLighted;
    }
}
