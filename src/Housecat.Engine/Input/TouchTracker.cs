using System.Runtime.InteropServices;

namespace Housecat.Engine.Input;

/// <summary>The fingers on the screen, oldest first. A lifted one stays for the frame in which it ended.</summary>
internal sealed class TouchTracker
{
    private readonly List<Touch> _touches = [];

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(_touches);

    public void BeginFrame()
    {
        for (var i = _touches.Count - 1; i >= 0; i--)
        {
            if (_touches[i].Phase == TouchPhase.Ended)
                _touches.RemoveAt(i);
            else
                _touches[i] = _touches[i] with { Delta = Vector2.Zero, Phase = TouchPhase.Held };
        }
    }

    /// <summary>False when the finger was lifted in this frame and so cannot come down before the next.</summary>
    public bool TryPlace(int id, Vector2 position)
    {
        var index = IndexOf(id);
        if (index < 0)
        {
            _touches.Add(new Touch(id, position, Vector2.Zero, TouchPhase.Began));
            return true;
        }

        var touch = _touches[index];
        if (touch.Phase == TouchPhase.Ended)
            return false;

        _touches[index] = touch with { Position = position, Delta = touch.Delta + position - touch.Position };
        return true;
    }

    /// <summary>False when the finger came down in this frame and so cannot lift before the next.</summary>
    public bool TryLift(int id)
    {
        var index = IndexOf(id);
        if (index < 0)
            return true;
        if (_touches[index].Phase == TouchPhase.Began)
            return false;

        _touches[index] = _touches[index] with { Phase = TouchPhase.Ended };
        return true;
    }

    private int IndexOf(int id)
    {
        for (var i = 0; i < _touches.Count; i++)
            if (_touches[i].Id == id)
                return i;
        return -1;
    }
}
