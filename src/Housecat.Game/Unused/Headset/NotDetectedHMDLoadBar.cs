using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>A wave of pulsing dots.</summary>
public sealed class NotDetectedHMDLoadBar : Behaviour
{
    internal Transform[] images = [];

    /// <summary>Pulses a second.</summary>
    internal float animationSpeed = 1f;

    /// <summary>Radians of lag along the whole row.</summary>
    internal float offset = 1f;
    internal float minScale = 0.8f;

    protected override void OnFrame()
    {
        for (var i = 0; i < images.Length; i++)
        {
            var pulse = MathF.Abs(MathF.Sin(Time.Now * MathF.PI * animationSpeed + offset * i / images.Length));
            images[i].LocalScale = new Vector3(Scalar.Lerp(minScale, 1f, pulse));
        }
    }
}
