using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit;

/// <summary>
/// A table top, a shelf, a sill. Places on it are metres from its middle: x to the right, z towards the back.
/// </summary>
/// <param name="Parent">
/// What is put here goes under this, beside the furniture, so that neither owns the other's bodies.
/// </param>
public readonly record struct Ledge(SceneObject Parent, Vector3 Middle, float Turn)
{
    /// <summary>Metres left under each thing, so that it settles instead of being pushed out.</summary>
    private const float Clearance = 0.001f;

    /// <summary>
    /// The same, that much nearer to the front. What is thrown sinks on its way, and hits the edge before whatever stands
    /// in the middle.
    /// </summary>
    public Ledge Front(float metres) =>
        this with
        {
            Middle = Middle + Quaternion.Euler(0, Turn, 0) * Vector3.Back * metres,
        };

    public Prop Put(Prop thing, float x = 0, float z = 0, float turn = 0) => Put(thing, new Vector3(x, 0, z), turn);

    /// <summary>A pile, each a little askew. <paramref name="make"/> is given 0 for the lowest.</summary>
    public Prop[] Stack(int count, Func<int, Prop> make, float x = 0, float z = 0)
    {
        var (things, height) = (new Prop[count], 0f);
        for (var i = 0; i < count; i++)
        {
            things[i] = Put(make(i), new Vector3(x, height, z), turn: i * 7 % 5 * 6 - 12);
            height += things[i].Bounds.Size.Y + Clearance;
        }
        return things;
    }

    /// <summary>Side by side from left to right, centred on the place.</summary>
    public Prop[] Row(int count, Func<int, Prop> make, float x = 0, float z = 0, float gap = 0.04f)
    {
        var things = Enumerable.Range(0, count).Select(make).ToArray();
        var left = x - (things.Sum(thing => thing.Bounds.Size.X + gap) - gap) / 2;
        foreach (var thing in things)
        {
            Put(thing, left - thing.Bounds.Min.X, z);
            left += thing.Bounds.Size.X + gap;
        }
        return things;
    }

    private Prop Put(Prop thing, Vector3 at, float turn)
    {
        var resting = at + Vector3.Up * (Clearance - thing.Bounds.Min.Y);
        return thing.Under(Parent, Middle + Quaternion.Euler(0, Turn, 0) * resting, Turn + turn);
    }
}
