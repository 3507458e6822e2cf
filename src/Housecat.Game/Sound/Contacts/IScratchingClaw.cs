namespace Housecat.Game.Sound.Contacts;

/// <summary>A claw that leaves lines on what it is dragged over.</summary>
public interface IScratchingClaw
{
    event Action? OnStartDrawLine;
    event Action? OnStopDrawLine;

    bool IsDrawing { get; }
}
