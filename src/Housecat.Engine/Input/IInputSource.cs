namespace Housecat.Engine.Input;

/// <summary>Where input comes from: a window, or a script.</summary>
public interface IInputSource
{
    /// <summary>Adds what has happened since the last call, in order.</summary>
    void Poll(List<InputEvent> events);

    /// <summary>Hides the pointer and keeps it in the window, or lets it go. Called on a change only.</summary>
    void SetPointerCaptured(bool isCaptured);
}
