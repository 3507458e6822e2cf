namespace Housecat.Game.Interaction.Arrows;

/// <summary>A hint tag that shows a marker of its own in the world.</summary>
public interface IActiveTag
{
    /// <summary>Whether the hint that points at it is on.</summary>
    bool HintActive { get; set; }

    void Activate();

    void Deactivate();
}
