/*
 * Works the television through the remote in her hand. A request only notes what is wanted and
 * starts the clip; the set itself changes when the animator reports the button press. Until then
 * _isPressingButtonPending is true, the remote is shown and the handler is subscribed, and
 * PutRemoteDown undoes all three together.
 */
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Granny.Television;

public sealed partial class SitToWatchTV
{
    private bool _tvMustBeOn;
    private bool _channelMustBeChanged;
    private bool _isPressingButtonPending;
    private float _switchCooldown;

    private bool IsTVOn => _tvScreenTag.TV.IsTVOn;

    private TVRemoteWeapon Remote => field ??= Module<TVRemoteWeapon>();

    public void TurnOnTV()
    {
        _tvMustBeOn = true;
        RaiseRemote();
    }

    public void TurnOffTV()
    {
        _tvMustBeOn = false;
        RaiseRemote();
    }

    [Uncalled]
    public void ChangeChannel()
    {
        _channelMustBeChanged = true;
        RaiseRemote();
    }

    public void OnReceiveAnimatorEvent(string name)
    {
        if (name != GrannyAnimationEvents.OnRemoteButtonPressed)
            return;

        var tv = _tvScreenTag.TV;
        // Decided at the press, so the latest request to turn on or off counts. Being off wins
        // over a change of channel.
        if (!_tvMustBeOn)
            tv.TurnOffTV();
        else if (_channelMustBeChanged)
            tv.SetChannelUp();
        else
            tv.TurnOnTV();

        Play(GrannyAnimations.TVIdle);
        PutRemoteDown();
    }

    private void TryToSwitchOn()
    {
        if (_isPressingButtonPending)
            return;

        // Runs down only in steps when the set is off and no press is pending. Watch sets it to 0,
        // so the first try comes at once and the next after tvSwitchCooldown.
        _switchCooldown -= Time.FixedDeltaTime;
        if (_switchCooldown > 0f)
            return;

        _switchCooldown = tvSwitchCooldown;
        TurnOnTV();
    }

    private void RaiseRemote()
    {
        // Even with a press pending: the cat may have distracted her from it.
        Play(GrannyAnimations.TVUseRemote);
        // A second subscription would handle one press twice.
        if (_isPressingButtonPending)
            return;

        _isPressingButtonPending = true;
        Remote.Show();
        Animator.OnReceivedEvent += OnReceiveAnimatorEvent;
    }

    /// <summary>Also when she is interrupted with it in her hand.</summary>
    private void PutRemoteDown()
    {
        // OnCompleteAction calls this even when the remote was never raised.
        if (!_isPressingButtonPending)
            return;

        Animator.OnReceivedEvent -= OnReceiveAnimatorEvent;
        _isPressingButtonPending = false;
        _channelMustBeChanged = false;
        Remote.Hide();
    }
}
