using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>One of an actor's senses: watches one thing and reports it in the world state.</summary>
public abstract class ActorBaseSensor : Behaviour, IStateDataProvider
{
    public virtual int Order => -1;

    public abstract void GetData(StateMap world);

    public virtual void ResetSensor() { }
}
