using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Ropes;

namespace Housecat.Game.Props.Plugs;

/// <summary>Keeps a plug within its cable's reach, and takes it from a paw that drags it too far.</summary>
public sealed class PlugLimitter : Behaviour, IRopeUpdatePreProcessor, IActivationHandler
{
    /// <summary>Where the cable is fixed.</summary>
    internal Transform centerPoint;

    // Metres: the cable's reach, and how far beyond it the plug may be dragged.
    internal float limitDistance;
    internal float ungrabDistanceThreshold = 0.1f;

    /// <summary>Newtons for each metre from the centre.</summary>
    internal float dragForce;
    internal ArticulationBody? dragBody;

    private UpdateHandle _updateHandle;
    private SurfaceMarker surfaceMarker;

    /// <summary>The rope may put the plug back before the frame's check sees how far it was taken.</summary>
    private float _distanceBeforeLimit;

    private float CurrentDistance => Vector3.Distance(Transform.Position, centerPoint.Position);

    public void Construct(PersistentUpdateService service) => _updateHandle = service.CreateUpdateHandle(this);

    public void Initialize(Rope rope) { }

    public void PreProcessRope(Rope rope)
    {
        if (CurrentDistance <= limitDistance)
            return;

        _distanceBeforeLimit = MathF.Max(_distanceBeforeLimit, CurrentDistance);
        Transform.Position =
            centerPoint.Position + (Transform.Position - centerPoint.Position).Normalized * limitDistance;
    }

    public void OnActivateObject()
    {
        if (IsActiveAndEnabled)
            _updateHandle.Start(PersistentUpdateType.Regular, CheckReach);
    }

    public void OnDeactivateObject() => _updateHandle.Stop(PersistentUpdateType.Regular);

    protected override void OnWake() => surfaceMarker = Require<SurfaceMarker>();

    protected override void OnEnable() => OnActivateObject();

    protected override void OnDisable() => OnDeactivateObject();

    private void CheckReach()
    {
        var excess = MathF.Max(CurrentDistance, _distanceBeforeLimit) - limitDistance;
        _distanceBeforeLimit = 0f;
        if (excess <= ungrabDistanceThreshold)
            return;

        surfaceMarker.ReleaseFromPaws();
        dragBody?.AddForce((centerPoint.Position - dragBody.Transform.Position) * dragForce);
    }
}
