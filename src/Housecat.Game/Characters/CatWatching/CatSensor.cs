/*
 * Gives the cat sensors their shared view of both bodies. The positions are read from the injected
 * ragdoll and cat at each use, so they are current, but cannot be used before injection.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>A sensor that watches the cat from the actor's body.</summary>
public abstract class CatSensor : ActorBaseSensor
{
    private const float ArmsLength = 1f;

    [Inject]
    protected ActorRagdoll _ragdoll;

    [field: Inject]
    protected Locomotion Cat { get; private set; }

    protected Vector3 CatHead => Cat.Rig.Head.Position;

    protected Transform Body => _ragdoll.Rig.MovingBody.Transform;

    /// <summary>
    /// Goes from head to head, not from Body.
    /// </summary>
    protected bool IsCatAtArmsLength => Ground.Distance(CatHead, _ragdoll.Rig.Head.Position) < ArmsLength;
}
