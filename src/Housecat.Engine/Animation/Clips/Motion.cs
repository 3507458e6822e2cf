namespace Housecat.Engine.Animation.Clips;

/// <summary>What a state plays: a clip, or a blend of clips.</summary>
public abstract class Motion
{
    internal abstract IEnumerable<Clip> Clips { get; }

    /// <summary>
    /// Adds the clips that show under these parameters, sharing <paramref name="weight"/> among them.
    /// </summary>
    internal abstract void Gather(Dictionary<int, float> parameters, float weight, List<WeightedClip> into);
}
