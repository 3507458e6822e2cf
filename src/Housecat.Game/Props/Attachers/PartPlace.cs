using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Aiming;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.Attachers;

/// <summary>Where a loose thing that the cat holds goes in or on. A paw puts it there without letting go first.</summary>
public abstract class PartPlace : ReceptacleInteractable
{
    /// <summary>Seconds.</summary>
    private const float LayingTime = 0.2f;

    /// <summary>Many show the place by the part's ghost.</summary>
    public override OutlineRenderer? Outline => null;

    /// <summary>Brings what was just let go to that point, past all that is between, and drops it there.</summary>
    protected void Lay(Component thing, Vector3 at)
    {
        // On the thing: a place that went away meanwhile would leave it colliding with nothing.
        if (thing.Require<GrabbableObject>() is { SurfaceMarker.SurfaceRigidbodies: [var body, ..] } loose)
            loose.StartRoutine(Pass(loose, body, at));
    }

    private IEnumerator<Wait> Pass(GrabbableObject thing, Rigidbody body, Vector3 to)
    {
        var (from, tilted) = (body.Position, body.Rotation);
        var level = Quaternion.FromTo(tilted * Vector3.Up, Vector3.Up) * tilted;

        body.ExcludedLayers = LayerMask.All;
        for (var share = 0f; share < 1f; )
        {
            yield return Wait.Frame;

            // A paw that takes it back also takes over its collisions.
            if (thing.IsDestroyed || thing.IsGrabbed)
                yield break;

            // It has become part of something on the way.
            if (!body.Enabled)
                break;

            share += Time.DeltaTime / LayingTime;
            body.Position = Vector3.LerpClamped(from, to, share);
            body.Rotation = Quaternion.SlerpClamped(tilted, level, share);
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }

        body.ExcludedLayers = LayerMask.None;
    }
}

/// <inheritdoc/>
public abstract class PartPlace<TPart> : PartPlace
    where TPart : Component
{
    public override bool IsCanInteract => Part is not null;

    /// <summary>What the cat holds, if it belongs here.</summary>
    protected abstract TPart? Part { get; }

    public override bool Interact()
    {
        if (Part is not { } part)
            return false;

        DropHeld();
        Take(part);
        return true;
    }

    /// <param name="part">The cat has just let go of it.</param>
    protected abstract void Take(TPart part);
}

public sealed class PartPlaceInteractor : KindInteractor<PartPlace>;
