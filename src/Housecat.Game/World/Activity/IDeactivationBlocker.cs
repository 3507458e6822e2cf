namespace Housecat.Game.World.Activity;

/// <summary>A part of a prop that can be too busy to sleep.</summary>
public interface IDeactivationBlocker
{
    bool IsCanBeDeactivated();
}
