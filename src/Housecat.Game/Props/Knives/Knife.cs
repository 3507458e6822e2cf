using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Knives;

/// <summary>A swipe with it in the paw cuts food.</summary>
public sealed class Knife : Behaviour
{
    [Uncalled]
    public Collider BladeCollider;

    /// <summary>Of the last food that it ran into.</summary>
    [Uncalled]
    public Collider? TouchedCollider { get; private set; }

    [Uncalled]
    public Speedometer Speedometer => field ??= Require<Speedometer>();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.SceneObject.Get<Food>() is not null)
            TouchedCollider = collision.Collider;
    }
}
