using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mowers;

/// <summary>Reports when the dot product of two forward axes crosses a value.</summary>
public sealed class AngleDetector : Behaviour
{
    internal Transform A;
    internal Transform B;
    internal float DetectValue;

    /// <summary>On below the value; otherwise on above it.</summary>
    internal bool DetectSmallerThen = true;

    private bool _lastState;

    public event Action<AngleDetector, bool>? OnStateChange;

    protected override void OnFrame()
    {
        var likeness = Vector3.Dot(A.Forward, B.Forward);
        var state = DetectSmallerThen ? likeness < DetectValue : likeness > DetectValue;
        if (state == _lastState)
            return;

        _lastState = state;
        OnStateChange?.Invoke(this, state);
    }
}
