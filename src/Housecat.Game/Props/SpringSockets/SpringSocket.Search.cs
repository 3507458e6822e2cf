using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.SpringSockets;

// How an empty socket finds a plug.
public sealed partial class SpringSocket
{
    private const int MostColliders = 5;

    public LayerMask Layers;

    /// <summary>The search sphere's centre, in the socket's local space.</summary>
    public Vector3 Offset;

    /// <summary>Metres.</summary>
    public float Radius = 0.1f;

    /// <summary>The dot product of the two attach points' forward axes must be more than this.</summary>
    public float AttachRotationSimilarity = 0.1f;

    private readonly Collider[] _colliderArray = new Collider[MostColliders];

    private void Search()
    {
        var found = _colliderArray.AsSpan(
            0,
            Physics.OverlapSphere(Transform.TransformPoint(Offset), Radius, _colliderArray, Layers)
        );
        if (AttachedPlug is not null)
        {
            if (!Holds(found, AttachedPlug))
                AttachedPlug = null;
            return;
        }

        foreach (var collider in found)
        {
            if (collider.Get<SpringPlug>() is { IsPlugged: false } plug && Fits(plug))
            {
                Plug(plug, teleportToTarget: false, teleportReverse: false);
                return;
            }
        }
    }

    private static bool Holds(ReadOnlySpan<Collider> found, SpringPlug plug)
    {
        foreach (var collider in found)
            if (collider.SceneObject == plug.SceneObject)
                return true;
        return false;
    }

    private bool Fits(SpringPlug plug) =>
        plug.SocketType == Type
        && Vector3.Dot(plug.AttachPoint.Forward, AttachPoint.Forward) > AttachRotationSimilarity;
}
