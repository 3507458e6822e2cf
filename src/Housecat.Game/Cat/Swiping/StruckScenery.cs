/*
 * Gives sound and specks to swipes that meet plants, water or surfaces without a physics body.
 * PawHitHandler raises OnSwipe as a swipe lands; Answer then looks for a plant around the swipe
 * and, failing that, casts a ray along the camera's gaze. The material at the point struck decides
 * which sound plays and which particle system emits. Construct has to have supplied the sounds
 * before the first swipe.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Swiping;

/// <summary>
/// What stands fast answers a swipe too: it sounds as what it is made of, and dust, glints or leaves fly off it.
/// </summary>
public sealed class StruckScenery : Behaviour
{
    /// <summary>Metres from the eyes to what the player hits at.</summary>
    private const float Reach = 0.75f;

    private const float Volume = 0.7f;
    private const int Specks = 7;

    /// <summary>Metres before the surface, where specks are seen whole.</summary>
    private const float Clearance = 0.02f;

    private static readonly LayerMask Solids = GameLayers.SceneryAndProps;

    internal ParticleSystem dust;
    internal ParticleSystem glints;
    internal ParticleSystem leaves;

    private readonly List<Collider> _near = [];
    private AudioEventSystem _audioEventSystem;
    private PawHitHandler _paw;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _paw = Require<PawHitHandler>();

    protected override void OnEnable() => _paw.OnSwipe += Answer;

    protected override void OnDisable() => _paw.OnSwipe -= Answer;

    /// <summary>
    /// PawHitHandler raises the event before it pushes anything, so the ray still finds things
    /// where they stood. Swipes in the air arrive here too, and pass without effect when neither
    /// search finds anything.
    /// </summary>
    private void Answer(Vector3 middle, float radius)
    {
        // A plant wins over whatever the gaze meets. Otherwise the nearest hit within reach
        // counts: if it has a body or is marked Flinching, there is no answer, even with scenery
        // right behind it.
        if (IsInPlant(middle, radius))
        {
            Play(_audioEventSystem.PlantFallLight);
            leaves.Emit(Specks, middle);
        }
        else if (
            Graphics.MainCamera?.Gaze is { } gaze
            && Physics.Raycast(
                gaze,
                out var struck,
                Reach,
                Solids | LayerMask.Of(GameLayers.Water),
                QueryTriggers.Ignore
            )
            && struck is { Body: null }
            && struck.Collider.GetInParent<SurfaceMarker>() is { } marker
            && marker.Get<Flinching>() is null
        )
        {
            // Water is told by its layer and is done with before any material is looked up. The
            // splash sounds even where no WaterDrops is found to throw drops.
            if (struck.Collider.SceneObject.Layer == GameLayers.Water)
            {
                Play(_audioEventSystem.WaterSplash);
                struck.Collider.GetInParent<WaterDrops>()?.Fly(Specks, struck.Point + struck.Normal * Clearance);
                return;
            }

            var material = marker.MaterialAt(struck.Point);
            Play(SoundOf(material));
            var specks = material is SurfaceMaterial.Glass or SurfaceMaterial.Metal ? glints : dust;
            specks.Emit(Specks, struck.Point + struck.Normal * Clearance);
        }
    }

    private void Play(SoundEvent sound) => _audioEventSystem.PlayOnObject(sound, SceneObject, Volume);

    /// <summary>Its leaves are all round a cat that sits in it, and nothing collides with them.</summary>
    private bool IsInPlant(Vector3 middle, float radius)
    {
        Physics.OverlapSphere(middle, radius, _near, GameLayers.Scenery, QueryTriggers.Ignore);
        foreach (var collider in _near)
            if (collider.GetInParent<SurfaceMarker>() is { InteractionObject: InteractionObject.Plant })
                return true;
        return false;
    }

    /// <summary>
    /// Fabric and grass share the pillow's sound. A material not named here sounds like wood, so a
    /// new one is heard even without a case of its own.
    /// </summary>
    private SoundEvent SoundOf(SurfaceMaterial material) =>
        material switch
        {
            SurfaceMaterial.Fabric or SurfaceMaterial.Grass => _audioEventSystem.PillowFallLight,
            SurfaceMaterial.Glass => _audioEventSystem.GlassBigFallLight,
            SurfaceMaterial.Metal => _audioEventSystem.MetalBoxFallLight,
            _ => _audioEventSystem.WoodSmallFallLight,
        };
}
