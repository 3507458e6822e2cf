using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pipes;

/// <summary>A piece of pipe. Its sides are numbered clockwise from the top: up, right, down, left.</summary>
public sealed class PipeSegment : Component
{
    public const int Sides = 4;
    private const float Aligned = 0.9f;

    // Which sides are open, and their sprays, in the piece's own frame.
    internal bool _up;
    internal bool _right;
    internal bool _down;
    internal bool _left;
    internal ParticleSystem? _upParticle;
    internal ParticleSystem? _rightParticle;
    internal ParticleSystem? _downParticle;
    internal ParticleSystem? _leftParticle;

    /// <summary>Which of its own sides is on top.</summary>
    private int TopSide =>
        Transform.Up.Y switch
        {
            > Aligned => 0,
            < -Aligned => 2,
            _ => Transform.Right.Y > Aligned ? 1 : 3,
        };

    private ParticleSystem?[] Sprays => [_upParticle, _rightParticle, _downParticle, _leftParticle];

    /// <summary>Its open sides, in the board's frame.</summary>
    public bool[] GetUpRightDownLeft() => ToBoard([_up, _right, _down, _left]);

    /// <param name="flags">In the board's frame.</param>
    public void PlayUpRightDownLeftParticles(bool[] flags)
    {
        foreach (var (side, spray) in ToBoard(Sprays).Index())
            if (flags[side])
                spray?.Play();
    }

    public void StopAllParticles()
    {
        foreach (var spray in Sprays)
            spray?.Stop();
    }

    private T[] ToBoard<T>(T[] own) => [.. own[TopSide..], .. own[..TopSide]];
}
