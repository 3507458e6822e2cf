/*
 * Drives a television's screen, its power rocker and the glow of its rating button. The power
 * buttons end in Switch, which sets IsTVOn and stores it; OnPhysicsStep then moves power and
 * nearness towards their goals and writes them to the screen materials. The same step reads how
 * far the buttons are pressed to tilt the rocker and colour the rating button. OnStart presses the
 * button that matches the stored setting.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Toolkit.AnimatedImages;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Props.Televisions;

/// <summary>A television that asks for a rating, and remembers between runs whether it was left on.</summary>
public sealed class RateUSTV : Behaviour
{
    /// <summary>
    /// The key under which the choice is saved. With another key the old choice is no longer found,
    /// and the set starts switched on.
    /// </summary>
    public const string IsTVOnKey = "IsRateUSTVOn";

    /// <summary>
    /// Serves both as the least change worth writing to the materials and as the nearness below
    /// which the effect counts as gone.
    /// </summary>
    private const float SmallestChange = 0.001f;
    private const float PowerOfDarkScreen = 0.01f;

    /// <summary>Metres within which the screen effect is on.</summary>
    internal float maxDistanceToCat;

    // Per second.
    internal float tvPowerChangeSpeed = 15f;
    internal float screenEffectBlendSpeed = 15f;

    /// <summary>Degrees that the rocker tilts either way.</summary>
    [SetByContent]
    internal float switchButtonAngle = 30f;

    /// <summary>The joint position of a button that is right down, in metres.</summary>
    [SetByContent]
    internal float switchButtonPressedDepth = -0.02f;

    /// <summary>A display copy: it stores nothing, and plays its clip.</summary>
    internal bool promoMode;

    /// <summary>The height of the cat's head from which the clip plays.</summary>
    internal float promoYActivation;

    internal Colour defaultButtonColor;
    internal Colour claimedButtonColor;
    internal Colour defaultButtonEmissionColor;
    internal Colour claimedButtonEmissionColor;
    internal ButtonLinear rateUsButton;
    internal ButtonLinear tvOnButton;
    internal ButtonLinear tvOffButton;
    internal Renderer[] screenRenderers;
    internal Renderer rateButtonRenderer;
    internal Transform switchButton;
    internal AvifPlayer? avifPlayer;

    private Locomotion _locomotion;
    private AudioEventSystem _audioEventSystem;
    private Material[] _screenMaterials;
    private CelvaneMaterial _rateUSButtonMaterial;
    private ArticulationBody _tvOnButtonBody;
    private ArticulationBody _rateUSButtonBody;
    private float _currentTVPower;
    /// <summary>
    /// The value last written to the materials, not that of the last step, so that small changes
    /// add up until they are worth writing. _lastNearness works the same way.
    /// </summary>
    private float _lastTVPower;
    private float _nearness;
    private float _lastNearness;

    public bool IsTVOn { get; private set; }

    public void Construct(Locomotion locomotion, AudioEventSystem audioEventSystem) =>
        (_locomotion, _audioEventSystem) = (locomotion, audioEventSystem);

    [Uncalled]
    public void EnableTV() => Switch(isOn: true);

    [Uncalled]
    public void DisableTV() => Switch(isOn: false);

    protected override void OnWake()
    {
        _screenMaterials = Array.ConvertAll(screenRenderers, screen => screen.Material);
        _rateUSButtonMaterial = new(rateButtonRenderer.Material) { Color = defaultButtonColor };
        _tvOnButtonBody = tvOnButton.Require<ArticulationBody>();
        _rateUSButtonBody = rateUsButton.Require<ArticulationBody>();
        rateUsButton.OnStateChanged += OnRateUSButtonStateChanged;
        tvOnButton.OnStateChanged += OnPowerButtonStateChanged;
        tvOffButton.OnStateChanged += OnPowerButtonStateChanged;
    }

    /// <summary>
    /// With nothing stored the default of 1 applies, so a new set starts on, as a display copy
    /// does. Pressing the button instead of calling Switch leaves IsTVOn to
    /// OnPowerButtonStateChanged.
    /// </summary>
    protected override void OnStart() =>
        (promoMode || Settings.GetInt(IsTVOnKey, 1) == 1 ? tvOnButton : tvOffButton).SetButtonPress();

    protected override void OnPhysicsStep()
    {
        var head = _locomotion.Rig.Head.Position;
        // A display copy plays only while the head is high enough and its first screen is visible.
        // On other sets the player is left alone.
        if (promoMode && head.Y >= promoYActivation && screenRenderers[0].IsVisible)
            avifPlayer?.Play();
        else if (promoMode)
            avifPlayer?.Pause();
        BlendEffect(isCatNear: Vector3.Distance(head, Transform.Position) <= maxDistanceToCat);
        RampPower();
        if (_tvOnButtonBody.Enabled)
        {
            // The on button alone moves the rocker: at rest it tilts 30 degrees, half pressed 0,
            // and fully pressed -30.
            var tilt = Scalar.Lerp(switchButtonAngle, -switchButtonAngle, PressOf(_tvOnButtonBody));
            switchButton.LocalRotation = Quaternion.Euler(tilt, 0f, 0f);
        }
        // A button at rest keeps its colours, so nothing is written to the material until it
        // moves.
        if (_rateUSButtonBody.Enabled && _rateUSButtonBody.Velocity != Vector3.Zero)
            Glow(PressOf(_rateUSButtonBody));
    }

    /// <summary>
    /// Turns the joint's position into a share of the full press: with a depth of -0.02, a position
    /// of -0.005 gives 0.25.
    /// </summary>
    private float PressOf(ArticulationBody button) =>
        Scalar.InverseLerp(0f, switchButtonPressedDepth, button.JointPosition[0]);

    private void Glow(float press)
    {
        _rateUSButtonMaterial.Color = Colour.Lerp(defaultButtonColor, claimedButtonColor, press);
        _rateUSButtonMaterial.EmissiveColor = Colour.Lerp(
            defaultButtonEmissionColor,
            claimedButtonEmissionColor,
            press
        );
    }

    private void BlendEffect(bool isCatNear)
    {
        // Covers a share of the remaining way at each step, so it slows down near its goal. At 15
        // per second and a step of 0.02 s the share is 0.3: from 0 it goes to 0.3, then 0.51.
        _nearness = Scalar.Lerp(_nearness, isCatNear ? 1f : 0f, screenEffectBlendSpeed * Time.FixedDeltaTime);
        // The last of the way out is in steps too small to be written, and would leave the effect on.
        var isGone = _nearness <= SmallestChange;
        // Skips the write only if the change is small and the threshold was not crossed. From a
        // written 0.0014 to 0.00098 is a small change, but it crosses 0.001, so it is written and
        // the effect goes off.
        if (MathF.Abs(_nearness - _lastNearness) <= SmallestChange && isGone == _lastNearness <= SmallestChange)
            return;
        _lastNearness = _nearness;
        foreach (var screen in _screenMaterials)
        {
            screen.SetFloat(ScreenProperties.DistanceToCat, _nearness);
            screen.SetScreenEffect(!isGone);
        }
    }

    private void RampPower()
    {
        var step = tvPowerChangeSpeed * Time.FixedDeltaTime;
        // Unlike the nearness this moves evenly and lands exactly on 0 or 1. At 15 per second the
        // whole way takes about 0.07 s.
        _currentTVPower = Scalar.MoveTowards(_currentTVPower, IsTVOn ? 1f : 0f, step);
        if (MathF.Abs(_currentTVPower - _lastTVPower) <= SmallestChange)
            return;
        _lastTVPower = _currentTVPower;
        foreach (var screen in _screenMaterials)
        {
            screen.SetFloat(ScreenProperties.EnablingPower, _currentTVPower);
            screen.SetScreenEnabled(_currentTVPower > PowerOfDarkScreen);
        }
    }

    private void Switch(bool isOn)
    {
        // A display copy must not overwrite the choice saved for the real set.
        if (!promoMode)
            Settings.SetInt(IsTVOnKey, isOn ? 1 : 0);
        IsTVOn = isOn;
    }

    private void OnPowerButtonStateChanged(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1)
            return;
        // Both power buttons report here, and only state 1 gets this far. Any button other than
        // tvOnButton means off.
        Switch(button == tvOnButton);
        _audioEventSystem.PlayOnObject(_audioEventSystem.RadioButtonPush, button.SceneObject);
    }

    private void OnRateUSButtonStateChanged(
        PhysicController button,
        int state,
        float linearSpeed,
        float angularSpeed
    ) =>
        _audioEventSystem.PlayOnObject(
            state == 1 ? _audioEventSystem.MouseButtonPush : _audioEventSystem.MouseButtonRelease,
            button.SceneObject
        );
}
