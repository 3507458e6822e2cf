/*
 * Makes a socketable's colliders triggers or moves them to another layer for a socket, and puts
 * them back as they were. RecordColliders has to run first, on waking, since SetTriggers and
 * SetLayers walk only the list that it fills.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Props.Sockets;

// What a socket changes about the colliders, and how that is undone.
public sealed partial class Socketable
{
    /// <summary>All those under it, unless set.</summary>
    public Collider[] Colliders = [];

    private (Collider Collider, bool IsTrigger, int Layer)[] _authored = [];
    private Rigidbody[] _bodies = [];

    public bool IsTrigger { get; private set; }

    public bool IsLayerChanged { get; private set; }

    internal void SetTriggers(bool areTriggers)
    {
        // Attach, Unattach and Unhover may ask for the state it is already in, and the bodies must
        // not be handled twice.
        if (areTriggers == IsTrigger || IsDestroyed)
            return;

        IsTrigger = areTriggers;
        foreach (var body in _bodies.Where(body => !body.IsDestroyed))
        {
            // Triggers weigh nothing, so the bodies keep the balance that they had while solid.
            if (areTriggers)
                (body.CentreOfMass, body.InertiaTensor) = (body.CentreOfMass, body.InertiaTensor);
            else
                body.HasAutomaticCentreOfMass = body.HasAutomaticInertia = true;
        }

        // Follows the bodies' loop, which must read their balance while the colliders are still
        // solid. A collider authored as a trigger stays one, as false || true is true.
        foreach (var (collider, wasTrigger, _) in _authored.Where(entry => !entry.Collider.IsDestroyed))
            collider.IsTrigger = areTriggers || wasTrigger;
    }

    internal void ChangeLayerTo(int layer) => SetLayers(layer);

    internal void RestoreLayers() => SetLayers(null);

    private void RecordColliders()
    {
        if (Colliders.Length == 0)
            Colliders = GetAllInChildren<Collider>();
        // Read before any socket has changed them; a later reading would take a socket's trigger
        // flag or layer for the authored one.
        _authored = Array.ConvertAll(Colliders, collider => (collider, collider.IsTrigger, collider.SceneObject.Layer));
        _bodies = GetAllInChildren<Rigidbody>();
    }

    /// <summary>
    /// Null sends each collider back to its own authored layer.
    /// </summary>
    private void SetLayers(int? layer)
    {
        IsLayerChanged = layer is not null;
        var grabbable = Get<GrabbableObject>();
        foreach (var (collider, _, authoredLayer) in _authored.Where(entry => !entry.Collider.IsDestroyed))
        {
            if (grabbable is null)
                collider.SceneObject.Layer = layer ?? authoredLayer;
            else
                grabbable.SetOwnLayer(collider.SceneObject, layer ?? authoredLayer);
        }
    }
}
