using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

/// <summary>Makes a splash of the same colour wherever a droplet of the particle system beside it lands.</summary>
public sealed class PaintBrushDropplesFx : Component
{
    internal Func<SceneObject> collisionFx;

    protected override void OnEnable() => Require<ParticleSystem>().Collided += Splash;

    protected override void OnDisable() => Get<ParticleSystem>()?.Collided -= Splash;

    private void Splash(ParticleHit hit)
    {
        var splash = collisionFx();
        splash.Require<ParticleSystem>().StartColour = hit.Source.StartColour;
        Scene.Spawn(splash, hit.Point, Quaternion.FromTo(Vector3.Up, hit.Normal));
    }
}
