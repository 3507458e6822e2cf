using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Dev.Sessions;

/// <summary>Runs about, looks round and tries every control, a new whim every half second or so.</summary>
internal sealed class RandomPlayer(ScriptedInput input, int seed)
{
    /// <summary>Pixels a frame.</summary>
    private const float FastestTurn = 14f;

    private static readonly Control[] Holds = [Key.W, Key.W, Key.W, Key.W, Key.A, Key.S, Key.D, MouseButton.Right];
    private static readonly Control[] Taps =
    [
        Key.Space,
        Key.Space,
        MouseButton.Left,
        MouseButton.Left,
        Key.E,
        Key.E,
        Key.F,
        Key.Q,
        Key.Tab,
    ];

    private readonly SeededRandom _random = new(seed);
    private Control? _held;
    private Vector2 _turn;
    private int _framesLeft;
    private int _pitchFrames;

    /// <summary>Call before each frame.</summary>
    public void Act(Runtime runtime)
    {
        if (--_framesLeft <= 0)
            ChangeWhim(runtime);

        // Nodding, where a random walk would end up staring at the floor.
        if (input.IsPointerCaptured)
            input.MoveMouseBy(_turn with { Y = 3f * MathF.Cos(_pitchFrames++ / 40f) });
    }

    /// <summary>Lets go of every key, for a while of its own choosing.</summary>
    public void Rest()
    {
        if (_held is { } held)
            input.Release(held);
        (_held, _framesLeft) = (null, 20);
    }

    private void ChangeWhim(Runtime runtime)
    {
        _framesLeft = _random.Range(10, 50);
        _turn = new(_random.Value < 0.5f ? 0f : _random.Range(-FastestTurn, FastestTurn), 0f);
        if (_held is { } held)
            input.Release(held);
        input.Press((_held = Pick(Holds)).Value);

        if (input.IsPointerCaptured)
        {
            input.Tap(Pick(Taps));
            return;
        }

        // A popup or a close-up has the pointer.
        input.Tap(Key.Q);
        var buttons = runtime.Scene.FindAll<Button>();
        if (buttons.Length > 0)
            input.Click(Pick(buttons).Transform.Position.AsVector2());
    }

    private T Pick<T>(T[] choices) => choices[_random.Range(0, choices.Length)];
}
