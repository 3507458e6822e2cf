namespace Housecat.Engine.Scenes;

/// <summary>An object or a component. References to one outlive it, so ask before using an old one.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }

    void DestroyNow();
}
