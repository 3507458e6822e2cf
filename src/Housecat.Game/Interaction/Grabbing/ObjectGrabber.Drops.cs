using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Interaction.Grabbing;

// The paw holds things low and to one side of where the eyes are aimed, so it passes what it lets go over to there.
public sealed partial class ObjectGrabber
{
    /// <summary>Seconds.</summary>
    private const float PassTime = 0.2f;

    /// <summary>Times as high as it is wide.</summary>
    private const float Slim = 5f;

    /// <summary>On the screen, between the paws: the floor there is in reach of a cat that looks straight ahead.</summary>
    private static readonly Vector2 BetweenPaws = new(0.5f, 0.17f);

    /// <summary>Takes a prop that was just let go to the place that the cat looks at. If there is none in reach, it goes between the paws.</summary>
    public void PutWhereAimed(GrabbableObject prop)
    {
        if (prop.IsGrabbed || Graphics.MainCamera is not { } camera || !IsFree(prop))
            return;

        var level = AtRest(prop, camera.Transform);
        var spot = new DropSpot(Physics, wallMask);
        var place =
            DropTarget.Near(camera.Gaze, prop)
            ?? spot.Find(prop, level, camera.Gaze)
            ?? spot.Find(prop, level, camera.ViewportPointToRay(BetweenPaws));
        if (place is { } found)
            // On the prop: a paw that went away in mid-pass would leave it colliding with nothing.
            prop.StartRoutine(Pass(prop, found, level));
    }

    /// <summary>Upright, or lying and pointing ahead if it is so slim that it would fall over.</summary>
    private static Quaternion AtRest(GrabbableObject prop, Transform eyes)
    {
        var upright = Quaternion.FromTo(prop.Transform.Up, Vector3.Up) * prop.Transform.Rotation;
        var held = prop.Transform.Rotation;
        prop.Transform.Rotation = upright;
        var size = DropClearance.BoundsOf(prop.SurfaceMarker)?.Size ?? Vector3.One;
        prop.Transform.Rotation = held;
        return size.Y > Slim * MathF.Max(size.X, size.Z)
            ? Quaternion.FromTo(Vector3.Up, eyes.Forward.WithY(0f).Normalized) * upright
            : upright;
    }

    /// <summary>It moves by itself, is no limb of somebody, and nothing has taken it on its way.</summary>
    private static bool IsFree(GrabbableObject prop) =>
        prop.Get<RagdollBone>() is null
        && prop.SurfaceMarker.Bodies
            is [Rigidbody { IsKinematic: false, IsActiveAndEnabled: true }]
                or [ArticulationBody { IsRoot: true }, ..];

    private IEnumerator<Wait> Pass(GrabbableObject prop, Vector3 place, Quaternion level)
    {
        var (from, tilted) = (prop.Transform.Position, prop.Transform.Rotation);
        Collide(LayerMask.All);
        for (var share = 0f; share < 1f; )
        {
            yield return Wait.Frame;

            // A paw that takes it back also takes over its collisions.
            if (prop.IsDestroyed || prop.IsGrabbed)
                yield break;
            if (!IsFree(prop))
                break;

            share += Time.DeltaTime / PassTime;
            Place(prop, Vector3.LerpClamped(from, place, share), Quaternion.SlerpClamped(tilted, level, share));
        }

        Collide(LayerMask.None);

        void Collide(LayerMask excluded)
        {
            foreach (var body in prop.SurfaceMarker.Bodies)
                body.ExcludedLayers = excluded;
        }
    }
}
