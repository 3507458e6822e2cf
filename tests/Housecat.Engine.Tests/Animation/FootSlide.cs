/*
 * Measures foot sliding and sinking from bone positions; call Look once after each frame.
 */
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Tests.Animation;

/// <summary>Watches how far each foot strays from where it came down.</summary>
internal sealed class FootSlide(Animator figure, Skeleton skeleton)
{
    private const float OnTheFloor = 0.004f;

    /// <summary>
    /// One entry for each leg, in the order of skeleton.Legs; null while that foot is in the air.
    /// </summary>
    private readonly Vector2?[] _prints = new Vector2?[4];

    public float Worst { get; private set; }
    public float Deepest { get; private set; }
    public int Steps { get; private set; }

    public void Look()
    {
        foreach (var (i, leg) in skeleton.Legs.Index())
        {
            var foot = figure.Bone(leg.End).Position;
            // Height is taken from the foot's place at rest, which assumes a floor at Y 0.
            var height = foot.Y - skeleton[leg.End].Y;
            Deepest = MathF.Max(Deepest, -height);
            // A foot at 0.01 clears its print; at 0.003 it leaves a new one and counts as a step.
            // Feet already down at the first look count too.
            if (height > OnTheFloor)
                _prints[i] = null;
            else if (_prints[i] is { } print)
                Worst = MathF.Max(Worst, Vector2.Distance(print, foot.XZ));
            else
                (_prints[i], Steps) = (foot.XZ, Steps + 1);
        }
    }
}
