namespace Housecat.Engine.Jobs;

/// <summary>Work for another thread. It must leave scene objects alone: copy what it needs into arrays.</summary>
public interface IJob
{
    void Execute();
}
