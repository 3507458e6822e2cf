/*
 * Runs a television whose remote switches power, channel and volume. The channels' sounds loop
 * from OnStart, and SetVolume makes only the selected one audible; the pictures are paused when
 * unseen and rejoin at the place given by _broadcastTime. TurnOnChannel, CollapseScreen and
 * OnHitInteract all scale the screen's height and share _screenTween, so that one movement at a
 * time has hold of it. OnFrame pauses and resumes the picture according to the cat's floor and the
 * screen's visibility.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Game.Props.Televisions;

/// <summary>Shows one of its channels, as if they were all on the air from the start of the scene.</summary>
public sealed class TV : AreaListener, IHitInteractable
{
    /// <summary>
    /// On a scale that ends at 2, so the set comes on at 40%. A step of 0.2 is 10%.
    /// </summary>
    private const float VolumeAtPowerOn = 0.8f;
    private const float VolumeStep = 0.2f;
    private const float MaxVolume = 2f;

    // Seconds.
    private const float CollapseTime = 0.1f;
    private const float BlinkTime = 0.05f;
    private const float BarTime = 0.2f;
    private const float OverlayTime = 2f;

    /// <summary>Heights of the picture as it is shaken, as shares of the whole.</summary>
    private static readonly float[] Flicker = [0.15f, 1f, 0.4f, 0.9f];

    internal TVRemote _remote;
    internal Label _channelIndexText;
    internal Label _volumePercentText;
    internal Transform _volumeBar;

    /// <summary>Collapsed to no height while off.</summary>
    internal Renderer _screen;

    internal AvifPlayer[] _channels;

    /// <summary>
    /// Goes by the same index as _channels: entry i is the sound of channel i.
    /// </summary>
    private readonly LoopingSound[] _channelsSounds = [new(), new(), new()];
    private AudioEventSystem _audioEventSystem;
    private AvifPlayer? _currentChannel;
    private Routine? _channelOverlay;
    private Routine? _volumeOverlay;
    private Tween? _screenTween;
    private int _currentChannelIndex;
    private float _currentVolume;
    private float _broadcastTime;
    private float _normalScreenSizeY;
    /// <summary>
    /// Changes only when the cat's watch enters an area of either floor. Until the first floor is
    /// entered, OnFrame keeps the picture paused.
    /// </summary>
    private bool _isCatOnFirstFloor;

    public event Action<int>? OnChannelEnabled;

    /// <summary>0 to 1.</summary>
    public event Action<float>? OnVolumeChanged;

    public bool IsTVOn { get; private set; }
    public bool IsVolumeEnabled { get; private set; } = true;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void TurnOnTV()
    {
        if (IsTVOn)
            return;
        // Set before TurnOnChannel, which applies it. The volume starts here at each power-on,
        // whatever it was before.
        _currentVolume = VolumeAtPowerOn;
        TurnOnChannel(_channels[_currentChannelIndex]);
        _audioEventSystem.PlayOnObject(_audioEventSystem.TVTurnOn, SceneObject);
        IsTVOn = true;
    }

    public void TurnOffTV()
    {
        if (!IsTVOn)
            return;
        _currentVolume = 0f;
        ApplyVolume();
        // Kills a channel change under way before the pause below, as its callback would start a
        // player again. The channel index is kept for the next power-on.
        CollapseScreen();
        _currentChannel?.Pause();
        _channelIndexText.SceneObject.SetActive(false);
        _volumePercentText.SceneObject.SetActive(false);
        IsTVOn = false;
    }

    public void SetChannelUp() => StepChannel(1);

    public void SetChannelDown() => StepChannel(-1);

    public void SetVolumeUp() => StepVolume(VolumeStep);

    public void SetVolumeDown() => StepVolume(-VolumeStep);

    public void EnableVolume()
    {
        IsVolumeEnabled = true;
        ApplyVolume();
    }

    public void DisableVolume()
    {
        IsVolumeEnabled = false;
        ApplyVolume();
    }

    /// <summary>Of the selected channel, 0 to 2. The others are silent.</summary>
    public void SetVolume(float volume)
    {
        for (var i = 0; i < _channelsSounds.Length; i++)
            _channelsSounds[i].SetVolume(i == _currentChannelIndex ? Math.Clamp(volume, 0f, MaxVolume) : 0f);
    }

    public void TurnOnChannel(AvifPlayer channel)
    {
        // If the channel is changed again before the screen has shut, the earlier callback does
        // not run, and _currentChannel is still the one that the new callback must pause.
        _screenTween?.Kill();
        _screenTween = Tweens
            .Sequence()
            .Append(_screen.Transform.TweenScaleY(0f, BlinkTime))
            .AppendCallback(() =>
            {
                // The players are swapped while the screen has no height, so the change is not
                // seen.
                _currentChannel?.Pause();
                Resume(_currentChannel = channel);
            })
            .Append(_screen.Transform.TweenScaleY(_normalScreenSizeY, BlinkTime))
            .During(TweenPhase.PhysicsStep)
            .For(this);
        // The sound changes at once, while the picture follows when the screen has shut.
        ApplyVolume();
        _audioEventSystem.PlayOnObject(_audioEventSystem.TVChannelChange, SceneObject);
        ShowOverlay(ref _channelOverlay, _channelIndexText, $"0{_currentChannelIndex + 1}");
        OnChannelEnabled?.Invoke(_currentChannelIndex);
    }

    /// <summary>A blow shakes the picture. A set that is off comes on for a blink.</summary>
    public void OnHitInteract()
    {
        // A blow gives way to a channel change, a collapse or an earlier blow that is still moving
        // the screen.
        if (_screenTween is { IsDone: false })
            return;
        // Nothing has been chosen yet if the set has not been on, so the blink shows the channel
        // that would come on.
        var channel = _currentChannel ??= _channels[_currentChannelIndex];
        if (!IsTVOn)
            Resume(channel);

        var shaking = Tweens.Sequence();
        foreach (var share in Flicker)
            shaking.Append(_screen.Transform.TweenScaleY(_normalScreenSizeY * share, BlinkTime));
        // A set that is on ends open, one that is off ends shut with its player paused. If the
        // power is switched meanwhile, TurnOnChannel or CollapseScreen kills this sequence first.
        _screenTween = shaking
            .Append(_screen.Transform.TweenScaleY(IsTVOn ? _normalScreenSizeY : 0f, BlinkTime))
            .AppendCallback(() =>
            {
                if (!IsTVOn)
                    channel.Pause();
            })
            .During(TweenPhase.PhysicsStep)
            .For(this);
    }

    /// <summary>How far into its loop the channel's broadcast is, in seconds.</summary>
    public float CalculateTimeLinePosition(AvifPlayer channel) =>
        channel.Duration > 0f ? _broadcastTime % channel.Duration : 0f;

    /// <summary>
    /// Read before OnStart collapses the screen; later the height could be 0, and the screen would
    /// not open again.
    /// </summary>
    protected override void OnWake() => _normalScreenSizeY = _screen.Transform.LocalScale.Y;

    protected override void OnEnable()
    {
        base.OnEnable();
        _remote.OnPowerOn += TurnOnTV;
        _remote.OnPowerOff += TurnOffTV;
        _remote.OnChannelUp += SetChannelUp;
        _remote.OnChannelDown += SetChannelDown;
        _remote.OnVolumeUp += SetVolumeUp;
        _remote.OnVolumeDown += SetVolumeDown;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _remote.OnPowerOn -= TurnOnTV;
        _remote.OnPowerOff -= TurnOffTV;
        _remote.OnChannelUp -= SetChannelUp;
        _remote.OnChannelDown -= SetChannelDown;
        _remote.OnVolumeUp -= SetVolumeUp;
        _remote.OnVolumeDown -= SetVolumeDown;
    }

    protected override void OnStart()
    {
        // The loops start silent and keep running, so changing channel only has to change volumes.
        _channelsSounds[0].Play(_audioEventSystem.TVFirstChannelLoop, Transform, 0f);
        _channelsSounds[1].Play(_audioEventSystem.TVSecondChannelLoop, Transform, 0f);
        _channelsSounds[2].Play(_audioEventSystem.TVThirdChannelLoop, Transform, 0f);
        CollapseScreen();
        _volumeBar.TweenScaleX(_currentVolume, BarTime);
    }

    protected override void OnFrame()
    {
        // Counts while the set is off too, so the channels move on without being watched.
        _broadcastTime += Time.DeltaTime;
        if (!IsTVOn || _currentChannel is null)
            return;
        // Only the picture is paused; the sound goes on. Resume later skips ahead to where the
        // broadcast has got to.
        if (!_isCatOnFirstFloor || !_screen.IsVisible)
            _currentChannel.Pause();
        else if (!_currentChannel.IsPlaying)
            Resume(_currentChannel);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        // Leaving an area is ignored, so between the two floors the last one entered still counts.
        if (!entered || !Carries(agent, SurfaceType.CatWatch))
            return;
        if (area.IsGameZone(AreaZoneType.Floor1st))
            _isCatOnFirstFloor = true;
        else if (area.IsGameZone(AreaZoneType.Floor2nd))
            _isCatOnFirstFloor = false;
    }

    private void Resume(AvifPlayer channel)
    {
        // After 130 s on the air, a clip of 60 s resumes at 10 s. A clip with no duration starts
        // at 0.
        channel.CurrentTime = CalculateTimeLinePosition(channel);
        channel.Play();
    }

    /// <summary>A channel change that is under way must not open the screen again.</summary>
    private void CollapseScreen()
    {
        _screenTween?.Kill();
        _screenTween = _screen.Transform.TweenScaleY(0f, CollapseTime);
    }

    /// <summary>
    /// Muting leaves _currentVolume as it is, so EnableVolume brings the old level back.
    /// </summary>
    private void ApplyVolume() => SetVolume(IsVolumeEnabled ? _currentVolume : 0f);

    private void StepChannel(int step)
    {
        if (!IsTVOn)
            return;
        // Adding the length keeps the remainder from going negative: with three channels, down
        // from 0 is (0 - 1 + 3) % 3 = 2, the last one.
        _currentChannelIndex = (_currentChannelIndex + step + _channels.Length) % _channels.Length;
        TurnOnChannel(_channels[_currentChannelIndex]);
    }

    private void StepVolume(float step)
    {
        if (!IsTVOn)
            return;
        // Rounded, so that as many steps down as up end at silence.
        _currentVolume = MathF.Round(Math.Clamp(_currentVolume + step, 0f, MaxVolume), 1);
        var share = _currentVolume / MaxVolume;
        _volumeBar.TweenScaleX(share, BarTime);
        ApplyVolume();
        _audioEventSystem.PlayOnObject(_audioEventSystem.TVVolumeChange, SceneObject);
        // Rounded before the cast, which would cut a share of just under 0.3 down to 20%. A volume
        // of 1 is a share of 0.5 and shows 50%.
        var percent = (int)MathF.Round(share * 10f, MidpointRounding.AwayFromZero) * 10;
        ShowOverlay(ref _volumeOverlay, _volumePercentText, $"{percent}%");
        OnVolumeChanged?.Invoke(share);
    }

    private void ShowOverlay(ref Routine? hiding, Label label, string text)
    {
        // Without this the timer of an earlier press would hide the new text too soon. The field
        // is passed by ref so that the next call finds the new timer.
        hiding?.Stop();
        label.Text = text;
        label.SceneObject.SetActive(true);
        hiding = After(OverlayTime, () => label.SceneObject.SetActive(false));
    }
}
