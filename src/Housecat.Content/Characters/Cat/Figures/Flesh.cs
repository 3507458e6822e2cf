using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>Lumps that run into one another, as seen from the point between them that they lie about.</summary>
internal sealed class Flesh
{
    /// <summary>Metres over which two lumps melt together.</summary>
    private const float Softness = 0.007f;

    // Metres, and steps on the way to the skin.
    private const float Exactness = 1e-6f;
    private const int MostSteps = 60;

    private readonly List<(Vector3 Centre, Vector3 Radii)> _lumps = [];

    public Flesh Add(Vector3 centre, Vector3 radii)
    {
        _lumps.Add((centre, radii));
        return this;
    }

    public Flesh AddBoth(Vector3 centre, Vector3 radii) => Add(centre, radii).Add(centre with { X = -centre.X }, radii);

    /// <summary>The skin in that direction.</summary>
    public Vector3 Towards(Vector3 way)
    {
        way = Vector3.Normalize(way);
        var (reach, height, slope) = (0f, Height(default), 1.25f);
        for (var i = 0; i < MostSteps && MathF.Abs(height) > Exactness; i++)
        {
            var (step, before) = (-height / slope, height);
            reach += step;
            height = Height(way * reach);
            // How steeply it rose tells how far it is to the skin.
            slope = Math.Clamp((height - before) / step, 0.4f, 1.6f);
        }
        return way * reach;
    }

    /// <summary>The skin at that place of the front, which faces +Z.</summary>
    public Vector3 Front(float x, float y, float lift = 0)
    {
        var (point, height) = (new Vector3(x, y, 0.2f), 1f);
        for (var i = 0; i < MostSteps && point.Z > 0 && MathF.Abs(height) > Exactness; i++)
        {
            height = Height(point) - lift;
            point.Z -= height * 0.7f;
        }
        return point;
    }

    /// <summary>How far a point is above the skin; less than nothing inside.</summary>
    private float Height(Vector3 point)
    {
        var sum = 0f;
        foreach (var (centre, radii) in _lumps)
        {
            var (near, steep) = (((point - centre) / radii).Length(), ((point - centre) / (radii * radii)).Length());
            var height = steep < 1e-4f ? -radii.MinComponent : near * (near - 1) / steep;
            sum += MathF.Exp(Math.Clamp(-height / Softness, -60, 60));
        }
        return -Softness * MathF.Log(MathF.Max(sum, 1e-30f));
    }
}
