/*
 * Fades the masses of the plant's articulation bodies to a light value and back to the ones they
 * had at the start.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>The plant of a <see cref="FlowerPotNew"/>.</summary>
public sealed class PlantNew : RootedPlant
{
    private const float LightMass = 0.1f;
    private const float ChangeSeconds = 1f;

    private float[] _weights = [];

    [Uncalled]
    public void SetSmoothDamping()
    {
        foreach (var body in ArticulationBodies)
            TweenMass(body, LightMass);
    }

    [Uncalled]
    public void SetRegularDamping()
    {
        // Pairs by index, which holds because ArticulationBodies is cached in one order. Before
        // OnStart the weights are empty, so nothing is tweened.
        foreach (var (body, weight) in ArticulationBodies.Zip(_weights))
            TweenMass(body, weight);
    }

    protected override void OnStart() => _weights = Array.ConvertAll(ArticulationBodies, body => body.Mass);

    private void TweenMass(ArticulationBody body, float end) =>
        Tweens.Value(body.Mass, end, ChangeSeconds, mass => body.Mass = mass).For(this);
}
