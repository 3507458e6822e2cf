/*
 * Collects button presses as codes in _seq and, late in each frame, compares the end of that list
 * with AccessSequence. When they match and the pose is held, it activates the Diagnostic given to
 * Construct, which must therefore be called before the first frame.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Diagnostics;

/// <summary>
/// Switches the diagnostic log on at a secret gesture: A, B, A, B, trigger, with both grips held and the stick pulled
/// back.
/// </summary>
public sealed class DiagnosticActivator : Behaviour
{
    private const int CodeA = 1;
    private const int CodeB = 2;
    private const int CodeTrigger = 3;
    private const int MostCodesKept = 50;
    private const float PoseThreshold = 0.5f;

    private static readonly int[] AccessSequence = [CodeA, CodeB, CodeA, CodeB, CodeTrigger];

    internal InputAction buttonA = new("A", Key.Digit1);
    internal InputAction buttonB = new("B", Key.Digit2);
    internal InputAction leftTrigger = new("Left trigger", Key.Digit3);
    internal InputAction leftGrip = new("Left grip", Key.Z);
    internal InputAction rightGrip = new("Right grip", Key.X);
    internal InputAction leftStick = InputAction.Stick(
        "Left stick",
        Key.UpArrow,
        Key.DownArrow,
        Key.LeftArrow,
        Key.RightArrow
    );

    private readonly List<int> _seq = [];
    private Diagnostic _diagnostic;

    /// <summary>
    /// The limits themselves do not count: a grip at exactly 0.5 is not held. Pulling back is
    /// negative Y.
    /// </summary>
    private bool IsPoseHeld =>
        leftStick.Vector.Y < -PoseThreshold && leftGrip.Value > PoseThreshold && rightGrip.Value > PoseThreshold;

    private InputAction[] Actions => [buttonA, buttonB, leftTrigger, leftGrip, rightGrip, leftStick];

    public void Construct(Diagnostic diagnostic) => _diagnostic = diagnostic;

    protected override void OnWake()
    {
        buttonA.Performed += _ => _seq.Add(CodeA);
        buttonB.Performed += _ => _seq.Add(CodeB);
        leftTrigger.Performed += _ => _seq.Add(CodeTrigger);
    }

    protected override void OnEnable() => Array.ForEach(Actions, action => action.Enable());

    protected override void OnDisable() => Array.ForEach(Actions, action => action.Disable());

    protected override void OnLateFrame()
    {
        if (_diagnostic.IsActive)
            return;

        // Wrong presses beforehand do no harm, as only the tail counts: 2, 1, 2, 1, 2, 3 matches.
        if (CollectionsMarshal.AsSpan(_seq).EndsWith(AccessSequence))
        {
            // The pose may come after the buttons: the tail keeps matching in later frames until
            // another press is added. Returning here also skips the clearing below, which would
            // lose the finished sequence.
            if (!IsPoseHeld)
                return;
            _diagnostic.Activate();
        }

        // The 51st code empties the whole list, so a sequence that was half entered has to start
        // again.
        if (_seq.Count > MostCodesKept)
            _seq.Clear();
    }
}
