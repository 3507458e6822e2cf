/*
 * Names the sounds of props and machines, which range from single knocks to loops that run as long
 * as a machine does. A single sound can go through PlayOnObject and be forgotten, but a loop needs
 * an owner that keeps hold of it and ends it. Where a machine has a start, a loop and an end,
 * these are unrelated events to this class, and the caller puts them in order. Each string is the
 * field's own name, and as all parts of the class share one set of members, no two fields can have
 * the same name.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// One-off props and machines.
public sealed partial class AudioEventSystem
{
    /// <summary>
    /// A single sound asked for while the scene settles is dropped, not played later.
    /// </summary>
    public readonly SoundEvent BalloonBoom = new(nameof(BalloonBoom));
    public readonly SoundEvent FaucetDrop = new(nameof(FaucetDrop));

    [Uncalled]
    public readonly SoundEvent FaucetWaterLoop = new(nameof(FaucetWaterLoop));

    [Uncalled]
    public readonly SoundEvent FaucetWaterStart = new(nameof(FaucetWaterStart));
    public readonly SoundEvent FaucetWaterEnd = new(nameof(FaucetWaterEnd));
    /// <summary>
    /// Separate from FaucetWaterLoop: the control and the water each need their own instance, and
    /// stopping one leaves the other running.
    /// </summary>
    public readonly SoundEvent FaucetControllerLoop = new(nameof(FaucetControllerLoop));
    /// <summary>
    /// The spelling of Refregirator, like that of Noice below, goes into the string through nameof.
    /// Changing it here changes the name the event is built with.
    /// </summary>
    public readonly SoundEvent RefregiratorDoorOpen = new(nameof(RefregiratorDoorOpen));
    public readonly SoundEvent RefregiratorDoorClose = new(nameof(RefregiratorDoorClose));
    public readonly SoundEvent RefregiratorWorkNoiceLoop = new(nameof(RefregiratorWorkNoiceLoop));
    public readonly SoundEvent RefregiratorSlideLoop = new(nameof(RefregiratorSlideLoop));
    public readonly SoundEvent GasStart = new(nameof(GasStart));
    public readonly SoundEvent GasLoop = new(nameof(GasLoop));
    public readonly SoundEvent GasSpark = new(nameof(GasSpark));
    public readonly SoundEvent BasketballInNet = new(nameof(BasketballInNet));
    public readonly SoundEvent BasketballHitCircle = new(nameof(BasketballHitCircle));
    /// <summary>
    /// Each of the two games has its own Loop and End. Playing the End does not silence the Loop,
    /// so the game has to do both.
    /// </summary>
    public readonly SoundEvent ActiveGamesMusicMolesLoop = new(nameof(ActiveGamesMusicMolesLoop));
    public readonly SoundEvent ActiveGamesMusicMolesEnd = new(nameof(ActiveGamesMusicMolesEnd));
    public readonly SoundEvent ActiveGamesMusicMousesLoop = new(nameof(ActiveGamesMusicMousesLoop));
    public readonly SoundEvent ActiveGamesMusicMousesEnd = new(nameof(ActiveGamesMusicMousesEnd));
    public readonly SoundEvent MouseGameToyAttach = new(nameof(MouseGameToyAttach));
    public readonly SoundEvent MouseGameBorderMove = new(nameof(MouseGameBorderMove));
    public readonly SoundEvent ComputerOn = new(nameof(ComputerOn));
    public readonly SoundEvent PaintMove = new(nameof(PaintMove));
    public readonly SoundEvent TVChannelChange = new(nameof(TVChannelChange));
    public readonly SoundEvent TVVolumeChange = new(nameof(TVVolumeChange));
    public readonly SoundEvent TVTurnOn = new(nameof(TVTurnOn));
    /// <summary>
    /// The channels are three fields, not one event with a number. A further channel needs a field
    /// here and a new choice in the code that plays them.
    /// </summary>
    public readonly SoundEvent TVFirstChannelLoop = new(nameof(TVFirstChannelLoop));
    public readonly SoundEvent TVSecondChannelLoop = new(nameof(TVSecondChannelLoop));
    public readonly SoundEvent TVThirdChannelLoop = new(nameof(TVThirdChannelLoop));
    public readonly SoundEvent CoolerWaterLoop = new(nameof(CoolerWaterLoop));
    public readonly SoundEvent MicrowaveBell = new(nameof(MicrowaveBell));
    public readonly SoundEvent MicrowaveBeep = new(nameof(MicrowaveBeep));
    /// <summary>
    /// One of several microwave sounds that can overlap; the turning and timer loops are named with
    /// the controls.
    /// </summary>
    public readonly SoundEvent MicrowaveNoiceLoop = new(nameof(MicrowaveNoiceLoop));
    public readonly SoundEvent PianoLoudly = new(nameof(PianoLoudly));
    public readonly SoundEvent PianoOff = new(nameof(PianoOff));
    public readonly SoundEvent WaterSplash = new(nameof(WaterSplash));
    /// <summary>
    /// Hit and break are separate events, and the vent wall has a pair of its own, so a wall that
    /// gives way has to choose by its kind as well as by its state.
    /// </summary>
    public readonly SoundEvent WallHit = new(nameof(WallHit));
    public readonly SoundEvent WallBreak = new(nameof(WallBreak));
    public readonly SoundEvent VentWallHit = new(nameof(VentWallHit));
    public readonly SoundEvent VentWallBreak = new(nameof(VentWallBreak));
    public readonly SoundEvent IceHideLoop = new(nameof(IceHideLoop));
    /// <summary>
    /// Cutting nothing and cutting something are two loops. Changing over means ending one instance
    /// and starting the other, or both are heard.
    /// </summary>
    public readonly SoundEvent BlenderCutEmptyLoop = new(nameof(BlenderCutEmptyLoop));
    public readonly SoundEvent BlenderCutSurfaceLoop = new(nameof(BlenderCutSurfaceLoop));
    public readonly SoundEvent BoxBagHit = new(nameof(BoxBagHit));
    public readonly SoundEvent BoxBagDestroy = new(nameof(BoxBagDestroy));
    public readonly SoundEvent CarEngineFall = new(nameof(CarEngineFall));
    public readonly SoundEvent CarClawOpen = new(nameof(CarClawOpen));
    public readonly SoundEvent CarHoodFall = new(nameof(CarHoodFall));
    public readonly SoundEvent CarLeverLoop = new(nameof(CarLeverLoop));
    public readonly SoundEvent CarCrash = new(nameof(CarCrash));
    public readonly SoundEvent CarEngineLoop = new(nameof(CarEngineLoop));
    public readonly SoundEvent FanLoop = new(nameof(FanLoop));
    public readonly SoundEvent RollerChainLoop = new(nameof(RollerChainLoop));
    public readonly SoundEvent RollerGateLoop = new(nameof(RollerGateLoop));
    /// <summary>
    /// Runs independently of DynamiteExplode, so the loop has to be ended by its owner when the
    /// charge goes off.
    /// </summary>
    public readonly SoundEvent DynamiteLoop = new(nameof(DynamiteLoop));
    public readonly SoundEvent DynamiteExplode = new(nameof(DynamiteExplode));
    public readonly SoundEvent NailGunShoot = new(nameof(NailGunShoot));
    public readonly SoundEvent MovingPlatformLoop = new(nameof(MovingPlatformLoop));
    public readonly SoundEvent InstantCameraShoot = new(nameof(InstantCameraShoot));
    public readonly SoundEvent InstantCameraPrint = new(nameof(InstantCameraPrint));
    public readonly SoundEvent TireInflatorPump = new(nameof(TireInflatorPump));
    public readonly SoundEvent TireInflatorAttachWheel = new(nameof(TireInflatorAttachWheel));
    public readonly SoundEvent PowerCheckerGoodHit = new(nameof(PowerCheckerGoodHit));
    public readonly SoundEvent PowerCheckerBadHit = new(nameof(PowerCheckerBadHit));
    public readonly SoundEvent PowerCheckerCount = new(nameof(PowerCheckerCount));
    public readonly SoundEvent PowerCheckerDestroy = new(nameof(PowerCheckerDestroy));
    public readonly SoundEvent CircularSawLoop = new(nameof(CircularSawLoop));
    /// <summary>
    /// A sound, not a command: playing it leaves CircularSawLoop running until its instance is
    /// stopped.
    /// </summary>
    public readonly SoundEvent CircularSawStop = new(nameof(CircularSawStop));
    public readonly SoundEvent HandSaw = new(nameof(HandSaw));
    public readonly SoundEvent ScrewdriverIdleLoop = new(nameof(ScrewdriverIdleLoop));
    /// <summary>
    /// Takes over from ScrewdriverIdleLoop while a screw turns. HandScrewingLoop is another event,
    /// for turning without the tool.
    /// </summary>
    public readonly SoundEvent ScrewdriverScrewingLoop = new(nameof(ScrewdriverScrewingLoop));
    public readonly SoundEvent ScrewdriverScrewingStop = new(nameof(ScrewdriverScrewingStop));
    public readonly SoundEvent WheelAxleAttachWheel = new(nameof(WheelAxleAttachWheel));
    public readonly SoundEvent TreadmillLoop = new(nameof(TreadmillLoop));
    /// <summary>
    /// Idle and squeeze are loops but PigeonFlyAway is not, so whichever loop is running has to be
    /// ended separately when the bird leaves.
    /// </summary>
    public readonly SoundEvent PigeonIdleLoop = new(nameof(PigeonIdleLoop));
    public readonly SoundEvent PigeonSqueezeLoop = new(nameof(PigeonSqueezeLoop));
    public readonly SoundEvent PigeonFlyAway = new(nameof(PigeonFlyAway));
    public readonly SoundEvent HandScrewingLoop = new(nameof(HandScrewingLoop));
    public readonly SoundEvent SprayLoop = new(nameof(SprayLoop));
    public readonly SoundEvent BeeHit = new(nameof(BeeHit));
    public readonly SoundEvent BeeAngryLoop = new(nameof(BeeAngryLoop));
    public readonly SoundEvent BeeIdleLoop = new(nameof(BeeIdleLoop));
    public readonly SoundEvent BrushPaintLoop = new(nameof(BrushPaintLoop));
    public readonly SoundEvent BrushInBucketHit = new(nameof(BrushInBucketHit));
    public readonly SoundEvent DigHit = new(nameof(DigHit));
    public readonly SoundEvent DigLoop = new(nameof(DigLoop));
    public readonly SoundEvent WoodCrash = new(nameof(WoodCrash));
    /// <summary>
    /// The hose has a start and a loop but no event for stopping, so its end is simply the end of
    /// the loop's instance.
    /// </summary>
    public readonly SoundEvent WaterHoseStart = new(nameof(WaterHoseStart));
    public readonly SoundEvent WaterHoseLoop = new(nameof(WaterHoseLoop));
    /// <summary>
    /// Unlike the hose, the fire has all three events; FireStart comes before this one in use,
    /// though it is declared after it.
    /// </summary>
    public readonly SoundEvent FireLoop = new(nameof(FireLoop));
    public readonly SoundEvent FireStart = new(nameof(FireStart));
    public readonly SoundEvent FireStop = new(nameof(FireStop));
    public readonly SoundEvent GasolineOutLoop = new(nameof(GasolineOutLoop));
    public readonly SoundEvent GateOpen = new(nameof(GateOpen));

    [Uncalled]
    public readonly SoundEvent GrassMovingLoop = new(nameof(GrassMovingLoop));
    /// <summary>
    /// Standing and riding are separate loops, so the mower has to change instances when it starts
    /// to move.
    /// </summary>
    public readonly SoundEvent LawnmowerIdleLoop = new(nameof(LawnmowerIdleLoop));
    public readonly SoundEvent LawnmowerRideLoop = new(nameof(LawnmowerRideLoop));

    [Uncalled]
    public readonly SoundEvent LawnmowerGrassRideLoop = new(nameof(LawnmowerGrassRideLoop));

    [Uncalled]
    public readonly SoundEvent SlingshotAimCrash = new(nameof(SlingshotAimCrash));
    public readonly SoundEvent SlingshotShot = new(nameof(SlingshotShot));

    [Uncalled]
    public readonly SoundEvent SlingshotStretch = new(nameof(SlingshotStretch));
    public readonly SoundEvent SteamLoop = new(nameof(SteamLoop));
    public readonly SoundEvent SteamRotatorLoop = new(nameof(SteamRotatorLoop));
    public readonly SoundEvent WatergunJamLoop = new(nameof(WatergunJamLoop));
    public readonly SoundEvent WatergunWaterLoop = new(nameof(WatergunWaterLoop));
    public readonly SoundEvent WateringPotLoop = new(nameof(WateringPotLoop));
    public readonly SoundEvent WindowCrash = new(nameof(WindowCrash));
    /// <summary>
    /// The trimmer and the shocker follow one pattern, an idle loop and an attack loop each. A loop
    /// created while the scene settles is a default instance, which does not turn into a real one
    /// afterwards.
    /// </summary>
    public readonly SoundEvent TrimmerIdleLoop = new(nameof(TrimmerIdleLoop));
    public readonly SoundEvent TrimmerAttackLoop = new(nameof(TrimmerAttackLoop));
    public readonly SoundEvent ShockerIdleLoop = new(nameof(ShockerIdleLoop));
    public readonly SoundEvent ShockerAttackLoop = new(nameof(ShockerAttackLoop));
}
