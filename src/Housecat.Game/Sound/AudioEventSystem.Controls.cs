/*
 * Names the sounds of things that are pressed, turned, attached or taken off. Pressing and letting
 * go are separate events, as are attaching and detaching, and this class neither pairs them nor
 * remembers which came last. The object that owns the button or the attach point has to play the
 * right one at each change.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// Buttons, knobs and attach points.
public sealed partial class AudioEventSystem
{
    public readonly SoundEvent RadioButtonPush = new(nameof(RadioButtonPush));
    public readonly SoundEvent RadioButtonRelease = new(nameof(RadioButtonRelease));
    /// <summary>
    /// A turning sound has to end when the turning does. PlayOnObject hands nothing back to stop it
    /// with, so it needs an instance or a LoopingSound that its owner keeps.
    /// </summary>
    public readonly SoundEvent RadioRollLoop = new(nameof(RadioRollLoop));
    public readonly SoundEvent ToasterStart = new(nameof(ToasterStart));
    public readonly SoundEvent ToasterEnd = new(nameof(ToasterEnd));
    public readonly SoundEvent ToasterRollLoop = new(nameof(ToasterRollLoop));
    public readonly SoundEvent CanCapAttach = new(nameof(CanCapAttach));
    /// <summary>
    /// The double t is in the string too, since nameof copies the field's spelling. The other
    /// Dettach names here follow it.
    /// </summary>
    public readonly SoundEvent CanCapDettach = new(nameof(CanCapDettach));
    public readonly SoundEvent GasButtonPush = new(nameof(GasButtonPush));
    public readonly SoundEvent GasButtonRelease = new(nameof(GasButtonRelease));
    /// <summary>
    /// For the knob; GasStart, GasLoop and GasSpark are separate events among the machines.
    /// </summary>
    public readonly SoundEvent GasRollLoop = new(nameof(GasRollLoop));
    /// <summary>
    /// The door and the start button have a pair each, so one microwave needs four button events
    /// besides its loops.
    /// </summary>
    public readonly SoundEvent MicrowaveDoorButtonPush = new(nameof(MicrowaveDoorButtonPush));
    public readonly SoundEvent MicrowaveDoorButtonRelease = new(nameof(MicrowaveDoorButtonRelease));
    public readonly SoundEvent MicrowaveStartButtonPush = new(nameof(MicrowaveStartButtonPush));
    public readonly SoundEvent MicrowaveStartButtonRelease = new(nameof(MicrowaveStartButtonRelease));
    public readonly SoundEvent MicrowaveRollLoop = new(nameof(MicrowaveRollLoop));
    public readonly SoundEvent MicrowaveTimerLoop = new(nameof(MicrowaveTimerLoop));
    public readonly SoundEvent MoleGameButtonPush = new(nameof(MoleGameButtonPush));
    public readonly SoundEvent MoleGameButtonRelease = new(nameof(MoleGameButtonRelease));
    /// <summary>
    /// Not the same button sound as MoleGameButtonPush. The compiler accepts either, so a mix-up
    /// shows itself just by ear.
    /// </summary>
    public readonly SoundEvent MoleGameHitButtonPush = new(nameof(MoleGameHitButtonPush));

    [Uncalled]
    public readonly SoundEvent MoleGameHitButtonRelease = new(nameof(MoleGameHitButtonRelease));
    public readonly SoundEvent MouseGameButtonPush = new(nameof(MouseGameButtonPush));
    public readonly SoundEvent MouseGameButtonRelease = new(nameof(MouseGameButtonRelease));
    public readonly SoundEvent TVRemoteButtonPush = new(nameof(TVRemoteButtonPush));
    public readonly SoundEvent TVRemoteButtonRelease = new(nameof(TVRemoteButtonRelease));
    /// <summary>
    /// Differs from MouseGameButtonPush by one word in the middle; check which is meant before
    /// completing the name.
    /// </summary>
    public readonly SoundEvent MouseButtonPush = new(nameof(MouseButtonPush));
    public readonly SoundEvent MouseButtonRelease = new(nameof(MouseButtonRelease));
    public readonly SoundEvent KeyboardButtonPush = new(nameof(KeyboardButtonPush));
    public readonly SoundEvent KeyboardButtonRelease = new(nameof(KeyboardButtonRelease));
    public readonly SoundEvent CoolerButtonPush = new(nameof(CoolerButtonPush));
    public readonly SoundEvent CoolerButtonRelease = new(nameof(CoolerButtonRelease));
    public readonly SoundEvent PotCapAttach = new(nameof(PotCapAttach));
    public readonly SoundEvent PotCapDettach = new(nameof(PotCapDettach));
    public readonly SoundEvent ChiefKnifeAttach = new(nameof(ChiefKnifeAttach));

    [Uncalled]
    public readonly SoundEvent ChiefKnifeDettach = new(nameof(ChiefKnifeDettach));
    public readonly SoundEvent FlashDriveAttach = new(nameof(FlashDriveAttach));
    public readonly SoundEvent FlashDriveDettach = new(nameof(FlashDriveDettach));
    public readonly SoundEvent PlantAttach = new(nameof(PlantAttach));
    public readonly SoundEvent PlantDettach = new(nameof(PlantDettach));

    [Uncalled]
    public readonly SoundEvent CorkAttach = new(nameof(CorkAttach));

    [Uncalled]
    public readonly SoundEvent CorkDettach = new(nameof(CorkDettach));

    [Uncalled]
    public readonly SoundEvent CardboardCapAttach = new(nameof(CardboardCapAttach));

    [Uncalled]
    public readonly SoundEvent CardboardCapDettach = new(nameof(CardboardCapDettach));
}
