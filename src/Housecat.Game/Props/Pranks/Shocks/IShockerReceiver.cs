namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>Something other than an actor that reacts to the shocker.</summary>
public interface IShockerReceiver
{
    /// <summary>In every frame in which a live shocker touches it.</summary>
    void Receive();
}
