/*
 * Links a physical button to its lamp. A press raises an event and plays a click but does not
 * light the lamp; the game decides that through Flash and Light. Both tie their tweens to this
 * component, which is how Light can cancel a flash still running.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.MemoryGames;

/// <summary>One of the memory game's four lamps, which is also a button.</summary>
public sealed class MemoryGameButton : Component
{
    public Renderer Renderer;
    public Colour OffColor;

    internal ButtonLinear buttonLinear;
    internal Colour baseColor;
    internal Colour brightColor;

    private AudioEventSystem _audioEventSystem;

    public event Action<MemoryGameButton>? OnMemoryGameButtonPressed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Flash(float seconds)
    {
        var from = Renderer.Material.Colour;
        Tweens
            .Sequence()
            .Append(Renderer.TweenLamp(from, brightColor, seconds / 2f))
            .Append(Renderer.TweenLamp(from, baseColor, seconds / 2f))
            .For(this);
    }

    /// <summary>Ends any flash, which would otherwise light a lamp that has been switched off.</summary>
    public void Light(bool isOn, float seconds)
    {
        // Must come before the new tween, which is tied to the same component and would be killed
        // with the rest.
        Tweens.Kill(this);
        Renderer.TweenLamp(Renderer.Material.Colour, isOn ? baseColor : OffColor, seconds).For(this);
    }

    /// <summary>
    /// Sets the lamp up for plain colour; the game darkens it afterwards in its OnStart.
    /// </summary>
    protected override void OnWake() => Renderer.SetLamp(baseColor);

    protected override void OnEnable() => buttonLinear.OnStateChanged += MemoryGameButtonReacted;

    protected override void OnDisable() => buttonLinear.OnStateChanged -= MemoryGameButtonReacted;

    private void MemoryGameButtonReacted(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Only state 1 counts as a press. Any other state is just heard, as a release.
        if (state == 1)
            OnMemoryGameButtonPressed?.Invoke(this);
        var click = state == 1 ? _audioEventSystem.MoleGameButtonPush : _audioEventSystem.MoleGameButtonRelease;
        _audioEventSystem.PlayOnObject(click, SceneObject);
    }
}
