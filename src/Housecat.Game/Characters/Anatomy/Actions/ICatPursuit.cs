using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>An action that is out to hit or bite the cat, which then has no time for questions.</summary>
public interface ICatPursuit
{
    /// <summary>As the cat is told of it, where a sentence begins: "The dog".</summary>
    string Hunter { get; }

    /// <summary>What the hunter does, in the same sentence. Whoever throws stays where he is.</summary>
    string Threat => "is after you!";

    /// <summary>Where the cat sees who it is.</summary>
    Transform HunterHead { get; }

    /// <summary>Knocked out. Whether the hunt goes on is decided when he is on his feet again.</summary>
    bool IsHunterDown => false;

    /// <summary>What was thrown has come down. Now he only scolds.</summary>
    bool HasThrown => false;

    /// <summary>Of a cat that sits up somewhere. Null on the floor, and for whoever throws.</summary>
    bool? IsPerchSafe => null;
}
