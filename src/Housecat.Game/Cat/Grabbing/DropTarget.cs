using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>
/// A place that things are meant to be put in or on. A prop let go while the cat looks here is passed over it first,
/// as the paw holds things low and to one side of where the eyes are aimed.
/// </summary>
public sealed class DropTarget : Behaviour
{
    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 1.05f;

    /// <summary>The same for what is thrown.</summary>
    private const float ThrowReach = 2f;

    /// <summary>Seconds.</summary>
    private const float PassTime = 0.2f;

    /// <summary>Metres by which the aim may miss.</summary>
    internal float _radius = 0.2f;

    /// <summary>Metres above it that the prop falls from.</summary>
    internal float _height = 0.12f;

    /// <summary>Metres from the middle that a prop may land, so that several do not pile up.</summary>
    internal float _spread;

    /// <summary>For a bin or a bowl, into which things may be thrown as well. A cooker is only hit by them.</summary>
    internal bool _catchesThrows;

    /// <summary>False while a door shuts it off.</summary>
    internal Func<bool> _isOpen = () => true;

    /// <summary>Hands a prop that has just been let go to the target nearest the aim, if there is one.</summary>
    public static void Guide(GrabbableObject prop, Transform eyes) => Find(prop, eyes)?.Take(prop);

    /// <summary>Whether the prop would rather go to such a target than to that place, which is further from the aim.</summary>
    public static bool IsNearer(GrabbableObject prop, Transform eyes, Vector3 place) =>
        Find(prop, eyes) is { } target && target.Miss(eyes, Reach) < Miss(eyes, place);

    /// <summary>
    /// The same for one that has just been thrown: at its full speed it would fly past, or bounce out again.
    /// </summary>
    public static void GuideThrow(GrabbableObject prop, Transform eyes) =>
        Find(prop, eyes, ThrowReach, each => each._catchesThrows && !each.IsBehindSomebody(eyes))?.Take(prop);

    /// <summary>The same for one that has just been let go, wherever the aim is.</summary>
    public void Take(GrabbableObject prop)
    {
        // On the prop: a target that went away in mid-pass would leave it colliding with nothing.
        if (!prop.IsGrabbed && prop.SurfaceMarker.SurfaceRigidbodies is [{ IsKinematic: false } body])
            prop.StartRoutine(Pass(prop, body));
    }

    private static DropTarget? Find(GrabbableObject prop, Transform eyes) => Find(prop, eyes, Reach, static _ => true);

    private static DropTarget? Find(GrabbableObject prop, Transform eyes, float reach, Predicate<DropTarget> isMeant) =>
        prop
            .SceneObject.Runtime.Scene.FindAll<DropTarget>()
            .Where(each => !each.Transform.IsWithin(prop.Transform) && each._isOpen() && isMeant(each))
            .Where(each => each.Miss(eyes, reach) < each._radius)
            .MinBy(each => each.Miss(eyes, reach));

    /// <summary>Metres from the line of sight.</summary>
    private static float Miss(Transform eyes, Vector3 place) =>
        Vector3.ProjectOnPlane(place - eyes.Position, eyes.Forward).Length();

    private bool IsBehindSomebody(Transform eyes) =>
        Physics.Linecast(
            eyes.Position,
            Transform.Position,
            out _,
            LayerMask.Of(GameLayers.Character),
            QueryTriggers.Ignore
        );

    private float Miss(Transform eyes, float reach)
    {
        var way = Transform.Position - eyes.Position;
        return way.Length() > reach || Vector3.Dot(way, eyes.Forward) <= 0f
            ? float.PositiveInfinity
            : Miss(eyes, Transform.Position);
    }

    private IEnumerator<Wait> Pass(GrabbableObject prop, Rigidbody body)
    {
        var (from, tilted) = (body.Position, body.Rotation);
        var aside = Quaternion.Euler(0f, Random.Range(0f, 360f), 0f) * Vector3.Forward * _spread;
        var to = Transform.Position + Vector3.Up * _height + aside;
        var level = Quaternion.FromTo(tilted * Vector3.Up, Vector3.Up) * tilted;

        body.ExcludedLayers = LayerMask.All;
        for (var share = 0f; share < 1f; )
        {
            yield return Wait.Frame;

            // A paw that takes it back also takes over its collisions.
            if (prop.IsDestroyed || prop.IsGrabbed)
                yield break;

            // It has become part of something on the way.
            if (!body.Enabled)
                break;

            share += Time.DeltaTime / PassTime;
            body.Position = Vector3.LerpClamped(from, to, share);
            body.Rotation = Quaternion.SlerpClamped(tilted, level, share);
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }

        body.ExcludedLayers = LayerMask.None;
    }
}
