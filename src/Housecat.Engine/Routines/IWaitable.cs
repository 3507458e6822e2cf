namespace Housecat.Engine.Routines;

/// <summary>Something a routine can wait for: a tween, a job, a scene load, another routine.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
