/*
 * Moves the latch, the door and the neighbour behind them according to who is in which area.
 * OnAgentInAreaChange sorts the news: the cat goes to NoticeCat, which works the latch, items at
 * the entrance go to NoticeItem, which keeps _markersNearby, and what enters the mailbox area may
 * start a trade. The door opens once both the cat and a wanted item are near, whichever comes
 * first. Latch, door and face each keep their running tween, which a new move kills.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Neighbours;

/// <summary>
/// The neighbour's door: he peeps out at the cat, and opens his hatch when it brings something he wants.
/// </summary>
public sealed partial class HarbeckDoor : AreaListener
{
    // Seconds.
    [SetByContent]
    public float MovableLatchDuration = 1f;

    [SetByContent]
    public float MovableDoorDuration = 1f;

    /// <summary>
    /// Metres from the slot that he puts his face through to where the latch can slide past it, and the seconds that it
    /// takes him.
    /// </summary>
    private const float Retreat = 0.16f;
    private const float RetreatTime = 0.2f;

    public AreaZoneType EntranceAreaType;
    public AreaZoneType MailBoxAreaType;
    public Transform MovableLatch;
    public Transform MovableLatchClosed;
    public Transform MovableLatchOpened;
    public Transform MovableDoor;
    public Transform MovableDoorClosed;
    public Transform MovableDoorOpened;

    internal Transform[] _eyes = [];

    /// <summary>Only there while the latch is open.</summary>
    internal SceneObject _harbeck;

    /// <summary>
    /// Items at the entrance that some open trade wanted when they arrived. A trade takes out its
    /// own item and those that no trade wants any more.
    /// </summary>
    private readonly List<SurfaceMarker> _markersNearby = [];

    /// <summary>One sound serves every move.</summary>
    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Locomotion? _catLocomotion;
    private Tween? _latchTween;
    private Tween? _doorTween;
    private Tween? _peepTween;
    private bool _isPlayerNeraby;

    protected override bool ListensWhileDisabled => true;

    private bool isMarkersNeraby => _markersNearby.Count > 0;

    public void Construct(Locomotion? catLocomotion, AudioEventSystem audioEventSystem) =>
        (_catLocomotion, _audioEventSystem) = (catLocomotion, audioEventSystem);

    public void LatchOpen()
    {
        _harbeck.SetActive(true);
        Move(ref _latchTween, MovableLatch, MovableLatchOpened, MovableLatchDuration);
        // Timed to end with the latch: by default he waits 1 - 0.2 = 0.8 seconds, then comes
        // forward during the last 0.2.
        Peep(0f).Delayed(MovableLatchDuration - RetreatTime);
    }

    public void LatchClose()
    {
        // He draws back first and the latch waits for that, or it would slide through his face.
        Peep(Retreat);
        Move(ref _latchTween, MovableLatch, MovableLatchClosed, MovableLatchDuration);
        _latchTween?.Delayed(RetreatTime);
        // The flag is read when the delay ends, by default after 1.2 seconds, so a cat that has
        // come back meanwhile keeps him there.
        After(RetreatTime + MovableLatchDuration, () => _harbeck.SetActive(_isPlayerNeraby));
    }

    public void DoorOpen() => Move(ref _doorTween, MovableDoor, MovableDoorOpened, MovableDoorDuration);

    public void DoorClose() => Move(ref _doorTween, MovableDoor, MovableDoorClosed, MovableDoorDuration);

    public void PlaySound()
    {
        StopSound();
        audioLoop.Play(_audioEventSystem.RefregiratorSlideLoop, Transform);
    }

    public void StopSound() => audioLoop.FadeOut();

    protected override void OnWake()
    {
        _bubbleHint.SceneObject.SetActive(false);
        _harbeck.SetActive(false);
        // This adds to his local Z, while Peep moves him to fixed values, 0 at the slot and 0.16
        // drawn back. He must therefore be placed at 0 to begin with.
        _harbeck.Transform.LocalPosition += Vector3.Forward * Retreat;
    }

    // After the clip, which poses the rest of him.
    protected override void OnLateFrame()
    {
        if (!_isPlayerNeraby || _catLocomotion is null)
            return;
        foreach (var eye in _eyes)
            eye.LookAt(_catLocomotion.Rig.Head.Position);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (agent.Get<SurfaceMarker>() is not { } marker)
            return;
        // The cat carries a marker too, so its surface type is tested before the entrance's items.
        // Leaving the mailbox area does nothing.
        if (area.AreaZoneType == EntranceAreaType && marker.SurfaceType == SurfaceType.CatWatch)
            NoticeCat(entered);
        else if (area.AreaZoneType == EntranceAreaType)
            NoticeItem(marker, entered);
        else if (area.AreaZoneType == MailBoxAreaType && entered)
            OnItemEnterMailBox(marker);
    }

    private void NoticeCat(bool isNear)
    {
        _isPlayerNeraby = isNear;
        if (!isNear)
        {
            LatchClose();
            DoorClose();
            return;
        }
        LatchOpen();
        if (isMarkersNeraby)
            DoorOpen();
    }

    private void NoticeItem(SurfaceMarker marker, bool isNear)
    {
        // Whether it is wanted matters only on arrival. On leaving, being in the list decides, and
        // the door closes when the last one goes.
        if (isNear && IsCanBeTraded(marker))
        {
            _markersNearby.Add(marker);
            if (_isPlayerNeraby)
                DoorOpen();
        }
        else if (!isNear && _markersNearby.Remove(marker) && !isMarkersNeraby)
            DoorClose();
    }

    private Tween Peep(float back)
    {
        _peepTween?.Kill();
        return _peepTween = _harbeck.Transform.TweenLocalZ(back, RetreatTime);
    }

    private void Move(ref Tween? running, Transform part, Transform to, float duration)
    {
        // Killed before the new tween is made, so that its OnKill can't silence the new move.
        running?.Kill();
        running = Slide(part, to, duration);
    }

    /// <summary>
    /// Heads for where the target is at the call and doesn't follow it afterwards. Trades slide
    /// their deliveries in with it too.
    /// </summary>
    private Tween Slide(Transform thing, Transform to, float duration) =>
        thing.TweenPosition(to.Position, duration).OnStart(PlaySound).OnComplete(StopSound).OnKill(StopSound);
}
