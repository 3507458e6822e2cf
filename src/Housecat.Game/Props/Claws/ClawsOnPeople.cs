using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Props.Claws;

/// <summary>What the claws of both paws do to people, for those who mind.</summary>
public sealed class ClawsOnPeople(Scene scene)
{
    private readonly ClawsOnPawLineDrawer[] _paws = scene.FindAll<ClawsOnPawLineDrawer>();

    /// <summary>They rake somebody.</summary>
    public bool AreRaking => Array.Exists(_paws, static paw => paw.IsTouching());

    /// <summary>Also while they keep still.</summary>
    public bool AreIn(ActorAI somebody)
    {
        foreach (var paw in _paws)
            if (paw.IsIn(somebody))
                return true;
        return false;
    }
}
