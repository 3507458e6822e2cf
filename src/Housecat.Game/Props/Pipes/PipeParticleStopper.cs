using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pipes;

/// <summary>Stops the sprays of a board's pieces.</summary>
public sealed class PipeParticleStopper : Component
{
    internal PipeSegment[] Pipes = [];

    public void Stop()
    {
        foreach (var pipe in Pipes)
            pipe.StopAllParticles();
    }
}
