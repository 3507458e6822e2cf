using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>A live read-out of the articulation body on its object, for tuning.</summary>
public sealed class ArticulationInfo : Behaviour
{
    public Vector3 anchorPos;
    public Quaternion anchorRot;
    public Vector3 anchorVel;

    /// <summary>Logs the values every frame.</summary>
    internal bool debug;

    protected override void OnFrame()
    {
        var link = Require<ArticulationBody>();
        (anchorPos, anchorRot, anchorVel) = (link.AnchorPosition, link.AnchorRotation, link.Velocity);
        if (debug)
            Log.Info($"anchorPos = {anchorPos}\nanchorRot = {anchorRot}\nanchorVel = {anchorVel}");
    }
}
