using Housecat.Content.Characters.Minds;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Dog;

/// <summary>Where the dog lives, in world space. Every place but the stake must be within its reach.</summary>
public sealed record DogRound
{
    /// <summary>The ground that its chain lets it walk on.</summary>
    public required Bounds Reach { get; init; }

    public required Vector3 Stake { get; init; }

    /// <summary>Placed already. The dog can walk into it.</summary>
    public required Prop Kennel { get; init; }

    /// <summary>The heap's animator, disabled.</summary>
    public required Animator Boxes { get; init; }

    /// <summary>In front of the kennel, where it starts and naps.</summary>
    public required Station Doorstep { get; init; }

    public required Station Lookout { get; init; }
    public required Station Bone { get; init; }
    public required Station Bowl { get; init; }

    /// <summary>Where it first runs from the bees.</summary>
    public required Vector3 Bolt { get; init; }

    /// <summary>Where its nose meets the boxes.</summary>
    public required Vector3 Crash { get; init; }

    /// <summary>On the way home from there.</summary>
    public required Vector3 Swerve { get; init; }
}
