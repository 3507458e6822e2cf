namespace Housecat.Game.Props.Controls;

/// <summary>A machine with a button that does nothing useful until something is mounted or mended.</summary>
public interface IUnready
{
    event Action? OnPressedInVain;
}
