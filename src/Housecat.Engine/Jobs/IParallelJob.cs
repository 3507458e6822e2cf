namespace Housecat.Engine.Jobs;

/// <summary>Work on many items, shared out among threads. Each call may write only its own item.</summary>
public interface IParallelJob
{
    void Execute(int index);
}
