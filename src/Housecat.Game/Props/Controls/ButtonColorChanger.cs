/*
 * Turns a button's events into colour changes on its materials. While enabled it listens to the
 * ButtonLinear, whose press, release and hover events blend the materials towards the colours of
 * the new state. _currentState decides whether a hover event counts. ChangeActiveColor sets the
 * inactive look or takes it back. The blends share one sequence, which is killed before the next
 * change so that two never write to the same material.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Props.Controls;

public enum StateButtonColor
{
    Base = 0,
    Pressed = 1,
    Inactive = 2,
    Hover = 3,
}

/// <summary>Colours a physical button by its state.</summary>
public sealed class ButtonColorChanger : Behaviour
{
    private static readonly ShaderProperty SideColour = "_SideColor";
    private static readonly ShaderProperty MainTextureWeight = "_MainTextureWeight";

    /// <summary>Whether it reacts to pressing and hovering.</summary>
    public bool IsEnabled = true;

    internal ButtonLinear _buttonLinear;
    /// <summary>
    /// Read once, when ButtonMaterials is first used; a later change to the array has no effect.
    /// </summary>
    internal Renderer[] _buttonRenderers = [];

    /// <summary>The button's sides take each state's second colour.</summary>
    internal bool _isTwoColors;

    internal Colour _baseFirstColorRegular;
    internal Colour _baseSecondColorRegular;
    internal Colour _pressedFirstColorRegular;
    internal Colour _pressedSecondColorRegular;
    internal Colour _inactiveFirstColorRegular;
    internal Colour _inactiveSecondColorRegular;
    internal Colour _hoverFirstColorRegular;
    internal Colour _hoverSecondColorRegular;

    /// <summary>Seconds for a change of colour.</summary>
    internal float _hoverAnimationSpeed = 0.1f;

    /// <summary>
    /// Names the colours being blended to, which may not be reached yet.
    /// </summary>
    private StateButtonColor _currentState;
    private Sequence? _changeColorSequence;

    /// <summary>Taken on first use, as a map point may lock the button before this has woken.</summary>
    private Material[] ButtonMaterials => field ??= [.. _buttonRenderers.Select(renderer => renderer.Material)];

    /// <summary>
    /// Doesn't ask IsEnabled, so the inactive look can be set while reactions to the pointer are
    /// off.
    /// </summary>
    public void ChangeActiveColor(bool isActive)
    {
        if (isActive)
            BlendToBase();
        else
            ShowInactive();
    }

    /// <summary>
    /// State 0 is a release, and any other index counts as a press. A release goes to Base even if
    /// the pointer is still over the button; the hover colours then wait for the next hover event.
    /// </summary>
    public void ChangePressColor(PhysicController controller, int stateIndex, float linearSpeed, float angularSpeed)
    {
        if (IsEnabled && stateIndex == 0)
            BlendToBase();
        else if (IsEnabled)
            BlendTo(StateButtonColor.Pressed, _pressedFirstColorRegular, _pressedSecondColorRegular);
    }

    public void ChangeHoverColor()
    {
        // Only a button in Base lights up, so hovering doesn't cover the pressed or inactive
        // colours.
        if (IsEnabled && _currentState == StateButtonColor.Base)
            BlendTo(StateButtonColor.Hover, _hoverFirstColorRegular, _hoverSecondColorRegular);
    }

    public void ChangeUnhoverColor()
    {
        // A button pressed since the hover began keeps its pressed colours when the pointer
        // leaves.
        if (IsEnabled && _currentState == StateButtonColor.Hover)
            BlendToBase();
    }

    protected override void OnEnable()
    {
        _buttonLinear.OnStateChanged += ChangePressColor;
        _buttonLinear.OnButtonHovered += ChangeHoverColor;
        _buttonLinear.OnButtonUnhovered += ChangeUnhoverColor;
    }

    protected override void OnDisable()
    {
        _buttonLinear.OnStateChanged -= ChangePressColor;
        _buttonLinear.OnButtonHovered -= ChangeHoverColor;
        _buttonLinear.OnButtonUnhovered -= ChangeUnhoverColor;
    }

    private void BlendToBase() => BlendTo(StateButtonColor.Base, _baseFirstColorRegular, _baseSecondColorRegular);

    private void BlendTo(StateButtonColor state, Colour first, Colour second)
    {
        _changeColorSequence?.Kill();
        _changeColorSequence = Tweens.Sequence().For(this);
        // Everything is inserted at 0, so that all materials change together and not one after
        // another.
        foreach (var material in ButtonMaterials)
        {
            _changeColorSequence.Insert(0f, Blend(material, ShaderProperties.BaseColour, first));
            if (_isTwoColors)
                _changeColorSequence.Insert(0f, Blend(material, SideColour, second));
        }
        // Set at once, so that an unhover in the middle of the hover blend still counts.
        _currentState = state;
    }

    /// <summary>
    /// Starts from the colour the material has now, so a blend that cuts another short goes on
    /// without a jump.
    /// </summary>
    private Tween Blend(Material material, ShaderProperty property, Colour end) =>
        Tweens.Value(
            material.GetColour(property),
            end,
            _hoverAnimationSpeed,
            colour => material.SetColour(property, colour)
        );

    private void ShowInactive()
    {
        // A blend left running would end in the colour of a button that works.
        _changeColorSequence?.Kill();
        // Written directly, without a tween, so the inactive look is there at once.
        foreach (var material in ButtonMaterials)
        {
            material.Colour = _inactiveFirstColorRegular;
            if (_isTwoColors)
            {
                material.SetColour(SideColour, _inactiveSecondColorRegular);
                continue;
            }
            // Reached only for one-coloured buttons, which also have their texture weight and
            // gradient opacity set to 0.
            material.SetFloat(MainTextureWeight, 0f);
            new CelvaneMaterial(material).HighGradientOpacity = 0f;
        }
        // Hover events are ignored from here on, as they need Base or Hover.
        _currentState = StateButtonColor.Inactive;
    }
}
