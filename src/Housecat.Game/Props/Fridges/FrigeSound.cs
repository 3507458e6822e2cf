/*
 * Plays a fridge's steady hum, and works out the door sounds by watching the door transforms, with
 * no word from the doors themselves. Each frame SoundSliding compares a sliding door's position
 * with the one kept from the frame before, and OnFrame compares the big door's angle with
 * IsBidDoorOpen. Doors that are null are skipped, so the same code serves either kind of fridge.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fridges;

/// <summary>A fridge's hum, and the sounds of its one swinging door or its two sliding ones.</summary>
public sealed class FrigeSound : Behaviour
{
    /// <summary>Degrees. A door on a real hinge never rests at exactly zero.</summary>
    private const float Ajar = 1f;

    internal Transform? _leftSlideDoor;
    internal Transform? _rightSlideDoor;
    internal Transform? _bigDoor;

    [SetByContent]
    internal float volume = 1f;

    private readonly LoopingSound _frigeHumLoop = new();
    private readonly LoopingSound _leftSlideDoorLoop = new();
    private readonly LoopingSound _rightSlideDoorLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Vector3 _leftPosition;
    private Vector3 _rightPosition;

    [Uncalled]
    public bool IsLeftSlidePlaying => _leftSlideDoorLoop.IsPlaying;

    [Uncalled]
    public bool IsRightSlidePlaying => _rightSlideDoorLoop.IsPlaying;
    public bool IsBidDoorOpen { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// The starting positions are taken here so that the first frame does not mistake a door's
    /// distance from the origin for a slide.
    /// </summary>
    protected override void OnStart()
    {
        (_leftPosition, _rightPosition) = (_leftSlideDoor?.Position ?? default, _rightSlideDoor?.Position ?? default);
        _frigeHumLoop.Play(_audioEventSystem.RefregiratorWorkNoiceLoop, Transform, volume);
    }

    protected override void OnFrame()
    {
        SoundSliding(_leftSlideDoor, _leftSlideDoorLoop, ref _leftPosition);
        SoundSliding(_rightSlideDoor, _rightSlideDoorLoop, ref _rightPosition);
        // Leaves while the flag agrees with the angle, so each crossing sounds once. The angle
        // counts in both directions: 359.5 is half a degree off and shut, 358 is two degrees off
        // and open.
        if (
            _bigDoor is null
            || IsBidDoorOpen == MathF.Abs(Scalar.DeltaAngle(0f, _bigDoor.LocalRotation.EulerAngles.Y)) > Ajar
        )
            return;
        IsBidDoorOpen = !IsBidDoorOpen;
        _audioEventSystem.PlayOnObject(
            IsBidDoorOpen ? _audioEventSystem.RefregiratorDoorOpen : _audioEventSystem.RefregiratorDoorClose,
            SceneObject
        );
    }

    private void SoundSliding(Transform? door, LoopingSound loop, ref Vector3 previous)
    {
        if (door is null)
            return;
        if (Vector3.Approximately(door.Position, previous))
            loop.FadeOut();
        else
            loop.Play(_audioEventSystem.RefregiratorSlideLoop, door);
        // Stored on still frames too, so a door that creeps by less than the tolerance each frame
        // stays silent.
        previous = door.Position;
    }
}
