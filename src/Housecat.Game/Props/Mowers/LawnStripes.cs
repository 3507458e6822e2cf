using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mowers;

/// <summary>Shows which way mown grass lies: light where the mower went one way, dark where it came back.</summary>
public sealed class LawnStripes : Component
{
    // Metres.
    private const float HalfTrack = 0.64f;
    private const float Step = 0.06f;

    /// <summary>What a step covers once more, so that bends leave no gaps.</summary>
    private const float Overlap = 0.2f;

    /// <summary>Whoever is farther from where he was has been put there.</summary>
    private const float LongestStep = 0.6f;

    /// <summary>Grass shows no stripe if it lies within that share of halfway between light and dark.</summary>
    private const float Neutral = 0.3f;

    /// <summary>
    /// The lightest lies this way, which is no usual one to mow in, since it also parts left from right.
    /// </summary>
    private static readonly Vector2 _towardsLight = new(0.64f, 0.77f);

    /// <summary>Lies over the lawn, from the origin eastwards and northwards.</summary>
    internal MeshRenderer _look;
    internal ImageTexture _picture;

    /// <summary>Metres.</summary>
    internal Vector2 _size;
    internal Colour _light;
    internal Colour _dark;

    private Vector2? _last;

    /// <summary>Rolls on from where the mower was last.</summary>
    public void RollTo(Vector3 mower)
    {
        var now = Transform.InverseTransformPoint(mower).XZ;
        if (_last is { } last && Vector2.Distance(last, now) is var step and < LongestStep)
        {
            if (step < Step)
                return;
            Roll(last, now);
            _picture.Apply();
            _look.Enabled = true;
        }
        _last = now;
    }

    /// <summary>To and fro in every other lane, counted from the world's origin.</summary>
    internal void RollEveryOtherLane(float width)
    {
        var west = Transform.Position.X;
        for (var lane = MathF.Floor(west / width); lane * width < west + _size.X; lane++)
        {
            if (lane % 2f != 0f)
                continue;
            var middle = (lane + 0.5f) * width - west;
            var (near, far) = (new Vector2(middle, 0f), new Vector2(middle, _size.Y));
            if (lane % 4f == 0f)
                Roll(near, far);
            else
                Roll(far, near);
        }
        _picture.Apply();
        _look.Enabled = true;
    }

    private void Roll(Vector2 from, Vector2 to)
    {
        var ahead = (to - from).Normalized;
        var lie = Vector2.Dot(ahead, _towardsLight);
        var stripe = lie > 0f ? _light : _dark;
        Colour32 colour = stripe.WithAlpha(stripe.A * Scalar.Clamp01(MathF.Abs(lie) / Neutral));

        var (middle, half) = ((from + to) / 2f, Vector2.Distance(from, to) / 2f + Overlap / 2f);
        middle -= ahead * Overlap / 2f;
        var reach = new Vector2(
            MathF.Abs(ahead.X) * half + MathF.Abs(ahead.Y) * HalfTrack,
            MathF.Abs(ahead.Y) * half + MathF.Abs(ahead.X) * HalfTrack
        );
        var pixels = _picture.Pixels;
        var scale = new Vector2(_picture.Width, _picture.Height) / _size;
        var (least, most) = ((middle - reach) * scale, (middle + reach) * scale);
        for (var y = Math.Max((int)least.Y, 0); y < Math.Min(most.Y, _picture.Height); y++)
        for (var x = Math.Max((int)least.X, 0); x < Math.Min(most.X, _picture.Width); x++)
        {
            var away = new Vector2(x + 0.5f, y + 0.5f) / scale - middle;
            var across = away.X * ahead.Y - away.Y * ahead.X;
            if (MathF.Abs(across) < HalfTrack && MathF.Abs(Vector2.Dot(away, ahead)) < half)
                pixels[y * _picture.Width + x] = colour;
        }
    }
}
