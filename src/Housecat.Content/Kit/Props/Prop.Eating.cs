using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Animations;
using Housecat.Toolkit.Toon;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    private static Material Dissolving =>
        Materials.Get(
            nameof(Dissolving),
            () => new CelvaneMaterial(Materials.Matte.Clone()) { DissolveMap = DissolveNoise }.SourceMaterial
        );

    private static ImageTexture DissolveNoise =>
        Sketch.Paint(
            nameof(DissolveNoise),
            64,
            64,
            page =>
                page.Fill(Colour.Grey)
                    .Scatter(160, 9, spot => spot.Circle(0, 0, 7, (Colour.White * spot.Random.Value).WithAlpha(1)))
        );

    /// <summary>A glossy material of one's own, which its dissolve amount eats away.</summary>
    internal static Material DissolvingGloss() =>
        new CelvaneMaterial(Materials.Glossy.Clone())
        {
            DissolveMap = DissolveNoise,
            DissolveThreshold = 0,
            DissolveScale = 3,
            EnableDissolve = true,
            EnableTriplannarDissolve = true,
        }.SourceMaterial;

    /// <summary>Lets it dissolve away, or to another place. It comes after <see cref="Body"/>.</summary>
    /// <param name="seconds">How long that takes.</param>
    /// <param name="whole">What dissolves, if this is only a place on it.</param>
    public Prop Dissolves(Colour crumbs, float seconds = 0.4f, SceneObject? whole = null)
    {
        if (thing.GetInParent<PhysicsBody>() is null)
            throw new InvalidOperationException($"{thing} needs {nameof(Body)} before it can dissolve or be eaten.");
        return With(
            new DissolveTeleporter
            {
                _visual = (whole ?? thing).GetInChildren<MeshRenderer>(includeInactive: true)!.SceneObject,
                _colliders = (whole ?? thing).GetAllInChildren<Collider>(),
                _dissolveMaterial = Dissolving,
                _dissolveSpeed = 1 / seconds,
                _dissolveScale = 60f,
                DissolveColor = crumbs,
            }
        );
    }

    /// <summary>
    /// A mouth that touches it eats it, in a few bites that the player can see and hear. It comes after <see cref="Body"/>.
    /// </summary>
    /// <param name="whole">What is eaten, if this is only a place on it, which no mouth touches.</param>
    public Prop Edible(Colour crumbs, Prop? whole = null)
    {
        const float Bite = 0.45f;
        var puff = Point("Crumbs", (whole ?? this).Bounds.Centre).SceneObject;
        puff.Add(
            new ParticleSystem
            {
                IsLooping = false,
                PlaysOnEnable = false,
                Bursts = [new(14), new(14, Bite), new(14, 2 * Bite)],
                Shape = EmitterShape.Sphere(0.04f),
                StartLifetime = new FloatRange(0.35f, 0.7f),
                StartSpeed = new FloatRange(0.2f, 0.7f),
                StartSize = new FloatRange(0.01f, 0.024f),
                GravityScale = 0.3f,
            }
        );
        puff.Add(new ParticleRenderer());
        return Dissolves(crumbs, seconds: 3 * Bite, whole?.SceneObject).With(new Edible { _biteTime = Bite });
    }
}
