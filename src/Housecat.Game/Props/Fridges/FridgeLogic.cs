/*
 * Turns the angle of a knob into a temperature, and shows it on a label and in the rate of the
 * snow effects. OnLateFrame compares the knob with rotateProgress, the share of its travel that
 * was last shown; past a small threshold, Show stores the new share and OnUpdateFridgeTemperature
 * tells the listeners. ImmediateChangeTemperature only moves the knob, so the temperature follows
 * through that same path. The plug works apart from this: its state drives the hum and
 * OnActivateFridge. Construct has to supply the audio system before either loop can play.
 */
using System.Globalization;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Fridges;

/// <summary>
/// A freezer's plug and thermostat. The temperature follows the knob whether or not it is plugged in.
/// </summary>
public sealed class FridgeLogic : Behaviour
{
    /// <summary>A knob at rest trembles by less than this share of its travel.</summary>
    private const float LeastTurn = 0.0001f;
    private const float VolumePerTurn = 10f;
    private const float RestoreTime = 0.1f;

    internal PhysicController plug;
    internal SceneObject fridgeSoundPoint;

    /// <summary>Degrees at the knob's lower limit and at its upper.</summary>
    internal Vector2 minMaxTemperature;
    internal Label temperatureLabel;

    /// <summary>Its X drive turns it about its local Z axis.</summary>
    internal ArticulationBody rotatorArticulation;
    internal DynamicFx[] snowFx = [];

    /// <summary>From here up there is no snow.</summary>
    internal float fxLowLimitTemperature;
    internal string postfix = " <sup><size=156>o</size></sup>C";

    private readonly List<IMoveableByFridgeTemperature> moveableByFridgeTemperatures = [];
    private readonly LoopingSound audioLoopRoll = new();
    private readonly LoopingSound audioLoopFridge = new();
    private AudioEventSystem _audioEventSystem;
    private float rotateProgress;

    public event Action<float>? OnUpdateFridgeTemperature;
    public event Action? OnActivateFridge;

    /// <summary>
    /// Follows the share last shown, not the knob's present angle. With limits of -20 and 10, a
    /// share of 0.5 gives -5.
    /// </summary>
    public float CurrentTargetTemperature => Scalar.Lerp(minMaxTemperature.X, minMaxTemperature.Y, rotateProgress);

    private float KnobProgress
    {
        get
        {
            // Makes the angle signed, so that it can be held against a negative limit: 350 degrees
            // becomes -10, which between limits of -90 and 90 is a share of 0.44.
            var angle = Scalar.DeltaAngle(0f, rotatorArticulation.Transform.LocalRotation.EulerAngles.Z);
            return Scalar.InverseLerp(
                rotatorArticulation.XDrive.LowerLimit,
                rotatorArticulation.XDrive.UpperLimit,
                angle
            );
        }
    }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Turns the knob to a temperature, or to the nearest that it has.</summary>
    public void ImmediateChangeTemperature(float temp)
    {
        var (knob, progress) = (
            rotatorArticulation,
            Scalar.InverseLerp(minMaxTemperature.X, minMaxTemperature.Y, temp)
        );
        if (knob.Get<RotationController>() is { } notches)
        {
            // Notches count from 0, so with 5 of them a progress of 0.6 gives 2.4, which rounds to
            // notch 2.
            notches.ChangeStateController((int)MathF.Round(progress * (notches._numOfStates - 1)));
            return;
        }
        var drive = knob.XDrive with { Target = Scalar.Lerp(knob.XDrive.LowerLimit, knob.XDrive.UpperLimit, progress) };
        // The drive is of the Target type only for RestoreTime, to bring the knob round. The drive
        // put back afterwards has its former type but keeps the new target.
        knob.XDrive = drive with { DriveType = ArticulationDriveType.Target };
        After(RestoreTime, () => knob.XDrive = drive);
    }

    public void AddMoveableByTemperatureItem(IMoveableByFridgeTemperature item)
    {
        if (!moveableByFridgeTemperatures.Contains(item))
            moveableByFridgeTemperatures.Add(item);
    }

    protected override void OnStart()
    {
        Array.ForEach(snowFx, snow => snow.Initialize());
        // This also sets rotateProgress, so the angle that the knob starts at does not count as a
        // turn and raises no event.
        Show(KnobProgress);
    }

    protected override void OnEnable() => plug.OnStateChanged += Power;

    protected override void OnDisable()
    {
        plug.OnStateChanged -= Power;
        audioLoopRoll.Stop();
        audioLoopFridge.Stop();
    }

    protected override void OnLateFrame()
    {
        var turn = MathF.Abs(KnobProgress - rotateProgress);
        // rotateProgress stays as it was here, so a very slow turn adds up over the frames until
        // it passes the threshold.
        if (turn < LeastTurn)
        {
            audioLoopRoll.FadeOut();
            return;
        }
        Show(KnobProgress);
        OnUpdateFridgeTemperature?.Invoke(CurrentTargetTemperature);
        // The further the knob went since it was last shown, the louder it rolls: 0.02 of its
        // travel gives 0.2, and 0.1 or more gives the full 1.
        audioLoopRoll.Play(_audioEventSystem.MicrowaveRollLoop, Transform, MathF.Min(turn * VolumePerTurn, 1f));
    }

    private void Show(float progress)
    {
        rotateProgress = progress;
        temperatureLabel.Text = CurrentTargetTemperature.ToString("f1", CultureInfo.InvariantCulture) + postfix;
        // The rate is 1 at the lower limit and falls to 0 at fxLowLimitTemperature. Between -20
        // and 0, a temperature of -15 gives 0.75.
        foreach (var snow in snowFx)
            snow.UpdateRate(
                1f - Scalar.InverseLerp(minMaxTemperature.X, fxLowLimitTemperature, CurrentTargetTemperature)
            );
    }

    private void Power(PhysicController control, int state, float linearSpeed, float angularSpeed)
    {
        // Any state but 1 counts as off. Listeners to OnActivateFridge are not told of that.
        if (state != 1)
        {
            audioLoopFridge.FadeOut();
            return;
        }
        OnActivateFridge?.Invoke();
        audioLoopFridge.Play(_audioEventSystem.RefregiratorWorkNoiceLoop, fridgeSoundPoint.Transform);
    }
}
