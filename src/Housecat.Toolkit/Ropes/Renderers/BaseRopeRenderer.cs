using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes.Renderers;

/// <summary>Shows a rope, which calls it late in every simulated frame.</summary>
public abstract class BaseRopeRenderer : Component, IDisposable
{
    public virtual void Dispose() { }

    public abstract void Initialize(Rope rope);

    public abstract void UpdateRender(Rope rope);
}
